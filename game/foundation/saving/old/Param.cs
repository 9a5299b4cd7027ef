namespace Kitchen.Foundation.Saving;

/// <summary>Stands where a message has nothing to say. The game sends null.</summary>
public sealed record Param;
