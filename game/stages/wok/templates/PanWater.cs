using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>The liquid in the pan. Nobody sees it until something is poured in.</summary>
internal static class PanWater
{
    // empty it hides in the pan's bottom; heights and radii follow its wall
    private const float Lowest = 0.008f;
    private const float Narrowest = 0.108f;
    private const float Highest = 0.1f;
    private const float Widest = 0.222f;

    public static SceneObject Create()
    {
        var place = new SceneObject("water");
        place.Add(new StaysInPan());
        var surface = place.Add(new SceneObject("surface"));
        var seen = surface.Add(new Renderer { Mesh = PanShape.Disc });
        seen.SetMaterial(new("liquid"));
        surface.Add(new SoundSource { Key = "audio/sfx/CJ04_17", Loop = true });
        surface.Add(
            new StirFryWater
            {
                originLocalY = Lowest,
                originScale = new(Narrowest, 1, Narrowest),
                maxLocalY = Highest,
                maxScale = new(Widest, 1, Widest),
                renderer = seen,
                boilParticles = surface.Add(new SceneObject("bubbles")).Add(Bubbles()).Object,
            }
        );
        return place;
    }

    private static Particles Bubbles() =>
        new()
        {
            Picture = Assets.Image("icons/fx/bead"),
            Rate = 22,
            Life = (0.25f, 0.6f),
            Speed = (0, 0.01f),
            Size = (0.1f, 0.24f), // the surface makes them smaller
            Source = new(0.6f, 0, 0.6f),
            SizeOverLife = Curve.Through((0, 0.2f), (0.8f, 1), (1, 1.25f)),
            Follows = true,
        };
}
