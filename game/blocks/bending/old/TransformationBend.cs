namespace Kitchen.Blocks.Bending;

/// <summary>Bends a thing by its own movement. The game's noodles sway by a <see cref="RandomBendController"/> instead.</summary>
public sealed class TransformationBend : Component
{
    private const float Least = 0.01f; // of a movement
    private const float Strength = 100; // degrees for each unit of the way

    private BendObject bendObj = null!;
    private Vector3 lastPosition;

    protected override void FirstFrame()
    {
        bendObj = Object.Get<BendObject>()!;
        lastPosition = Object.WorldAt;
    }

    protected override void Update()
    {
        var way = Object.WorldAt - lastPosition;
        lastPosition = Object.WorldAt;
        if (way.Length() <= Least)
            return;
        bendObj.rotationVector += Vector3.Transform(way, Object.WorldTurn) * Strength;
        bendObj.BendImmediately();
    }
}
