namespace Kitchen.Restaurant.Counter;

/// <summary>Whoever takes a dish by its plate has its nearest portion in hand: small fingers don't aim.</summary>
public sealed class PlateRim : Component, IPressed, IDragged, IReleased
{
    private readonly Dictionary<int, DragFood?> taken = []; // by each finger

    void IPressed.Pressed(Touch touch)
    {
        DragFood? food = null;
        float nearest = float.MaxValue;
        foreach (var portion in Object.Children)
        {
            float away = Vector2.DistanceSquared(Camera.ToScreen(portion.WorldAt).AsVector2(), touch.At);
            if (away >= nearest || portion.Get<DragFood>() is not { } nearer)
                continue;
            (food, nearest) = (nearer, away);
        }
        taken[touch.Finger] = food;
        (food as IPressed)?.Pressed(touch);
    }

    void IDragged.Dragged(Touch touch) => (taken.GetValueOrDefault(touch.Finger).Alive() as IDragged)?.Dragged(touch);

    void IReleased.Released(Touch touch) =>
        (taken.GetValueOrDefault(touch.Finger).Alive() as IReleased)?.Released(touch);
}
