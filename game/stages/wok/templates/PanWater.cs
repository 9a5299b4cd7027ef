using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>The liquid in the pan. Nobody sees it until something is poured in.</summary>
internal static class PanWater
{
    // empty it hides in the pan's bottom; heights and radii follow its wall
    private static readonly Level empty = new(0.008f, 0.108f),
        full = new(0.1f, 0.222f);

    public static SceneObject Create()
    {
        var place = new SceneObject("water");
        place.Add(new StaysInPan());
        Surface(place.Add("surface"), empty, full, Bubbles(22));
        return place;
    }

    /// <summary>For any vessel: liquid that rises from one level to the other, and bubbles.</summary>
    public static StirFryWater Surface(SceneObject surface, Level lowest, Level highest, Particles bubbles)
    {
        var seen = surface.Add(new Renderer { Mesh = PanShape.Disc });
        seen.SetMaterial(new("liquid"));
        surface.Add(new SoundSource { Key = Sfx.Boiling, Loop = true });
        surface.Add(Waves(surface));
        return surface.Add(
            new StirFryWater
            {
                originLocalY = lowest.Height,
                originScale = lowest.Size,
                maxLocalY = highest.Height,
                maxScale = highest.Size,
                renderer = seen,
                boilParticles = surface.Add("bubbles").Add(bubbles).Object,
            }
        );
    }

    /// <summary>While it boils it sways: its edge climbs up the wall, now here, now there.</summary>
    private static ClipPlayer Waves(SceneObject surface)
    {
        const float Seconds = 1.6f;
        const float Lean = 1.6f; // degrees
        var waves = ClipPlayer.Round(
            Seconds,
            part =>
            {
                var (sin, cos) = MathF.SinCos(part * MathF.Tau);
                surface.Turn = World.Turn(new(Lean * sin, 0, Lean * cos));
            }
        );
        waves.IsOn = false;
        return waves;
    }

    /// <summary>`rate`: so many in a second.</summary>
    public static Particles Bubbles(float rate) =>
        new()
        {
            Picture = Assets.Image("icons/fx/bead"),
            Rate = rate,
            Life = (0.25f, 0.65f),
            Speed = (0, 0.01f),
            Size = (0.1f, 0.22f), // the surface makes them smaller
            Source = new(0.6f, 0, 0.6f),
            SizeOverLife = Curve.Through((0, 0.2f), (0.8f, 1), (1, 1.25f)),
            Follows = true,
        };

    /// <summary>How high a liquid stands, and how wide it is there.</summary>
    internal readonly record struct Level(float Height, float Radius)
    {
        public Vector3 Size => new(Radius, 1, Radius);
    }
}
