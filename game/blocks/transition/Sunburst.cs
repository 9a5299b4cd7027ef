using Kitchen.Foundation;

namespace Kitchen.Blocks.Transition;

/// <summary>Light that turns slowly on teal: behind what hops while a place loads, and for a moment longer.</summary>
public static class Sunburst
{
    // units; degrees a second
    private const float GlowSize = 900;
    private const float RaysSize = 1500;
    private const float Speed = 12;
    private const float Dawn = 0.12f; // seconds until the afterglow is as bright as it gets

    private static readonly PerGame<float> light = new(); // as it was seen last: one burst goes on where the other ended

    /// <summary>It comes or goes in so many `seconds`. `age`: how long it has turned already.</summary>
    public static SceneObject Create(float seconds, bool comes, float age = 0)
    {
        var burst = new SceneObject("sunburst");
        burst.Add(new Element());
        var group = burst.Add(new Group { Alpha = 0 });
        burst.Add(
            new ClipPlayer
            {
                Clip = new(
                    "fade",
                    seconds,
                    (_, time) =>
                        group.Alpha = light.Value =
                            comes ? Math.Max(light.Value, time / seconds)
                            : time < Dawn ? Math.Max(light.Value, time / Dawn)
                            : Math.Min(light.Value, (seconds - time) / (seconds - Dawn))
                ),
                StartsAlone = true,
            }
        );

        burst
            .Add("glow")
            .Add(
                new Picture
                {
                    Image = Assets.Image("icons/fx/glow"),
                    Colour = Palette.LightTeal,
                    Size = new(GlowSize),
                }
            );
        var rays = burst.Add("rays");
        rays.Add(
            new Picture
            {
                Image = Assets.Image("icons/fx/rays"),
                Colour = Palette.LightTeal.WithAlpha(0.5f),
                Size = new(RaysSize),
            }
        );
        rays.Add(
            new ClipPlayer
            {
                Clip = new(
                    "turn",
                    360 / Speed,
                    (thing, time) => thing.Turn = World.Turn(new(0, 0, Speed * (age + time)))
                )
                {
                    Loops = true,
                },
                StartsAlone = true,
            }
        );
        return burst;
    }
}
