namespace Kitchen.Blocks.Condiments;

/// <summary>Does nothing; a bottle that pours by itself is a <see cref="CondimentTween"/>.</summary>
public sealed class CondimentTweenAnimation : Component;
