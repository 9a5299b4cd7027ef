using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>A line that Pobbi says as soon as this is there.</summary>
public sealed class Says : Component
{
    private const float Breath = 0.3f; // seconds after another line

    public required string Voice { get; init; }

    private bool waits;
    private float quiet;

    protected override void SwitchedOn()
    {
        (waits, quiet) = (true, Breath);
        Update();
    }

    /// <summary>Not into another line.</summary>
    protected override void Update()
    {
        quiet = Engine.Sound.IsSpeaking ? 0 : quiet + Time.Delta;
        if (!waits || quiet < Breath)
            return;
        waits = false;
        Sounds.Say(Voice);
    }
}
