using Kitchen.Foundation;

namespace Kitchen.Blocks.Transition;

/// <summary>What the round window is made of: a picture with a hole, and plain colour all around it.</summary>
public static class Iris
{
    public const int Order = 900; // among the canvases

    private const int Pixels = 1024;
    private const int Beyond = 4000;
    private const int Seam = 2;
    private const float HoleSize = 0.9f;
    private const float GlowTime = 0.4f;

    private static readonly Image hole = DrawHole();

    public static SceneObject Create()
    {
        var iris = new SceneObject("iris");
        iris.Add(new Canvas { Order = Order });

        var plane = iris.Add(new SceneObject("plane") { IsOn = false })
            .Add(new Picture { Image = hole, Colour = Palette.Teal });
        Surround(plane, "left", new(0, 0), new(0, 1), new(1, 0.5f));
        Surround(plane, "right", new(1, 0), new(1, 1), new(0, 0.5f));
        Surround(plane, "above", new(0.5f, 1), new(0.5f, 1), new(0.5f, 0));
        Surround(plane, "below", new(0.5f, 0), new(0.5f, 0), new(0.5f, 1));

        var panel = iris.Add(new SceneObject("panel") { IsOn = false });
        panel.Add(new Picture { Colour = Palette.Teal }).Cover();

        var glow = panel.Add(Sunburst.Create(GlowTime, comes: false, age: 1));
        glow.IsOn = false;

        iris.Add(
            new ControlUV
            {
                plane = plane,
                blackPanel = panel,
                Afterglow = glow,
                HoleSize = HoleSize,
                outTargetVector2 = Vector2.One,
            }
        );
        return iris;
    }

    private static void Surround(Picture plane, string name, Vector2 low, Vector2 high, Vector2 pivot) =>
        plane
            .Object.Add(name)
            .Add(
                new Picture
                {
                    Colour = Palette.Teal,
                    AnchorLow = low,
                    AnchorHigh = high,
                    Pivot = pivot,
                    Size = low == high ? new(2 * Beyond, Beyond) : new(Beyond, 2 * Seam),
                    Place = (pivot - new Vector2(0.5f)) * 2 * Seam,
                }
            );

    private static Image DrawHole()
    {
        var pixels = new byte[Pixels * Pixels * 4];
        for (int y = 0; y < Pixels; y++)
        for (int x = 0; x < Pixels; x++)
        {
            float fromMiddle = new Vector2(x + 0.5f - Pixels / 2f, y + 0.5f - Pixels / 2f).Length();
            byte white = (byte)(255 * Math.Clamp(fromMiddle - HoleSize * Pixels / 2 + 0.5f, 0, 1));
            pixels.AsSpan((y * Pixels + x) * 4, 4).Fill(white); // premultiplied
        }
        return new("iris", Pixels, Pixels, pixels);
    }
}
