using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wrap;

/// <summary>Five spring rolls: each is filled, folded from both sides, rolled up and carried to the tray.</summary>
public sealed partial class WrapSpringRollSubController : StageRun<WrapSpringRollSubController>
{
    // the hints, in their order
    private const int ToTheRight = 0;
    private const int ToTheLeft = 1;
    private const int Up = 2;
    private const int Fill = 3;
    private const int Carry = 4;

    internal const int Rolls = 5;

    // seconds
    private const float Pause = 0.5f;

    private static readonly Vector3 trayInTheEnd = new(0.137f, 0.029f, 0.07f);
    private const float TrayGrows = 1.4f; // in the end
    private static readonly Vector3 party = new(0.14f, 0.089f, 0.107f);

    public required Animator springRollAnimator { get; init; }
    public required SceneObject mianTuanJoint { get; init; } // the wrapper: here filling is dropped
    public required SceneObject mainRouJiangJoint { get; init; } // the bowl of filling
    public required SceneObject partRouJiang2Joint { get; init; } // what a finger takes of it
    public required Renderer mianTuanMeshRenderer { get; init; }
    public required IndicationUISetController indicationUISetController { get; init; }
    public required WrapSpringRollRouJiangController rouJiangController { get; init; }
    public required SceneObject resultContainer { get; init; }
    public required Func<SceneObject> resultSpringRollPrefab { get; init; }
    public required SpokenReminder Reminder { get; init; }

    private readonly HashSet<string> said = [];
    private Says? saying;

    private RollTray Tray => resultContainer.Get<RollTray>()!;
    private WrapSpringRollModelController Model => springRollAnimator.Object.Get<WrapSpringRollModelController>()!;

    // ---- the procedure

    protected override void ResetStage()
    {
        mainCameraController = DoughStageCameraController.instance;
        rouJiangController.IsOn = false;
        base.ResetStage();
    }

    protected override Routine LoadStageStepList()
    {
        stageStepList = [WrapSpringRollMainProcedure, DisplayResultStep];
        yield return null;
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.Pose = new(party, Quaternion.Identity, new(0.3f));
    }

    private Routine WrapSpringRollMainProcedure()
    {
        for (int i = 0; i < Rolls; i++)
        {
            yield return Run(DragIngredientProcedure());
            yield return Run(WrapIngredientMainProcedure());
            yield return Run(DragResultProcedure());
        }
    }

    /// <summary>A new line at once, one that the child knows when it rests.</summary>
    private void Ask(int hint, string line)
    {
        indicationUISetController.Ask(hint);
        Reminder.Voice = line;
        saying.Alive()?.Destroy();
        if (said.Add(line))
            saying = Object.Add(new Says { Voice = line });
    }

    private Routine DisplayResultStep()
    {
        foreach (var tween in resultContainer.Components.OfType<QPVMTweenBase>().ToArray())
            tween.DestroyNow();
        resultContainer.Add(new QPVMTweenPosition()).Init(resultContainer.At, trayInTheEnd, Pause, 0, autoPlay: true);
        foreach (var body in resultContainer.AllBelow<Body>())
            body.IsHeld = true;
        Tray.MakeRoom();
        resultContainer.ScaleTo(resultContainer.Scale * TrayGrows, Pause, Ease.OutBack);
        var board = springRollAnimator.Object;
        board.Add(new QPVMTweenPosition()).Init(board.At, board.At + Vector3.UnitX, Pause, 0, autoPlay: true);
        Sounds.Slide();
        yield return Wait.Seconds(Pause);
    }

    // ---- where the finger is

    private bool IsOver(SceneObject thing, float x, float y) =>
        thing.Get<Collider>()!.Hit(Camera.Ray(new(x, y)), Camera.Far, out _);
}
