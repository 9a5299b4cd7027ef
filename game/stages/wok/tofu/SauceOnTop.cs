namespace Kitchen.Stages.Wok;

/// <summary>
/// On a cube of tofu in its sauce: a drop of that, and mince, gather on the side that lies above. When the cube has turned over
/// they are found there again.
/// </summary>
internal sealed class SauceOnTop : Component
{
    private const float Way = 1.2f; // of the spatula until it is done
    private const float Alone = 8; // seconds without it

    // seconds
    private const float Comes = 0.5f;
    private const float Goes = 0.12f;

    private SceneObject drop = null!;
    private Vector3 half; // of the cube
    private Vector3 side; // on which it lies
    private float settled, // how much there may be by now
        size;

    protected override void Created()
    {
        half = Object.Get<Renderer>()!.Mesh.Bounds.Size / 2;
        drop = Object.Add(Art.Place("tofu_topping"));
        drop.IsOn = false;
        Object.Add(
            new Stroked
            {
                Way = Way,
                Alone = Alone,
                Show = part => settled = part,
            }
        );
    }

    protected override void Update()
    {
        var above = Above(Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(Object.WorldTurn)));
        float aim = above == side ? settled : 0;
        if (size == aim && above == side)
            return;
        size = Math.Clamp(aim, size - Time.Delta / Goes, size + Time.Delta / Comes);
        if (size == 0 && above != side)
            Lie(above);
        drop.IsOn = size > 0;
        drop.Scale = new(size);
    }

    private void Lie(Vector3 above)
    {
        side = above;
        drop.At = half * above;
        drop.Turn = above.Y < 0 ? World.Turn(new(180, 0, 0)) : World.Turn(new(90 * above.Z, 0, -90 * above.X));
    }

    /// <summary>The nearest of the six directions.</summary>
    private static Vector3 Above(Vector3 way)
    {
        var far = Vector3.Abs(way);
        return far.Y >= far.X && far.Y >= far.Z ? new(0, MathF.Sign(way.Y), 0)
            : far.X >= far.Z ? new(MathF.Sign(way.X), 0, 0)
            : new(0, 0, MathF.Sign(way.Z));
    }
}

/// <summary>On the jug: its water makes a sauce.</summary>
internal sealed class SauceSettles : Component
{
    private const float Delay = 1.5f; // seconds

    public required PanFood Food { get; init; }

    protected override void FirstFrame() =>
        Object.Get<DragCondiment2>()!.OnPour += (_, _) => Tweens.Call(Delay, Settle, this);

    private void Settle()
    {
        foreach (var piece in Scene.First<StirFryDragFoodIndex>()!.foodParent.Children)
            if (piece.Kind() == Food.Kind)
                piece.Add<SauceOnTop>();
    }
}
