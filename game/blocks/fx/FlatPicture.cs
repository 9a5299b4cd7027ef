namespace Kitchen.Blocks.Fx;

/// <summary>A picture that lies on something: juice on a board, the glow of a fire.</summary>
public static class FlatPicture
{
    /// <summary>One unit wide and deep. `turned`: the picture on it, in radians. `look`: "picture", or "bright" for light.</summary>
    public static Renderer Create(string image, float turned = 0, string look = "picture")
    {
        var (sin, cos) = MathF.SinCos(turned);
        var sheet = new Mesh(
            [Corner(-0.5f, -0.5f), Corner(-0.5f, 0.5f), Corner(0.5f, 0.5f), Corner(0.5f, -0.5f)],
            [0, 2, 1, 0, 3, 2]
        );
        var seen = new Renderer { Mesh = sheet };
        seen.SetMaterial(new(look) { Image = Assets.Image(image) });
        return seen;

        Vertex Corner(float x, float z) =>
            new(new(x * cos - z * sin, 0, x * sin + z * cos), Vector3.UnitY, new(x + 0.5f, z + 0.5f), uint.MaxValue);
    }
}
