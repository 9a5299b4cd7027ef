namespace Kitchen.Stages.Wok;

/// <summary>Bean paste.</summary>
public sealed class DouBanJiang : Component;
