namespace Kitchen;

/// <summary>Bean paste.</summary>
public sealed class DouBanJiang : Component;
