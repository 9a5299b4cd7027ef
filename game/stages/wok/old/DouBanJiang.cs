namespace Kitchen.Stages.Wok;

/// <summary>Bean paste; it comes with a <see cref="DragCondiment4"/>.</summary>
public sealed class DouBanJiang : Component;
