namespace Kitchen.Stages.Wok;

/// <summary>
/// Beaten egg in the pan: smooth and shiny, as wide as the fried egg below, which it hides. As that gets firm, it draws back from
/// the rim.
/// </summary>
internal sealed class RunnyEgg : Component
{
    // above the pan
    private const float High = 0.025f; // over all the bumps of fried egg
    private const float Thin = 0.011f; // only its edge is lower

    private const float Clear = 0.45f; // of its size: the last of it is thin

    private static readonly Colour beaten = Colour.Hex(0xFFC224);

    public Renderer? Below { get; init; } // its firmness counts; else it runs as long as it is there

    private Vector3 size;
    private Material look = null!;

    /// <summary>`model`: of the fried egg.</summary>
    public static SceneObject Create(string model, Renderer? below = null)
    {
        var egg = Art.Model(model);
        egg.Name = "runny egg";
        egg.Get<Renderer>()!.SetLook("gloss");
        egg.Get<Renderer>()!.Material.Colour = beaten;
        egg.Add(new RunnyEgg { Below = below });
        egg.Add<LiesInPan>();
        return egg;
    }

    protected override void Created()
    {
        (size, look) = (Object.Scale, Object.Get<Renderer>()!.Material);
        var mesh = Object.Get<Renderer>()!.OwnMesh;
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            ref var point = ref mesh.Vertices[i];
            point.Colour = uint.MaxValue;
            float ground = PanShape.Seen(new Vector2(point.At.X, point.At.Z).Length());
            if (point.At.Y - ground > Thin)
                point.At = point.At with { Y = ground + High };
        }
        mesh.Changed();
    }

    protected override void Update()
    {
        if (Below.Alive() is { } fried)
            Object.Scale = size * (1 - fried.Material.GetNumber(LookValue.Firmness));
        look.Colour = beaten.WithAlpha(Math.Min(Object.Scale.X / size.X / Clear, 1));
    }
}
