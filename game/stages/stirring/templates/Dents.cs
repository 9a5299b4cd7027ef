using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Stirring;

/// <summary>Soft meat gives way below a finger, and keeps a little of each dent.</summary>
internal sealed class Dents : Component
{
    private const float Seconds = 0.7f;
    private const float Deep = 100; // percent
    private const float Kept = 45;

    // the shade in the hollow
    private const float Wide = 0.08f;
    private const float High = 0.034f; // just above the meat
    private const float Fades = 1.4f; // seconds
    private static readonly Vector2 reach = new(0.07f, 0.025f); // from the middle; who presses beside the meat means it
    private static readonly Colour shade = Colour.Hex(0x9A1E1E);

    /// <summary>Where the model has them, along the meat.</summary>
    private static readonly float[] places = [0.075f, 0, -0.072f];

    public required SceneObject Meat { get; init; }

    private Renderer hollow = null!;
    private Tween? fading;

    protected override void Created()
    {
        hollow = FlatPicture.Create("icons/fx/glow");
        Meat.Add(new SceneObject("hollow") { Scale = new(Wide) }).Add(hollow);
        Fade(0);
    }

    private void Fade(float part)
    {
        hollow.Object.IsOn = part > 0;
        hollow.Material.Colour = shade with { A = part };
    }

    public void Press(Vector2 finger)
    {
        if (Camera.Ray(finger).Meet(new(Vector3.UnitY, -Meat.WorldAt.Y)) is not { } point)
            return;
        float along = Meat.ToLocal(point).X;
        int nearest = 0;
        for (int i = 1; i < places.Length; i++)
            if (MathF.Abs(along - places[i]) < MathF.Abs(along - places[nearest]))
                nearest = i;
        Tweens.Value(Deep, Kept, Seconds, now => Show($"dent_{nearest}", now), Ease.OutBack, owner: this);
        Shade(finger);
    }

    /// <summary>From above one doesn't see how deep it is.</summary>
    private void Shade(Vector2 finger)
    {
        var lies = BeefActs.Rest; // it may be in the air
        float height = Object.ToWorld(lies.At).Y + High;
        if (Camera.Ray(finger).Meet(new(Vector3.UnitY, -height)) is not { } point)
            return;
        var at = (Object.ToLocal(point) - lies.At) / lies.Scale;
        hollow.Object.At = new(Math.Clamp(at.X, -reach.X, reach.X), High, Math.Clamp(at.Z, -reach.Y, reach.Y));
        fading?.Stop();
        fading = Tweens.Value(1, 0, Fades, Fade, Ease.InQuad, owner: this);
    }

    /// <summary>Also of the oil on it.</summary>
    private void Show(string dent, float percent)
    {
        foreach (var part in Meat.AllBelow<Renderer>())
            part.SetShape(dent, percent);
    }
}
