namespace Kitchen.Stages.Wrap;

/// <summary>What is left in the bowl: each spring roll takes its portion out of it.</summary>
public sealed class FillingHeap : Component
{
    private static readonly Pose full = Pose.None with { At = new(0, 0.062f, 0), Scale = new(0.74f, 1, 0.74f) },
        empty = Pose.None with { At = new(0, 0.04f, 0), Scale = new(0.34f, 0.35f, 0.34f) };

    public required int Portions { get; init; }

    /// <summary>So much of the next portion is out of the bowl: 0 to 1.</summary>
    public float InTheHand
    {
        get;
        set
        {
            field = value;
            float left = 1 - Math.Min((taken + value) / Portions, 1);
            Object.Pose = Pose.Blend(empty, full, left);
            Object.IsOn = left > 0;
        }
    }

    private int taken;

    protected override void Created() => InTheHand = 0;

    /// <summary>It lies on its wrapper.</summary>
    public void TakeOne()
    {
        taken++;
        InTheHand = 0;
    }
}
