using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>The upper slice of a sandwich. Once it lies there the child may cut, and only then it is done.</summary>
public sealed class TuSiPianDragging : SingleFoodDragging
{
    private const string View = "切三明治";
    private const float ViewTime = 0.5f;
    private const float Tick = 0.5f;
    private const float CentreTime = 0.6f;
    private static readonly Vector3 centre = new(0, 0.099f, 0.05f);

    private bool isWaiting;

    protected override void OnDragging()
    {
        if (!IsOverBowl(out var target))
            return;
        LeaveFinger();
        Object.MoveUnder(target);
        if (dropScale != Vector3.Zero)
            Object.Scale = dropScale;
        Run(LieDown(bowl!.GetFillPosition(fillPositionIndex) ?? target));
    }

    private Routine LieDown(SceneObject place)
    {
        yield return Object.MoveTo(place.WorldAt, tweenDuration);
        if (GKitchen.Instance.GetCamera(View) is { } view)
            yield return CameraUtil.MoveCameraTween(Camera, view, ViewTime, useEulerAngles: true);
        Object.Parent!.Find(CutSanMingZhi.Controls)?.IsOn = true;
        Log.Info("canvas");
        StartWaiting();
    }

    public void StartWaiting()
    {
        if (!isWaiting)
            Run(WaitCut(), pauses: true);
        isWaiting = true;
    }

    /// <summary>Until the halves lie beside it; then they go to the middle.</summary>
    public Routine WaitCut()
    {
        SceneObject? halves;
        while ((halves = Object.Parent?.Find(CutSanMingZhi.Served)) is not { IsOn: true })
            yield return Wait.Seconds(Tick);
        if (halves.Children is [{ Children: [var half, ..] }, ..])
            for (int i = 0; i < 2 && i < half.Children.Count; i++)
                half.Children[i].Get<Body>()?.IsHeld = true;
        yield return halves.MoveLocalTo(centre, CentreTime);
        Log.Info("移动到中间");
        CompleteEvent();
    }
}
