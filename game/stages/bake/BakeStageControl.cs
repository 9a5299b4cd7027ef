using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Bake;

/// <summary>The oven: the child shuts the door, presses the button, watches the food through the glass and opens the door again.</summary>
public sealed class BakeStageControl : Component, CookingStageInterface
{
    public const string Ingredients = "Kitchen/BakeStage/Ingredient/";
    public const string View = "烤箱";

    public static readonly KitchenStage Stage = new("oven", "oven", OvenTemplate.Place)
    {
        Cooks = (dish, _) => Templates.Exists(Ingredients + dish),
        Register = BakedFood.Register,
    };

    public required Oven oven { get; init; }
    public required Particles completeFx { get; init; }

    public Camera? cam => GKitchen.Instance.GetCamera(View);
    public SceneObject? ingredient { get; private set; }
    public bool isFinalStage { get; set; }

    private Finale finale = null!;
    private Action? onComplete;
    private bool started,
        end;

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        this.onComplete = onComplete;
        (started, end) = (false, false);
        GKitchen.Look(View);
        oven.Progress += OnProgress;
        Log.Info($"{dish}");
        BannerComponent.ShowBanner(true);
        ingredient = Templates.Create(Ingredients + dish, oven.tray);
        if (ingredient == null)
            Log.Error($"\"{Ingredients}{dish}\" is missing: the oven stays empty.");
        ingredient.Alive()?.At = Vector3.Zero;
        finale = new(Object);
        Run(Operate());
        started = true;
    }

    private Routine Operate()
    {
        oven.Open(noAnimation: true, showTour: false);
        yield return Run(BakeProcessBase.Do(ingredient, BakeProcessBase.ProcessPlace.Pre));
        oven.closeTour.IsOn = true;
        oven.StartOperation();
    }

    public void OnProgress(object? sender, ProgressEventArgs e) =>
        ingredient.Alive()?.Get<IBakeProgress>()?.BakeProgress(e.progress);

    protected override void Update()
    {
        if (!started || end || !oven.OperationCompleted)
            return;
        end = true;
        Run(End());
    }

    private Routine End()
    {
        yield return Run(BakeProcessBase.Do(ingredient, BakeProcessBase.ProcessPlace.Post));
        yield return Run(finale.Play(completeFx));
        Util.StageComplete(onComplete, isFinalStage);
    }

    public void CleanUp()
    {
        oven.Progress -= OnProgress;
        oven.CleanUp();
        completeFx.Stop();
        finale.CleanUp();
    }
}
