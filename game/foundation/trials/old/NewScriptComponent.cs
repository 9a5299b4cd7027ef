namespace Kitchen.Foundation.Trials;

/// <summary>Marks an object for whoever tries something out. The game looks for things by name or by what they do.</summary>
public sealed class NewScriptComponent : Component;
