namespace Kitchen.Foundation.Saving;

/// <summary>Marks an object that works on saved dishes. The game does that in `Saved`.</summary>
public sealed class DataOperator : Component;
