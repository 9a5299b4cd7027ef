namespace Kitchen.Stages.Shape;

/// <summary>It once marked the lump of dough and does nothing. The game uses <see cref="DoughRolling"/>.</summary>
public sealed class YeRongRawDoughRolling : Component;
