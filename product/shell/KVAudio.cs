namespace Kelvo.Product;

/// <summary>Silences the whole game: while its window is away, and for as long as the player wishes. No sound's own volume changes.</summary>
public static class KVAudio
{
    private const string Off = "soundOff";

    private static readonly PerGame<bool> isAway = new();

    /// <summary>The player's wish. It outlasts the game.</summary>
    public static bool IsOff
    {
        get => Saved.Has(Off);
        set
        {
            if (value) Saved.Set(Off, 1);
            else Saved.Remove(Off);
            SetMuteAll(isAway.Value);
        }
    }

    public static void SetMuteAll(bool mute)
    {
        isAway.Value = mute;
        Sound.IsMuted = mute || IsOff;
    }
}

public static class AudioHelper
{
    public static void PauseAll() => KVAudio.SetMuteAll(true);
    public static void UnPauseAll(bool manual) => KVAudio.SetMuteAll(false);
}
