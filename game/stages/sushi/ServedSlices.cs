namespace Kitchen.Stages.Sushi;

/// <summary>The child's own slices take their places on the board, while it grows. So they stand in the restaurant, too.</summary>
internal sealed class ServedSlices : Component
{
    // seconds
    private const float GrowTime = 0.6f;
    private const float HopTime = 0.45f;
    private const float LiftTime = 0.1f;

    // of the board
    private const float Grown = 1.08f;
    private const float Lifted = 0.07f; // over the mat's edge
    private const float Nearer = 0.07f; // to the child

    // as the dish's model has them
    private static readonly Vector3 size = new(0.875f, 1.21f, 1.21f); // of a slice, against those of the roll
    private const float Height = 0.061f; // of their middles
    private static readonly Vector2[] places =
    [
        new(0.132f, -0.072f),
        new(0.14f, 0.068f),
        new(0.001f, 0.074f),
        new(-0.003f, -0.066f),
    ];

    public required SceneObject Board { get; init; }
    public required SceneObject Roll { get; init; } // of the slices

    protected override void SwitchedOn()
    {
        Board.ScaleTo(Grown, GrowTime);
        Board.MoveLocalYTo(Lifted, LiftTime);
        Board.MoveLocalZTo(Nearer, GrowTime);
        foreach (var place in places)
        {
            var slice = Roll.Children[0];
            slice.MoveUnder(Board);
            slice.MoveTo(new Pose(new(place.X, Height, place.Y), slice.Turn, size), HopTime, Ease.OutBack);
        }
    }
}
