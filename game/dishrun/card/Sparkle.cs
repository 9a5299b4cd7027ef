using Kitchen.Foundation;

namespace Kitchen.DishRun.Card;

/// <summary>Stars that fly out from behind a picture of the interface.</summary>
public static class Sparkle
{
    private const int Stars = 8;
    private const float Seconds = 1.1f;
    private const float Reach = 120;
    private const float Size = 46;

    public static SceneObject Create()
    {
        var sparkle = new SceneObject("sparkle");
        sparkle.Add(new Element { Size = Vector2.Zero });
        for (int i = 0; i < Stars; i++)
            sparkle
                .Add("star")
                .Add(
                    new Picture
                    {
                        Image = Assets.Image(i % 2 == 0 ? "icons/fx/star" : "icons/fx/sparkle"),
                        Colour = i % 2 == 0 ? Colour.White : Palette.LightTeal,
                        Size = new(Size),
                    }
                );
        sparkle.Add(new ClipPlayer { Clip = new("fly", Seconds, Fly), StartsAlone = true });
        return sparkle;
    }

    private static void Fly(SceneObject sparkle, float time)
    {
        float part = time / Seconds,
            way = Ease.OutExpo.At(part) * Reach,
            size = MathF.Sin(MathF.Sqrt(part) * MathF.PI);
        for (int i = 0; i < sparkle.Children.Count; i++)
        {
            var star = sparkle.Children[i];
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Stars);
            star.At = new(cos * way, sin * way, 0);
            star.Scale = new(size);
            star.Angles = new(0, 0, 90 * part);
        }
    }
}
