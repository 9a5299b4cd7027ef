namespace Kitchen.Restaurant.Guests;

/// <summary>What an <see cref="EatManager"/> can start before one animal.</summary>
public sealed record AnimatorNode(List<EatNode> npde);
