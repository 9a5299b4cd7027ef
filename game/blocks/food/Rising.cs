namespace Kitchen.Blocks.Food;

/// <summary>Food that changes with its degree: cookies and melting cheese grow, a sponge takes its colour, blisters rise.</summary>
public sealed class Rising : Component
{
    public Vector3? Raw { get; init; } // its size
    public Vector3 Done { get; init; }
    public Colour? Crust { get; init; } // what tints it in the end
    public string? Shape { get; init; } // of its model, that it takes on
    public string[] Through { get; init; } = []; // shapes of its model that it has one after the other, before its own
    public SceneObject? With { get; init; } // whose degree it has, if not its own

    private Renderer skin = null!,
        cooked = null!;
    private float shown;

    protected override void Created()
    {
        skin = Object.Get<Renderer>()!;
        cooked = With.Alive()?.Get<Renderer>() ?? skin;
        PassThrough(0);
    }

    protected override void Update()
    {
        float degree = cooked.Material.GetNumber(LookValue.Degree);
        if (degree == shown)
            return;
        shown = degree;
        if (Raw is { } raw)
            Object.Scale = Vector3.Lerp(raw, Done, Ease.OutSine.At(degree));
        if (Crust is { } crust)
            skin.Material.Colour = Colour.Blend(Colour.White, crust, degree);
        if (Shape is { } shape)
            skin.SetShape(shape, 100 * degree);
        PassThrough(degree);
    }

    private void PassThrough(float degree)
    {
        for (int i = 0; i < Through.Length; i++)
            skin.SetShape(Through[i], 100 * Math.Max(1 - Math.Abs(degree * Through.Length - i), 0));
    }
}
