namespace Kitchen.Stages.Wok;

/// <summary>What kind of food a loose piece is.</summary>
public sealed class StirFrySpecialTag : Component
{
    public required string[] tags { get; init; }

    public static IEnumerable<StirFrySpecialTag> FindManyWithTag(SceneObject trans, string tag) =>
        trans.AllBelow<StirFrySpecialTag>().Where(piece => piece.tags.Contains(tag));
}
