namespace Kitchen.Stages.BowlFilling;

/// <summary>The plate with what the child has made: both halves show where they were cut.</summary>
internal sealed class ServedSandwich : Component
{
    // seconds
    private const float GrowTime = 0.6f;
    private const float TurnTime = 0.35f;
    private const float PickTime = 0.2f;

    private const float Smaller = 0.8f; // where it appears

    public required CutSanMingZhi Cutter { get; init; }
    public required SceneObject[] Places { get; init; }
    public required SceneObject[] Picks { get; init; }
    public required SceneObject DragUI { get; init; }

    protected override void SwitchedOn()
    {
        DragUI.IsOn = false;
        Object.Scale = new(Smaller);
        Object.ScaleTo(1, GrowTime, Ease.OutBack);
        var middle = Object.Parent!.Parent!.At;
        var sandwich = Cutter.sanmingzhi;
        for (int i = 0; i < Places.Length; i++)
        {
            var half = sandwich.Children[0];
            var (held, lies) = (sandwich.ToWorld(half.At + middle), Places[i].Pose);
            Places[i].Add(half).Pose = Pose.None with { At = -middle };
            Places[i].Place = sandwich.Place with { At = held }; // it comes from the finger
            Places[i].MoveTo(lies, TurnTime, Ease.InOutSine);
            Picks[i].Scale = Vector3.Zero;
            Picks[i].ScaleTo(1, PickTime, Ease.OutBack).With(delay: TurnTime);
        }
    }
}
