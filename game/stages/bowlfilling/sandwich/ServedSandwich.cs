namespace Kitchen.Stages.BowlFilling;

/// <summary>The plate with what the child has made: both halves show where they were cut.</summary>
internal sealed class ServedSandwich : Component
{
    private const float GrowTime = 0.6f; // seconds
    private const float Smaller = 0.8f; // where it appears

    public required CutSanMingZhi Cutter { get; init; }
    public required SceneObject[] Places { get; init; }
    public required SceneObject DragUI { get; init; }

    protected override void SwitchedOn()
    {
        var middle = Object.Parent!.Parent!;
        for (int i = 0; i < Places.Length; i++)
            Places[i].Add(Cutter.sanmingzhi.Children[0]).Pose = Pose.None with { At = -middle.At };
        DragUI.IsOn = false;
        Object.Scale = new(Smaller);
        Object.ScaleTo(1, GrowTime, Ease.OutBack);
    }
}
