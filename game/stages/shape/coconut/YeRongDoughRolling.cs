using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>Dough is rolled out, cut, rolled into balls, and these are turned in coconut.</summary>
public sealed class YeRongDoughRolling : FlowContainer
{
    // seconds
    private const float ViewTime = 1;
    private const float WayTime = 1;
    private const float WayDelay = 0.5f;
    private const float Look = 1;

    private const float Near = 1.15f; // dish and plate just stay in a narrow window
    private const float AtTheRoll = 1.48f; // while it is cut
    private const float AtTheBalls = 1.25f; // while they are made
    private static readonly Vector3 toTheRoll = new(0, 0, 0.025f),
        toTheBalls = new(0, 0, -0.05f);

    public required Collider boardCollider { get; init; }
    public required SceneObject centerTrans { get; init; }
    public required Func<SceneObject> rawDoughPf { get; init; }
    public required Func<SceneObject> longDoughPf { get; init; }
    public required YeRongDoughRollingMultiple multipleRoller { get; init; }
    public required YeRongDipController dipCtrl { get; init; }

    public DoughRolling? rawDough { get; private set; }
    public LongDoughChopping? longDough { get; private set; }

    private Camera cam0 = null!,
        cam1 = null!,
        atTheRoll = null!;

    public override void Execute()
    {
        var view = GKitchen.Instance.GetCamera(GKitchen.DoughMat)!;
        cam0 = CameraUtil.Nearer(view, Object, Near);
        atTheRoll = CameraUtil.Nearer(view, Object, AtTheRoll, toTheRoll);
        cam1 = CameraUtil.Nearer(GKitchen.Instance.GetCamera(GKitchen.DoughMatClose)!, Object, AtTheBalls, toTheBalls);
        CameraUtil.SetCamera(Camera, cam0);
        AddFlow(new SimpleFunctionFlow(RollOut));
        AddFlow(new SimpleFunctionFlow(Cut));
        AddFlow(new SimpleFunctionFlow(RollBalls));
        AddFlow(new SleepFlow(Look));
        AddFlow(new SimpleFunctionFlow(PutAway));
        Log.Fixed("黄金球");
        AddFlow(new SimpleFunctionFlow(Dip));
        AddFlow(new SimpleFunctionFlow(() => CollectByTimes(3)));
        base.Execute();
    }

    private void RollOut()
    {
        CollectByTimes(0);
        rawDough = Templates.Create(rawDoughPf, centerTrans).Get<DoughRolling>()!;
        rawDough.boardCollider = boardCollider;
        Next(new GeneralOperationFlow(rawDough));
    }

    private void Cut()
    {
        longDough = Templates.Create(longDoughPf, centerTrans).Get<LongDoughChopping>()!;
        longDough.boardCollider = boardCollider;
        longDough.Object.WorldAt = rawDough!.Object.WorldAt;
        longDough.Object.Get<RolledFromSheet>()!.Begin(rawDough.Object.Get<RollingPin>()!.Dough);
        rawDough.Object.Destroy();
        CameraUtil.MoveCameraTween(Camera, atTheRoll, ViewTime);
        var move = longDough.Object.MoveLocalTo(Vector3.Zero, WayTime).With(delay: WayDelay);
        Next(new WaitTweenCompletionFlow(() => move));
        AddFlow(new GeneralOperationFlow(longDough), CurrentIndex + 2);
    }

    private void RollBalls()
    {
        CollectByTimes(1);
        CameraUtil.MoveCameraTween(Camera, cam1, ViewTime, useEulerAngles: true);
        multipleRoller.doughPieces = longDough!.doughPieces;
        multipleRoller.boardCollider = boardCollider;
        longDough.IsOn = false;
        multipleRoller.IsOn = true;
        Next(new GeneralOperationFlow(multipleRoller));
    }

    private void PutAway()
    {
        longDough!.Object.Destroy();
        multipleRoller.IsOn = false;
    }

    private void Dip()
    {
        CollectByTimes(2);
        CameraUtil.MoveCameraTween(Camera, cam0, ViewTime, useEulerAngles: true);
        multipleRoller.MakeRoom();
        dipCtrl.balls = multipleRoller.completeDoughs!;
        dipCtrl.IsOn = true;
        Next(new GeneralOperationFlow(dipCtrl));
    }

    private void Next(IFlow flow) => AddFlow(flow, CurrentIndex + 1);

    public void CollectByTimes(int step) => KAnalysis.CollectByStep(19, step, 4, "yerongqiu", 3, "xnvo");
}
