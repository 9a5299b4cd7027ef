namespace Kitchen.Stages.Bake;

/// <summary>Food that changes as it is baked: cookies and melting cheese grow, a sponge takes its colour.</summary>
public sealed class Rising : Component
{
    public Vector3? Raw { get; init; } // its size
    public Vector3 Done { get; init; }
    public Colour? Crust { get; init; } // what tints it in the end

    private Material look = null!;
    private float shown;

    protected override void Created() => look = Object.Get<Renderer>()!.Material;

    protected override void Update()
    {
        float degree = look.GetNumber(LookValue.Degree);
        if (degree == shown)
            return;
        shown = degree;
        if (Raw is { } raw)
            Object.Scale = Vector3.Lerp(raw, Done, Ease.OutSine.At(degree));
        if (Crust is { } crust)
            look.Colour = Colour.Blend(Colour.White, crust, degree);
    }
}
