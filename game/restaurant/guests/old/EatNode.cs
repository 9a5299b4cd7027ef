namespace Kitchen.Restaurant.Guests;

/// <summary>A thing with an <see cref="APeriod"/>, one of those that an <see cref="EatManager"/> starts.</summary>
public sealed record EatNode(SceneObject node);
