using Kitchen.Foundation;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>How the pan moves: a push sends it forward and back, a toss throws the food into the air.</summary>
public sealed partial class StirFryController
{
    // seconds
    private const float TossPause = 0.8f;
    private const float PushTime = 0.2f; // for each way
    private const string TossCounter = "pan_rolling";
    private const int EnoughTosses = 3; // one is counted in each run

    public float force { get; init; } = 1000; // of a push on the food, for each unit of its way
    public required SceneObject tour { get; init; } // shows how to push

    /// <summary>The pan rests on the stove, whatever the child does.</summary>
    public bool moveDisabled { get; set; } = true;

    private float rollingContainerCooldown;
    private bool shakeAnalyticsSessionIsOver;

    public bool IsPushed { get; private set; } // it isn't back on its place yet

    public void ShowTour() => tour.IsOn = true;

    protected override void Update() => rollingContainerCooldown -= Time.Delta;

    public void RollContainer()
    {
        if (moveDisabled || rollingContainerCooldown > 0)
            return;
        rollingContainerCooldown = TossPause;
        for (int i = 0; i < FoodParent.Children.Count; i++)
            FoodParent.Children[i].Get<IIngredientRollable>()?.Roll();
        Object.Get<Animator>()!.Trigger("Play");
        GNotify.GAME.Send(GNotify.Messages.STF_PAN_ROLL, this);
        CountToss();
        AudioManager.Play(Sfx.PanIsTossed, AudioPlayMode.Multiple);
    }

    public void MovePan()
    {
        if (moveDisabled || IsPushed)
            return;
        IsPushed = true;
        Vector3 start = Object.WorldAt,
            end = Object.GetBelow<StirFryObjs>()!.MovePoint.WorldAt;
        Object
            .MoveTo(end, PushTime)
            .With(ended: () => Object.MoveTo(start, PushTime).With(ended: () => IsPushed = false));
        for (int i = 0; i < FoodParent.Children.Count; i++)
            FoodParent.Children[i].Get<StirFryFoodShake>()?.MoveFood((end - start) * force);
        tour.IsOn = false;
        GNotify.GAME.Send(GNotify.Messages.STF_PAN_MOVE, this);
        AudioManager.Play(Sfx.PanIsPushed, AudioPlayMode.Multiple);
    }

    /// <summary>The pan rattles on its stand.</summary>
    public void Knock()
    {
        Rattle();
        AudioManager.Play(Sfx.PanIsPushed, AudioPlayMode.Multiple);
    }

    public void Rattle() => Object.Get<Animator>()!.Trigger("Knock");

    private void CountToss()
    {
        if (shakeAnalyticsSessionIsOver)
            return;
        shakeAnalyticsSessionIsOver = true;
        string key = KAnalysis.GetFullPrefKey(TossCounter);
        if (Saved.Whole(key) < EnoughTosses)
            Saved.Set(key, Saved.Whole(key) + 1);
    }
}

/// <summary>`MovePoint`: as far as a push takes the pan.</summary>
public sealed class StirFryObjs : Component
{
    public required SceneObject MovePoint { get; init; }
}
