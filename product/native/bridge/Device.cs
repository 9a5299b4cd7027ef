namespace Kelvo.Product;

/// <summary>Whose roads the shell takes: those of the native program beside the game, or an iOS device's, which lead nowhere.</summary>
public static class Device
{
    public static bool HasHost => Host.Registered != null && !IsIOS;
    public static bool IsIOS => BasicEntry.Ins.IsIOSPlatform;

    /// <summary>Safe as a part of a path: the name of one file or folder.</summary>
    public static bool IsPlainName(string? name) =>
        !string.IsNullOrEmpty(name) && !name.Contains("..") && name.AsSpan().IndexOfAny('/', '\\') < 0;
}
