using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Progress;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Sound;

namespace Kitchen.DishRun.Card;

/// <summary>
/// The dish's card: it pops up between the stages, shows what is done and what comes next, and goes behind the closing
/// round window. After the last stage it hands the dish over to the restaurant.
/// </summary>
public sealed class ProcessManager : KSingleton<ProcessManager>
{
    // seconds
    private const float GrowTime = 0.6f;
    private const float ReadTime = 2.4f;
    private const float ShrinkTime = 0.1f;
    private const float Pride = 2.5f; // over the finished dish
    private const float PopTime = 0.1f;
    private const float UnfoldTime = 1.2f;
    private const float BounceSize = 1.35f;
    private const float BounceTime = 0.6f;

    // one icon after the other
    private const float IconTime = 0.35f;
    private const float IconStep = 0.09f;

    public required IconAttribute[] iconList { get; init; }
    public required SceneObject container { get; init; } // of the icons; its parent is the whole card
    public required SceneObject Dish { get; init; } // its picture
    public required StageStrip Strip { get; init; }

    public string DishName { get; set; } = "";
    public bool IsComplete { get; private set; }

    private SceneObject Card => container.Parent!;

    protected override void OnAwake() => Card.Scale = Vector3.Zero;

    protected override void Destroyed()
    {
        if (!IsComplete)
            StaticManager.ForgetDish(); // the child has left in the middle
        base.Destroyed();
    }

    /// <summary>`id` stages are done. `nextStage` comes when the view is closed.</summary>
    public void ShowProcessIcon(int id, Action nextStage)
    {
        HideIcon();
        Strip.Hide();
        Scene.First<Celebration>()?.MakeRoom();
        Sounds.FadeOutWork();
        AudioManager.Play(Sfx.CardPopsUp, AudioPlayMode.Multiple);
        Card.ScaleTo(1, GrowTime, Ease.OutBack)
            .With(ended: () =>
            {
                ShowIcon();
                PopUp();
                AudioManager.Play(Sfx.CardShowsIcons, AudioPlayMode.Multiple);
                for (int i = 0; i < id; i++)
                    iconList[i].ShowIconAndProp(false);
                if (id < iconList.Length)
                    iconList[id].ShowIconAndProp(true);
                else
                    Praise();
                Tweens.Call(ReadTime, () => HideCanvasCall(nextStage), this);
            });
    }

    public void HideCanvasCall(Action nextStage)
    {
        AudioManager.Play(Sfx.CardGoesAway, AudioPlayMode.Multiple);
        ControlUV.Ins!.StartNukaAnima(UVAnimaType.In, nextStage);
        Card.ScaleTo(0, ShrinkTime, Ease.InOutBack);
    }

    /// <summary>Only the card, for a longer look.</summary>
    public void ShowCanvas()
    {
        Card.ScaleTo(1, PopTime);
        container.ScaleTo(1, UnfoldTime, Ease.OutBack);
    }

    private void PopUp()
    {
        for (int i = 0; i < iconList.Length; i++)
        {
            iconList[i].Object.Scale = Vector3.Zero;
            iconList[i].Object.ScaleTo(1, IconTime, Ease.OutBack).With(delay: IconStep * i);
        }
    }

    public void ShowIcon() => Switch(true);

    public void HideIcon() => Switch(false);

    private void Switch(bool state)
    {
        foreach (var icon in iconList)
            icon.Object.IsOn = state;
    }

    /// <summary>The dish is ready, whatever happens now: if the child leaves, it comes along.</summary>
    public void KeepDish()
    {
        if (IsComplete)
            return;
        IsComplete = true;
        StaticManager.ChosenDish = StaticManager.vegName = DishName;
    }

    /// <summary>The child sees the dish for a moment, then it goes to the restaurant.</summary>
    public void OnCompleteBack()
    {
        KeepDish();
        this.InvokeWaitForSeconds(() => Scene.First<SceneLoader>()!.LoadSceneName(nameof(SceneType.餐厅)), Pride);
    }

    private void Praise()
    {
        Sounds.Say(Lines.WellDone);
        Templates.Create(IconAttribute.Sparkle, Dish)!.Destroy(after: Pride);
        Dish.Scale = new(BounceSize);
        Dish.ScaleTo(1, BounceTime, Ease.OutBack);
    }
}
