namespace Kitchen.Foundation.Saving;

/// <summary>A thing that stands for a dish. The game's are in a `DishDictionary`.</summary>
public sealed class VegData
{
    public SceneObject? id { get; init; }
    public string vegName { get; init; } = "";
}
