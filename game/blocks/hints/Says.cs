using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>A line that Pobbi says as soon as this is there.</summary>
public sealed class Says : Component
{
    public required string Voice { get; init; }

    protected override void SwitchedOn() => Sounds.Say(Voice);
}
