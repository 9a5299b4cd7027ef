using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Freeze;

/// <summary>The child pushes the tray in, turns the crank until all is frozen, and gets it back with a puff of cold air.</summary>
public sealed class FreezingStageController : Component, CookingStageInterface
{
    /// <summary>A swipe that the stage waits for.</summary>
    public sealed class MouseGestureInfo
    {
        public required SceneObject gestureObject { get; init; } // where it must begin
        public required Vector3 direction { get; init; } // on the screen
        public bool complete { get; set; }
        public bool isMouseDown { get; set; }
    }

    public const string Ingredients = "Kitchen/FreezingStage/Ingredients/";

    private const string Front = "冰箱0";
    private const string Crank = "冰箱1";
    private const string HiddenThings = "things_to_hide";

    // seconds
    private const float SlideTime = 1;
    private const float DoorTime = 1.5f;
    private const float CameraTime = 1;
    private const float Silence = 1; // before the door opens
    private const float TrayRests = 0.5f;

    public static readonly KitchenStage Stage = new("freezer", "freezer", FreezerTemplate.Place)
    {
        Cooks = (dish, _) => Templates.Exists(Ingredients + dish),
        Register = () => Templates.Add(Ingredients + DishesType.MangGuoMuSi, MousseTemplate.Create),
    };

    public bool isFinalStage { get; set; }
    public required Freezer freezer { get; init; }
    public required Particles completeFx { get; init; }

    private readonly MouseSlideDetector msd = new();
    private Finale finale = null!;
    private SceneObject? currentDish;
    private MouseGestureInfo? gestureInfo;
    private Action? onComplete;

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        BannerComponent.ShowBanner(false);
        ShowHiddenThings(false);
        this.onComplete = onComplete;
        GKitchen.Look(Front);
        currentDish = Templates.Create(Ingredients + dish, freezer.plate.Object["freezer_food"]);
        if (currentDish != null)
        {
            finale = new(Object);
            Run(Freeze());
            return;
        }
        Log.Error($"\"{Ingredients}{dish}\" is missing: nothing is frozen.");
        onComplete();
    }

    public void CleanUp()
    {
        ShowHiddenThings(true);
        Object.Destroy();
    }

    private void ShowHiddenThings(bool state) => Object.Parent?.Find(HiddenThings)?.IsOn = state;

    private Routine Freeze()
    {
        var plate = freezer.plate;
        yield return null;
        freezer.Open(animation: false);
        plate.MoveOut(0);
        yield return Run(BakeProcessBase.Do(currentDish, BakeProcessBase.ProcessPlace.Pre));

        plate.tour.IsOn = true;
        gestureInfo = new() { gestureObject = plate.Object, direction = Vector3.UnitY };
        while (!gestureInfo.complete)
            yield return null;
        gestureInfo = null;
        plate.tour.IsOn = false;
        Sounds.Slide();
        plate.MoveIn(SlideTime);
        yield return Wait.Seconds(SlideTime);
        freezer.Close();
        yield return Wait.Seconds(DoorTime);
        yield return Run(GKitchen.Look(Crank, CameraTime));

        freezer.SetRunning(true);
        Sounds.Say(Lines.TurnItRoundAndRound);
        var shown = currentDish!.Get<IBakeProgress>();
        while (freezer.Progress < 1)
        {
            shown?.BakeProgress(freezer.Progress);
            yield return null;
        }
        GKitchen.FoodIsDone();
        yield return Wait.Seconds(Silence);

        freezer.Open(animation: true);
        yield return Wait.Seconds(DoorTime);
        Sounds.PutAway();
        plate.MoveOut(SlideTime);
        yield return Wait.Seconds(TrayRests);
        yield return Run(GKitchen.Look(Front, CameraTime));
        yield return Run(BakeProcessBase.Do(currentDish, BakeProcessBase.ProcessPlace.Post));
        yield return Run(finale.Play(completeFx));
        Util.StageComplete(onComplete, isFinalStage);
    }

    protected override void Update()
    {
        if (gestureInfo is not { complete: false } swipe)
            return;
        swipe.complete = msd.HasCrossed(swipe.gestureObject, swipe.direction);
        swipe.isMouseDown = msd.Started;
    }
}
