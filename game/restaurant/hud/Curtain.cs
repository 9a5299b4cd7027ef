namespace Kitchen.Restaurant.Hud;

/// <summary>Dims all that lies behind it.</summary>
public sealed class Curtain : Component
{
    private const float Darkness = 0.42f;
    private const float DrawTime = 0.35f;

    public required Picture Cloth { get; init; }

    public void Draw(bool isDrawn)
    {
        if (isDrawn)
            Object.IsOn = true;
        Tweens.Stop(Cloth);
        Cloth.FadeTo(isDrawn ? Darkness : 0, DrawTime).With(ended: () => Object.IsOn = isDrawn);
    }
}
