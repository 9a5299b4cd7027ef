using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>On a step that wants stirring: whoever only holds a finger there hears again what to do.</summary>
internal sealed class HeldStill : Component
{
    private const float Rests = 0.3f; // seconds: who stirs slowly doesn't move in each frame

    public required string Voice { get; init; }

    private Advice advice = null!;
    private Vector2 last;
    private float rested;

    protected override void Created() => advice = new(Voice);

    protected override void Update()
    {
        rested = Pointer.IsDown && Pointer.At == last ? rested + Time.Delta : 0;
        last = Pointer.At;
        advice.Watch(isInVain: rested > Rests);
    }
}
