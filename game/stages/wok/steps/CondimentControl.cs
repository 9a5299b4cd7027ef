using Kitchen.Blocks.Condiments;

namespace Kitchen.Stages.Wok;

/// <summary>A tray with bottles. It comes in from the right, and leaves when the last of them has poured.</summary>
public sealed class CondimentControl : Component, IstirFryInterface
{
    private const float Way = 1;
    private const float SlideTime = 1;

    public required SceneObject endPoint { get; init; }

    private ICondiment[] dragCondimentList = [];
    private Vector3 startPoint;
    private Action? complete;
    private int overCount;

    protected override void FirstFrame() => Object.MoveUnder(null);

    public void StartSteps(Action OnComplete)
    {
        dragCondimentList = [.. Object.AllBelow<ICondiment>()];
        foreach (var condiment in dragCondimentList)
        {
            condiment.OnComplete += OnCondimentComplete;
            (condiment as ICondimentPour)?.SetPourPosition(endPoint.WorldAt);
        }
        startPoint = Object.WorldAt;
        Object.WorldAt = startPoint - Way * Vector3.UnitX;
        Object.MoveTo(startPoint, SlideTime);
        complete = OnComplete;
        if (dragCondimentList.Length == 0)
            Leave();
    }

    public void OnCondimentComplete(object? sender, EventArgs args)
    {
        OverCount();
        ((ICondiment)sender!).OnComplete -= OnCondimentComplete;
    }

    public void OverCount()
    {
        overCount++;
        if (overCount == dragCondimentList.Length)
            Leave();
    }

    private void Leave()
    {
        complete?.Invoke();
        Object.MoveTo(Object.WorldAt - Way * Vector3.UnitX, SlideTime).With(ended: () => Object.Destroy());
    }
}
