namespace Engine;

/// <summary>The other hand: two contacts that lie on the glass, never quite still.</summary>
public sealed class Palm(int finger)
{
    // of the window's shorter side
    private const float Trembles = 0.015f;
    private static readonly Vector2[] contacts = [new(0.01f, 0), new(0.07f, 0.06f)]; // from its place, towards the middle

    private Vector2? place;

    public bool Lies => place != null;

    /// <summary>At a part of the window, from its lower left corner.</summary>
    public void LieDown(Vector2 part)
    {
        place = part;
        for (int i = 0; i < contacts.Length; i++)
            Game.Current.Hand.Press(finger + i, At(i));
    }

    /// <summary>To be called each frame.</summary>
    public void Tremble()
    {
        for (int i = 0; Lies && i < contacts.Length; i++)
            Game.Current.Hand.Move(finger + i, At(i));
    }

    public void Lift()
    {
        for (int i = 0; Lies && i < contacts.Length; i++)
            Game.Current.Hand.Release(finger + i, At(i));
        place = null;
    }

    private Vector2 At(int contact)
    {
        var part = place!.Value;
        var inwards = new Vector2(part.X < 0.5f ? 1 : -1, part.Y < 0.5f ? 1 : -1);
        var (sin, cos) = MathF.SinCos(Time.Real + contact);
        float unit = Math.Min(Window.Size.X, Window.Size.Y);
        return part * Window.Size + unit * (inwards * contacts[contact] + Trembles * new Vector2(sin, cos));
    }
}
