using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.Wok;

/// <summary>A little bowl that is simply emptied over the pan: rock sugar. Then it sinks out of the picture.</summary>
public sealed class DragCondiment5 : WokCondiment
{
    private const float Pause = 0.1f;
    private const float TurnTime = 0.4f;
    private const float LeaveTime = 1;
    private static readonly Vector3 below = new(-0.6f, -1, 0.6f); // from the pan, to the child's right

    private LooseContents contents = null!;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        contents = new(Object);
    }

    protected override void DragBegin(SceneObject obj)
    {
        if (!isDragOver)
            contents.Hold();
        base.DragBegin(obj);
    }

    protected override void DragOver() => FliesBack = Object.FlyBack(startPosi);

    protected override Routine Over()
    {
        BeginPouring();
        contents.Release();
        yield return Wait.Seconds(Pause);
        yield return Object.TurnWorldTo(startQua, TurnTime);
        SetDragObjLayer(Standing);
        yield return Object.MoveTo(foodIndex.foodParent.WorldAt + below, LeaveTime);
        OperationComplete();
    }
}
