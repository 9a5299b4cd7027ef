namespace Kitchen.Stages.Wok;

/// <summary>A little bowl that is simply emptied over the pan: rock sugar. Then it sinks out of the picture.</summary>
public sealed class DragCondiment5 : FilledCondiment
{
    private const float Pause = 0.1f;
    private const float TurnTime = 0.4f;
    private const float LeaveTime = 1;
    private static readonly Vector3 below = new(-0.6f, -1, 0.6f); // from the pan, to the child's right

    protected override void PutBack() => GoHome();

    protected override Routine Over()
    {
        BeginPouring();
        Release();
        yield return Wait.Seconds(Pause);
        yield return Object.TurnWorldTo(startQua, TurnTime);
        yield return Object.MoveTo(foodIndex.foodParent.WorldAt + below, LeaveTime);
        SetDragObjLayer(Standing); // not before: it would sink through the stove
        OperationComplete();
    }
}
