namespace Kitchen.Restaurant.Hud;

/// <summary>Small pictures that burst out of a place on the screen whenever their object is switched on.</summary>
public static class Glitter
{
    private const int Pieces = 9;
    private const float Duration = 0.9f;
    private const float Near = 44; // what it bursts from stays in view
    private const float Far = 100;
    private const float Size = 38;

    public static SceneObject Create(string icon, Colour colour, float fall)
    {
        var burst = new SceneObject("burst") { IsOn = false };
        burst.Add(new Element());
        for (int i = 0; i < Pieces; i++)
            burst
                .Add("piece")
                .Add(
                    new Picture
                    {
                        Image = Assets.Image(icon),
                        Colour = colour,
                        Size = new(Size),
                    }
                );
        burst.Add(
            new ClipPlayer
            {
                Clip = new("burst", Duration, (thing, time) => Fly(thing, time / Duration, fall)),
                StartsAlone = true,
            }
        );
        return burst;
    }

    private static void Fly(SceneObject burst, float part, float fall)
    {
        float way = float.Lerp(Near, Far, Ease.OutQuad.At(part));
        for (int i = 0; i < burst.Children.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Pieces + i % 2 * 0.3f);
            var piece = burst.Children[i];
            piece.At = new(way * cos * (1 - i % 3 * 0.2f), way * sin * (1 - i % 3 * 0.2f) - fall * part * part, 0);
            piece.Scale = new(MathF.Sin(MathF.PI * MathF.Sqrt(part)));
        }
    }
}
