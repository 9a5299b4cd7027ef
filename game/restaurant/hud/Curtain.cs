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

/// <summary>Dims the room while a finished dish is shown.</summary>
public sealed class GCanvasControl : Component
{
    public required Curtain mask { get; init; }

    public void ShowMask() => mask.Draw(true);

    public void HideMask() => mask.Draw(false);
}
