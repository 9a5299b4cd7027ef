using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Noodles;

/// <summary>The child turns the press's crank until all noodles have come out, then carries them to their plate.</summary>
public sealed class NoodlePressingStageController : Component, CookingStageInterface
{
    public const string Running = "running";
    public const string Finish = "finish";

    private const string Press = "制面机0";
    private const string Plate = "制面机1";
    private const string HiddenThings = "things_to_hide";

    // seconds
    private const float FinishTime = 1.8f;
    private const float CameraTime = 1;
    private const float PlateTime = 0.5f;
    private const float SettleTime = 0.25f;
    private const float Admire = 1.5f;

    private const float Aside = 0.5f; // where the plate waits
    private static readonly Vector3 ontoTheMat = new(0.318f, 0, 0.066f), // the full plate, from where it was filled
        toThePlate = new(0.162f, 0, 0.036f); // the camera goes along
    private static readonly Vector3 keptClear = new(130, 130, 0);

    public static readonly KitchenStage Stage = new("noodles", "noodles", NoodlesTemplate.Place);

    public bool isFinalStage { get; set; }
    public required Animator anim { get; init; }
    public required SceneObject dragPlane { get; init; }
    public required SpinGestureDetection spiner { get; init; }
    public required SceneObject completeDish { get; init; }
    public required SceneObject[] noodlePieces { get; init; }
    public required float spinTime { get; init; } // seconds of turning
    public required CompleteNoodleDrag completeNoodles { get; init; }
    public required TourObj tour { get; init; }
    public required SoundSource sfx { get; init; }
    public required SceneObject CarryHint { get; init; }

    private Action? onComplete;
    private float lastRotation,
        curSpinTime;
    private bool noodleOnPlate;

    protected override void Created()
    {
        spiner.IsOn = false;
        completeNoodles.SetDraggingPlane(dragPlane);
        completeNoodles.OnDrop += CompleteNoodles_OnDrop;
        BannerComponent.AddBannerComponentVector3(completeNoodles.Object, keptClear);
    }

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        ShowHiddenThings(false);
        this.onComplete = onComplete;
        Run(PressNoodleCoroutine());
    }

    public void CleanUp()
    {
        ShowHiddenThings(true);
        Object.Destroy();
    }

    public void CompleteNoodles_OnDrop(object? sender, EventArgs args) => noodleOnPlate = true;

    private void ShowHiddenThings(bool state) => Object.Parent?.Find(HiddenThings)?.IsOn = state;

    private Routine PressNoodleCoroutine()
    {
        var served = completeDish.WorldAt;
        completeDish.WorldAt -= Aside * Vector3.UnitX; // to the right
        completeDish.IsOn = false; // its rim would still be seen
        GKitchen.Look(Press);

        spiner.IsOn = true;
        tour.StartTour();
        Sounds.Say(Lines.TurnItRoundAndRound);
        lastRotation = spiner.Rotation;
        while (curSpinTime < spinTime)
        {
            if (spiner.Rotation != lastRotation)
                Turn();
            lastRotation = spiner.Rotation;
            yield return null;
        }
        spiner.IsOn = false;
        spiner.targetCollider!.IsOn = false; // it reaches over the noodles
        anim.Play(Finish);
        tour.StopTour();
        yield return Wait.Seconds(FinishTime);

        foreach (var piece in noodlePieces)
            piece.IsOn = false;
        yield return Run(GKitchen.Look(Plate, CameraTime));
        Sounds.Slide();
        completeDish.IsOn = true;
        yield return completeDish.MoveTo(served, PlateTime);

        completeNoodles.Draggable = CarryHint.IsOn = true;
        while (!noodleOnPlate)
            yield return null;
        completeNoodles.Draggable = CarryHint.IsOn = false;
        Serve();
        yield return Wait.Seconds(Admire);
        Util.StageComplete(onComplete, isFinalStage);
    }

    private void Turn()
    {
        tour.Suppress();
        if (!sfx.IsPlaying)
            sfx.Play();
        curSpinTime = Math.Min(curSpinTime + Time.Delta, spinTime);
        anim.Play(Running, at: curSpinTime / spinTime);
    }

    /// <summary>They settle in the middle of the plate, and that comes to stand before the press, where all of it is seen.</summary>
    private void Serve()
    {
        var noodles = completeNoodles.Object;
        var seen = noodles.Children[0];
        var from = seen.WorldAt;
        noodles.MoveUnder(completeDish);
        noodles.At = Vector3.Zero;
        seen.WorldAt = from;
        seen.MoveLocalTo(Vector3.Zero, SettleTime, Ease.OutQuad).With(ended: () => Quiver.Start(seen));
        completeDish.MoveTo(completeDish.WorldAt + ontoTheMat, PlateTime);
        if (GKitchen.Instance.GetCamera(Plate) is { } view)
            CameraUtil.MoveCameraTween(Camera, CameraUtil.Nearer(view, Object, times: 1, toThePlate), PlateTime);
    }
}
