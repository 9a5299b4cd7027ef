namespace Kitchen.Restaurant.Guests;

/// <summary>A mouth that moves with the voice: it opens as far as the line is loud just then.</summary>
public sealed class Mouth : Component
{
    private const float Loud = 0.16f; // a vowel: wide open
    private const string Open = "open";

    public required Renderer Face { get; init; }

    private SoundClip? line;
    private float begins; // on the clock that sounds go by

    /// <summary>Called right after the line was ordered, though others may still have their say before it.</summary>
    public void Speak(SoundClip? said) =>
        (line, begins) = (said, Time.Real + Engine.Sound.SpeechLeft - (said?.Length ?? 0));

    /// <summary>After its gesture, which has a face of its own.</summary>
    protected override void AfterUpdate()
    {
        float at = Time.Real - begins;
        if (line == null || at < 0)
            return;
        Face.SetShape(Open, Math.Max(Face.Shape(Open), 100 * Math.Min(line.LoudnessAt(at) / Loud, 1)));
        if (at > line.Length)
            line = null;
    }
}
