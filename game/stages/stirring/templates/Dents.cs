namespace Kitchen.Stages.Stirring;

/// <summary>Soft meat gives way below a finger, and keeps a little of each dent.</summary>
internal sealed class Dents : Component
{
    private const float Seconds = 0.7f;
    private const float Deep = 100; // percent
    private const float Kept = 45;

    /// <summary>Where the model has them, along the meat.</summary>
    private static readonly float[] places = [0.075f, 0, -0.072f];

    public required SceneObject Meat { get; init; }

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
    }

    /// <summary>Also of the oil on it.</summary>
    private void Show(string dent, float percent)
    {
        foreach (var part in Meat.AllBelow<Renderer>())
            part.SetShape(dent, percent);
    }
}
