namespace Kelvo.Product;

/// <summary>What the native program has closed, and who wants to know when something ends.</summary>
public sealed partial class NativePluginEventHandler
{
    private static readonly PerGame<bool> isCloseRecomendView = new(),
        isCloseVideoAd = new(),
        isCloseAdPlane = new();
    private static readonly PerGame<Action?> onComplete = new(),
        onMoviceComplete = new();

    public static bool IsCloseRecomendView
    {
        get => isCloseRecomendView.Value;
        set => isCloseRecomendView.Value = value;
    }
    public static bool IsCloseVideoAd
    {
        get => isCloseVideoAd.Value;
        set => isCloseVideoAd.Value = value;
    }
    public static bool IsCloseAdPlane
    {
        get => isCloseAdPlane.Value;
        set => isCloseAdPlane.Value = value;
    }

    /// <summary>The game is about to end.</summary>
    public static Action? OnComplete
    {
        get => onComplete.Value;
        set => onComplete.Value = value;
    }

    /// <summary>A film has ended, or never begun.</summary>
    public static Action? OnMoviceComplete
    {
        get => onMoviceComplete.Value;
        set => onMoviceComplete.Value = value;
    }
}
