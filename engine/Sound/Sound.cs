namespace Engine;

/// <summary>What concerns all sounds of the running game.</summary>
public static class Sound
{
    private static readonly PerGame<Action?> deviceChanged = new();

    /// <summary>A factor of its own: no source's volume changes.</summary>
    public static bool IsMuted { get => Game.Current.Mixer.IsMuted; set => Game.Current.Mixer.IsMuted = value; }

    /// <summary>Headphones came or went.</summary>
    public static event Action DeviceChanged { add => deviceChanged.Value += value; remove => deviceChanged.Value -= value; }

    internal static void TellOfDevice() => deviceChanged.Value.Tell();
}
