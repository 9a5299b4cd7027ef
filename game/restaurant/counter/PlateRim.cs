namespace Kitchen.Restaurant.Counter;

/// <summary>Whoever takes a dish by its plate has its nearest portion in hand: small fingers don't aim.</summary>
public sealed class PlateRim : Component, IPressed, IDragged, IReleased
{
    private DragFood? taken;

    void IPressed.Pressed(Touch touch)
    {
        taken = null;
        float nearest = float.MaxValue;
        foreach (var portion in Object.Children)
        {
            float away = Vector2.DistanceSquared(Camera.ToScreen(portion.WorldAt).AsVector2(), touch.At);
            if (away >= nearest || portion.Get<DragFood>() is not { } food)
                continue;
            (taken, nearest) = (food, away);
        }
        (taken as IPressed)?.Pressed(touch);
    }

    void IDragged.Dragged(Touch touch) => (taken.Alive() as IDragged)?.Dragged(touch);

    void IReleased.Released(Touch touch) => (taken.Alive() as IReleased)?.Released(touch);
}
