using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wrap;

/// <summary>Five spring rolls: each is filled, folded from both sides, rolled up and carried to the tray.</summary>
public sealed class WrapSpringRollSubController : StageRun<WrapSpringRollSubController>
{
    private const string Taken = "audio/sfx/TY00_01";
    private const string Dropped = "audio/sfx/CJ10_02";
    private const string Folded = "audio/sfx/CJ10_03";
    private const string RolledUp = "audio/sfx/CJ10_04";
    private const string RollTaken = "audio/sfx/CJ03_03";
    private const string RollDropped = "audio/sfx/CJ03_04";

    // what is said, and the hints in their order
    private const string FillIt = "30550";
    private const string FoldIt = "30551";
    private const string RollItUp = "30552";
    private const string OnTheTray = "31944";
    private const int ToTheRight = 0;
    private const int ToTheLeft = 1;
    private const int Up = 2;
    private const int Fill = 3;
    private const int Carry = 4;

    internal const int Rolls = 5;
    private const int Columns = 3; // on the tray, before the others make room
    private const float Beside = 0.0405f; // from one roll on the tray to the next, when more than these lie there
    private const float RowMiddle = 0.008f; // a little towards the child: so it looks from above

    // seconds
    private const float Pause = 0.5f;
    private const float SettleTime = 1;
    private const float ShrinkTime = 0.25f;
    private const float LeanTime = 0.5f;
    private const float MakeRoomTime = 0.3f;

    private const float HeldNearer = 0.8f; // than it lay
    private static readonly Vector3 onTray = new(0.4f, 0.3f, 0.3f); // size of a roll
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

    public int wrapIndex { get; private set; }
    public SceneObject? currentResult { get; private set; }

    private Vector3 partRouJiangOriginalPosition,
        currentResultOriginalPosition;
    private float partRouJiangDistanceToCamera,
        resultSpringRollDistanceToCamera;
    private bool isDraggingPartRouJiang,
        isPartRouJiangDropped,
        isWrappingCompleted,
        isDraggingResult;
    private Tween? glide;
    private string said = "";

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
        endEffect?.Pose = new(party, Quaternion.Identity, new(0.3f));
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
        indicationUISetController.UpdateIndex(hint);
        indicationUISetController.SwitchIndicationUISetController(true);
        indicationUISetController.DisplayIndicationUI();
        Reminder.Voice = line;
        if (string.CompareOrdinal(line, said) <= 0)
            return;
        Sounds.Say(line);
        said = line;
    }

    // ---- filling

    private Routine DragIngredientProcedure()
    {
        DragIngredientReset();
        while (!isPartRouJiangDropped)
            yield return null;
        indicationUISetController.SwitchIndicationUISetController(false);
        rouJiangController.IsOn = false;
        yield return Wait.Seconds(Pause);
    }

    private void DragIngredientReset()
    {
        isDraggingPartRouJiang = isPartRouJiangDropped = false;
        glide?.Stop();
        partRouJiang2Joint.WorldAt = mainRouJiangJoint.WorldAt;
        BannerComponent.AddBannerComponentVector3(partRouJiang2Joint, new(50, 210, 0));
        Ask(Fill, FillIt);
        Model.Reset();
        springRollAnimator.Trigger("Reset");
        mianTuanMeshRenderer.IsOn = true;
        rouJiangController.IsOn = true;
    }

    public void OnDragIngredientPointerDownInputReceived(float x, float y)
    {
        if (isDraggingPartRouJiang || !IsOver(mainRouJiangJoint, x, y))
            return;
        if (glide is { HasEnded: false })
            glide.Stop();
        else
            partRouJiangOriginalPosition = partRouJiang2Joint.At;
        springRollAnimator.Set("CancelGrab", false);
        springRollAnimator.Trigger("GrabIngredient");
        partRouJiangDistanceToCamera = Distance(partRouJiang2Joint);
        isDraggingPartRouJiang = true;
        AudioManager.Play(Taken, AudioPlayMode.Multiple);
    }

    public void OnDragIngredientSlideInputReceived(float x, float y)
    {
        if (isDraggingPartRouJiang)
            partRouJiang2Joint.WorldAt = Camera.FromScreen(new(x, y, partRouJiangDistanceToCamera));
    }

    public void OnDragIngredientPointerUpInputReceived(float x, float y)
    {
        if (!isDraggingPartRouJiang)
            return;
        if (IsOver(mianTuanJoint, x, y))
        {
            partRouJiang2Joint.WorldAt = mianTuanJoint.WorldAt;
            isPartRouJiangDropped = true;
            springRollAnimator.Trigger("DropIngredient");
        }
        else
        {
            glide = partRouJiang2Joint.FlyBack(partRouJiangOriginalPosition);
            springRollAnimator.Set("CancelGrab", true);
        }
        AudioManager.Play(Dropped, AudioPlayMode.Multiple);
        isDraggingPartRouJiang = false;
    }

    // ---- folding

    private Routine WrapIngredientMainProcedure()
    {
        WrapIngredientReset();
        mainCameraController?.TweenToZoomInCamera(LeanTime, 0);
        SwitchWrapInputDetectors(true);
        Ask(ToTheRight, FoldIt);
        while (!isWrappingCompleted)
            yield return null;
        SwitchWrapInputDetectors(false);
        indicationUISetController.SwitchIndicationUISetController(false);
        mainCameraController?.TweenToZoomOutCamera(LeanTime, 0);
    }

    private void WrapIngredientReset()
    {
        wrapIndex = 0;
        SwitchWrapInputDetectors(false);
        isWrappingCompleted = false;
    }

    public void SwitchWrapInputDetectors(bool state) => Model.SwitchMianTuanSlideInputDetector(state);

    public void OnWrapSlidePointerUp(SlideInputReceiver slide)
    {
        var way = slide.pointerUpPosition - slide.pointerDownPosition;
        switch (wrapIndex)
        {
            case 0 when way.X > 0:
                Wrap("Wrap1", Folded);
                Ask(ToTheLeft, FoldIt);
                break;
            case 1 when way.X < 0:
                Wrap("Wrap2", Folded);
                Ask(Up, RollItUp);
                break;
            case 2 when way.Y > 0:
                Wrap("FinalWrap", RolledUp);
                SwitchWrapInputDetectors(false);
                indicationUISetController.SwitchIndicationUISetController(false);
                indicationUISetController.UpdateIndex(ToTheRight);
                break;
            case > 2:
                SwitchWrapInputDetectors(false);
                break;
        }
    }

    private void Wrap(string trigger, string sound)
    {
        springRollAnimator.Trigger(trigger);
        AudioManager.Play(sound, AudioPlayMode.Multiple);
        wrapIndex++;
    }

    public void OnWrappingCompleted()
    {
        isWrappingCompleted = true;
        currentResult = Templates.Create(resultSpringRollPrefab, generalParent);
        (currentResult.WorldAt, currentResult.WorldTurn) = (mianTuanJoint.WorldAt, Quaternion.Identity);
        currentResult.Get<Body>()!.IsHeld = true;
        BannerComponent.AddBannerComponentVector3(currentResult, new(220, 110, 0));
        mianTuanMeshRenderer.IsOn = false;
    }

    // ---- onto the tray

    private Routine DragResultProcedure()
    {
        DragResultReset();
        Ask(Carry, OnTheTray);
        while (currentResult != null)
            yield return null;
        indicationUISetController.SwitchIndicationUISetController(false);
        yield return Wait.Seconds(Pause);
    }

    private void DragResultReset()
    {
        (resultSpringRollDistanceToCamera, isDraggingResult) = (0, false);
        mianTuanMeshRenderer.IsOn = false;
    }

    public void PlayResultContainerAnimation()
    {
        resultContainer.Get<QPVMTweenPosition>()?.PlayWithDelay();
        resultContainer.Get<QPVMTweenRotation>()?.PlayWithDelay();
    }

    public void OnDragResultPointerDownInputReceived(float x, float y)
    {
        if (isDraggingResult || currentResult == null || !IsOver(currentResult, x, y))
            return;
        if (glide is { HasEnded: false })
            glide.Stop();
        else
            currentResultOriginalPosition = currentResult.At;
        resultSpringRollDistanceToCamera = HeldNearer * Distance(currentResult);
        isDraggingResult = true;
        PlayResultContainerAnimation();
        resultContainer.Get<QPVMTweenScale>()?.Play();
        AudioManager.Play(RollTaken, AudioPlayMode.Multiple);
        OnDragResultSlideInputReceived(x, y);
    }

    public void OnDragResultSlideInputReceived(float x, float y)
    {
        if (isDraggingResult)
            currentResult!.WorldAt = Camera.FromScreen(new(x, y, resultSpringRollDistanceToCamera));
    }

    public void OnDragResultPointerUpInputReceived(float x, float y)
    {
        if (!isDraggingResult)
            return;
        if (IsOver(resultContainer, x, y))
            PutOnTray(currentResult!);
        else
            glide = currentResult!.FlyBack(currentResultOriginalPosition);
        resultContainer.Get<QPVMTweenScale>()?.PlayReverse();
        isDraggingResult = false;
    }

    private void PutOnTray(SceneObject roll)
    {
        var size = roll.WorldScale;
        roll.MoveUnder(resultContainer);
        roll.Get<Body>()!.IsHeld = false;
        roll.Scale = onTray;
        float share = (resultContainer.Children.Count - 1) % Columns / (float)Columns;
        roll.At = new(0, 0.1f, float.Lerp(0.06f, -0.09f, share));
        roll.WorldTurn = resultContainer.WorldTurn;
        Shrink(roll.Children[0], size / roll.WorldScale);
        roll.Get<WrapSpringRollResultController>()!.Destroy();
        Run(TurnOffResultRigidbody(roll));
        currentResult = null;
        AudioManager.Play(RollDropped, AudioPlayMode.Multiple);
    }

    /// <summary>It is smaller on the tray, but not at once.</summary>
    private static void Shrink(SceneObject model, Vector3 from)
    {
        var size = model.Scale;
        model.Scale = size * from;
        model.ScaleTo(size, ShrinkTime);
    }

    private Routine TurnOffResultRigidbody(SceneObject roll)
    {
        yield return Wait.Seconds(SettleTime);
        if (roll.Alive() == null)
            yield break;
        roll.Get<Body>()!.IsHeld = true;
        MakeRoom();
    }

    /// <summary>A roll that fell onto others sinks between them: all lie side by side.</summary>
    private void MakeRoom()
    {
        var rolls = resultContainer.Children.Reverse().OrderByDescending(roll => roll.At.Z).ToArray();
        if (rolls.Length <= Columns)
            return;
        float floor = rolls.Min(roll => roll.At.Y);
        for (int i = 0; i < rolls.Length; i++)
            rolls[i].MoveLocalTo(new(0, floor, RowMiddle + ((rolls.Length - 1) / 2f - i) * Beside), MakeRoomTime);
    }

    private Routine DisplayResultStep()
    {
        foreach (var tween in resultContainer.Components.OfType<QPVMTweenBase>().ToArray())
            tween.DestroyNow();
        resultContainer.Add(new QPVMTweenPosition()).Init(resultContainer.At, trayInTheEnd, Pause, 0, autoPlay: true);
        foreach (var body in resultContainer.AllBelow<Body>())
            body.IsHeld = true;
        MakeRoom();
        resultContainer.ScaleTo(resultContainer.Scale * TrayGrows, Pause, Ease.OutBack);
        var board = springRollAnimator.Object;
        board.Add(new QPVMTweenPosition()).Init(board.At, board.At + Vector3.UnitX, Pause, 0, autoPlay: true);
        Sounds.Slide();
        yield return Wait.Seconds(Pause);
    }

    // ---- where the finger is

    private bool IsOver(SceneObject thing, float x, float y) =>
        thing.Get<Collider>()!.Hit(Camera.Ray(new(x, y)), Camera.Far, out _);

    private float Distance(SceneObject thing) => Vector3.Distance(thing.WorldAt, Camera.Object.WorldAt);
}
