namespace Kitchen.Stages.Wok;

/// <summary>Soy sauce on loose rice: brown around the place where it has fallen, until stirring has taken it to all the grains.</summary>
internal sealed class SoyStain
{
    private const float Wide = 0.125f; // so far it gets by itself
    private const float Soft = 0.03f;
    private const float Ragged = 0.035f; // from grain to grain
    private const float Light = 0.15f; // what the lightest and the darkest grains have taken up at last
    private const float Dark = 0.55f;

    private static readonly Vector3 soy = new(0.58f, 0.28f, 0.07f); // is left of the colour of a grain that is soaked

    private readonly record struct Grain(int Point, uint Colour, float Away, float Thirst);

    private readonly Mesh mesh;
    private readonly List<Grain> grains = [];

    /// <summary>`slots`: of the rice itself, not of egg and vegetables. It comes while a child plays, so this has to be quick.</summary>
    public SoyStain(Mesh mesh, IEnumerable<int> slots)
    {
        this.mesh = mesh;
        var middle = mesh.Bounds.Middle;
        var isKnown = new bool[mesh.Vertices.Length];
        foreach (int slot in slots)
        foreach (int point in mesh.Corners[slot])
        {
            if (isKnown[point])
                continue;
            isKnown[point] = true;
            var (at, colour) = (mesh.Vertices[point].At - middle, mesh.Vertices[point].Colour);
            float thirst = 0.5f + 0.5f * MathF.Sin(at.X * 130) * MathF.Sin(at.Z * 150 + 1);
            grains.Add(new(point, colour, new Vector2(at.X, at.Z).Length(), thirst));
        }
    }

    /// <summary>Both from 0 to 1: how far it has spread by itself, and how well it is mixed.</summary>
    public void Show(float spread, float mixed)
    {
        foreach (var (point, colour, away, thirst) in grains)
        {
            float near = Math.Clamp((spread * (Wide + Ragged * thirst) - away) / Soft, 0, 1),
                part = float.Lerp(near, float.Lerp(Light, Dark, thirst), mixed);
            mesh.Vertices[point].Colour = Tint(
                colour,
                new(MathF.Pow(soy.X, part), MathF.Pow(soy.Y, part), MathF.Pow(soy.Z, part))
            );
        }
        mesh.Changed();
    }

    /// <summary>Its fourth byte is the light that reaches it.</summary>
    private static uint Tint(uint colour, Vector3 by) =>
        (colour & 0xFF000000)
        | (uint)((colour & 0xFF) * by.X)
        | (uint)((colour >> 8 & 0xFF) * by.Y) << 8
        | (uint)((colour >> 16 & 0xFF) * by.Z) << 16;
}
