using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>For a child that holds something in vain: after a moment Pobbi says what is missing, and later once more.</summary>
public sealed class Advice(string voice)
{
    // seconds
    public const float Patience = 1.5f;
    private const float Pause = 6;

    private float waited;

    /// <summary>To be called each frame.</summary>
    public void Watch(bool isInVain)
    {
        waited = isInVain ? waited + Time.Delta : 0;
        if (waited <= Patience)
            return;
        Sounds.Say(voice);
        waited = Patience - Pause;
    }
}
