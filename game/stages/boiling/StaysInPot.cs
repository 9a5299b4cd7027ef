namespace Kitchen.Stages.Boiling;

/// <summary>Keeps a spoon within the pot, however large the circles of a finger are.</summary>
internal sealed class StaysInPot : Component
{
    public required SceneObject Pot { get; init; }
    public required float Radius { get; init; }

    protected override void AfterUpdate()
    {
        var way = (Object.WorldAt - Pot.WorldAt) with { Y = 0 };
        if (way.Length() > Radius)
            Object.WorldAt -= way * (1 - Radius / way.Length());
    }
}
