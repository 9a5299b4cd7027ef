using Kitchen.Blocks.Fx;
using Kitchen.Foundation;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

/// <summary>
/// A pot of boiling water. What the dish lists is put in; then noodles are stirred in their net and pulled up, while a stew
/// stays in the pot.
/// </summary>
public sealed class BoilingStageController : Component, CookingStageInterface
{
    private const string Wide = "蒸锅";
    private const string Close = "蒸锅1";
    private const string Above = "蒸锅2";
    private const string HiddenThings = "things_to_hide";
    private const string TooLarge = "jiangyou_weijing_yan"; // a tray for which no banner has room

    // shares of the pot
    private const float FullPot = 1;
    private const float LittleWater = 0.3f;

    // seconds
    private const float ComeClose = 1;
    private const float LookUp = 0.5f;
    private const float Stirred = 0.5f;
    private const float Drips = 2.5f;
    private const float Cheer = 1.5f;

    public static readonly KitchenStage Stage = new("boil", "pot", BoilTemplate.Place)
    {
        Cooks = (dish, _) => BoilDishes.Config.GetProcedure(dish) != null,
    };

    public required BoilingPot pot { get; init; }
    public required BoilingNet net { get; init; }
    public required SceneObject dishTrans { get; init; } // beside the pot
    public required SceneObject dragPlaneObj { get; init; }
    public required SceneObject progressPos { get; init; }
    public required Particles completeFx { get; init; }
    public required BoilProcedureConfig config { get; init; }

    /// <summary>Where food is dropped: into the net, or into the pot itself.</summary>
    public Collider? DropCollider { get; private set; }
    public bool isFinalStage { get; set; }

    private BoilProcedureData? currentDish;
    private Action? onComplete;
    private Finale finale = null!;

    public void StartStage(DishesType type, int stepIndex, Action OnCompleteCallBack)
    {
        ShowHiddenThings(false);
        (currentDish, onComplete) = (config.GetProcedure(type), OnCompleteCallBack);
        Log.Fixed($"currentDish ：{currentDish}");
        if (currentDish == null)
        {
            Log.Error($"Nobody knows how \"{type}\" is boiled.");
            Util.StageComplete(onComplete, isFinalStage);
            return;
        }
        BoilDishes.Prepare(currentDish, Object);
        finale = new(Object);
        bool isScooped = currentDish.mode == BoilMode.Scoop;
        DropCollider = isScooped ? net.dropCollider : pot.dropCollider;
        pot.water.Fill(isScooped ? FullPot : LittleWater);
        if (!isScooped)
            net.Object.Destroy();
        GKitchen.Look(Wide);
        GNotify.GAME.Send(GNotify.Messages.STF_FIRE_STATE_CHANGE, this, true);
        Run(isScooped ? ScoopProcedureCoroutine() : StewProcedureCoroutine());
    }

    public void CleanUp()
    {
        BannerComponent.ShowBanner();
        ShowHiddenThings(true);
        Object.Destroy();
    }

    private void ShowHiddenThings(bool state) => Object.Parent?.Find(HiddenThings)?.IsOn = state;

    // ---- the dish's own steps

    private Routine ScoopProcedureCoroutine()
    {
        yield return null;
        foreach (var step in currentDish!.steps)
        {
            var thing = Templates.Create(step.prefab);
            if (Find(thing) is not { } todo)
                continue;
            todo.StartStep(this);
            Log.Fixed($"Step : {thing.Name}");
            if (!thing.Name.Contains(TooLarge))
                KeepClear(thing, step);
            yield return Run(Finish(thing, todo, step.time));
        }
        yield return Run(StirCoroutine());
        yield return Run(PullUpCoroutine());
        foreach (var piece in DropCollider!.Object.Children)
            piece.Get<StirFryFoodShake>()?.stirfryRandomForceSwitch = false;
        yield return Run(FinishCoroutine());
    }

    private Routine StewProcedureCoroutine()
    {
        yield return null;
        BannerComponent.ShowBanner();
        foreach (var step in currentDish!.steps)
        {
            var thing = Templates.Create(step.prefab);
            if (Find(thing) is not { } todo)
                continue;
            KeepClear(thing, step);
            todo.StartStep(this);
            yield return Wait.Until(() => todo.StepCompleted);
            if (step == currentDish.steps[^1])
                GKitchen.FoodIsDone();
            yield return Run(Finish(thing, todo, step.time));
        }
        yield return Run(FinishCoroutine());
    }

    /// <summary>The child goes on without a step that can't be done.</summary>
    private static ICommonStep? Find(SceneObject thing)
    {
        if (thing.Get<ICommonStep>() is { } step)
            return step;
        Log.Error($"\"{thing.Name}\" is no step.");
        thing.Destroy();
        return null;
    }

    private static void KeepClear(SceneObject thing, StirFryProcedureStep step)
    {
        if (thing.Children is [var first, ..])
            BannerComponent.AddBannerComponentVector3(first, step.offset);
    }

    private static Routine Finish(SceneObject thing, ICommonStep step, float rest)
    {
        while (!step.StepCompleted)
            yield return null;
        yield return Wait.Seconds(rest);
        thing.Destroy();
    }

    // ---- the net

    private Routine StirCoroutine()
    {
        BannerComponent.ShowBanner(false);
        yield return Run(Look(Close, ComeClose));
        net.Stir(progressPos);
        while (!net.StirComplete)
            yield return null;
        yield return Wait.Seconds(Stirred);
    }

    private Routine PullUpCoroutine()
    {
        yield return Run(Look(Above, LookUp));
        net.PullUp();
        while (!net.PullUpComplete)
            yield return null;
        yield return Wait.Seconds(Drips);
    }

    private Routine Look(string pose, float seconds)
    {
        if (GKitchen.Instance.GetCamera(pose) is { } view)
            yield return Run(CameraUtil.MoveCameraYield(Camera, view, seconds, useEulerAngles: true));
    }

    private Routine FinishCoroutine()
    {
        finale.Cheer(completeFx);
        yield return Wait.Seconds(Cheer);
        Util.StageComplete(onComplete, isFinalStage);
    }
}
