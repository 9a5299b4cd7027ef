using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>A line that Pobbi says as soon as this is there. After a few times the hand alone reminds the child.</summary>
public sealed class Says : Component
{
    private const float Breath = 0.3f; // seconds after another line

    private const int Often = 3;
    private const float Fresh = 8; // seconds in which a child that only rests isn't told again

    public required string Voice { get; init; }

    private bool waits;
    private float quiet;
    private int times;
    private float said; // when

    protected override void SwitchedOn()
    {
        (waits, quiet) = (times == 0 || (times < Often && Time.Now - said > Fresh), Breath);
        Update();
    }

    /// <summary>Waits until nobody else speaks.</summary>
    protected override void Update()
    {
        if (!waits)
            return;
        quiet = Engine.Sound.SpeechLeft > 0 ? 0 : quiet + Time.Delta;
        if (quiet < Breath)
            return;
        waits = false;
        times++;
        said = Time.Now;
        Sounds.Say(Voice);
    }
}
