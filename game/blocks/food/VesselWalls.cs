namespace Kitchen.Blocks.Food;

/// <summary>What keeps falling food in a pan, jar, bowl or basket: thick slabs, which it can't sink into. Fingers reach through them.</summary>
public static class VesselWalls
{
    private const int Around = 12;

    // slabs that only touch would let food through
    private const float Thick = 0.06f;
    private const float Overlap = 1.2f;
    private const float Beyond = 0.05f;

    /// <summary>
    /// The inside of a round vessel, as radius and height from the edge of its flat bottom up to its rim. Beyond that the
    /// walls go on to `sky`: nobody sees them, and they lead back whatever flies.
    /// </summary>
    public static SceneObject Round(ReadOnlySpan<Vector2> inside, Vector2 sky)
    {
        var walls = New();
        AddBottom(walls, new(2 * inside[0].X), inside[0].Y);
        for (int i = 0; i < Around; i++)
        {
            var side = AddSide(walls, i * 360f / Around);
            for (int part = 1; part < inside.Length; part++)
                AddSlab(side, inside[part - 1], inside[part], Width(inside[part - 1], inside[part]));
            AddSlab(side, inside[^1], sky, Width(inside[^1], sky));
        }
        return walls;

        static float Width(Vector2 low, Vector2 high) =>
            2 * MathF.Tan(MathF.PI / Around) * Math.Max(low.X, high.X) * Overlap;
    }

    /// <summary>A basket: its bottom lies at height 0, its walls are `high`.</summary>
    public static SceneObject Square(Vector2 size, float high)
    {
        var walls = New();
        AddBottom(walls, size, 0);
        for (int i = 0; i < 4; i++)
        {
            var (far, wide) = i % 2 == 0 ? (size.Y, size.X) : (size.X, size.Y);
            AddSlab(AddSide(walls, i * 90), new(far / 2, 0), new(far / 2, high), wide + 2 * Thick);
        }
        return walls;
    }

    private static SceneObject New() => new("walls") { Layer = Layers.Number(Layers.NoRays) };

    private static void AddBottom(SceneObject walls, Vector2 size, float height) =>
        walls.Add(new BoxCollider { Size = new(size.X, Thick, size.Y), Middle = new(0, height - Thick / 2, 0) });

    private static SceneObject AddSide(SceneObject walls, float angle) =>
        walls.Add(new SceneObject("side") { Turn = World.Turn(new(0, angle, 0)), Layer = walls.Layer });

    private static void AddSlab(SceneObject side, Vector2 low, Vector2 high, float wide)
    {
        var way = high - low;
        var outside = new Vector2(way.Y, -way.X) / way.Length();
        var middle = (low + high) / 2 + outside * Thick / 2;
        var slab = side.Add(
            new SceneObject("slab")
            {
                At = new(0, middle.Y, middle.X),
                Turn = World.Facing(new(0, way.Y, way.X)),
                Layer = side.Layer,
            }
        );
        slab.Add(new BoxCollider { Size = new(wide, Thick, way.Length() + Beyond) });
    }
}
