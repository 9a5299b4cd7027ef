namespace Kitchen.Foundation.Input;

/// <summary>On an area that covers the picture: what only stands about is felt through it, and answers as it does elsewhere.</summary>
internal sealed class ReachesToys : Component, IPressed
{
    private static readonly PerGame<List<Touch>> below = new(() => []);

    /// <summary>What the finger would have met in the room if nothing covered the picture.</summary>
    public static Touch Nearest
    {
        get
        {
            Pointer.Hits(below.Value);
            foreach (var hit in below.Value)
                if (hit.Object.Get<Element>() == null)
                    return hit;
            return default;
        }
    }

    void IPressed.Pressed(Touch touch)
    {
        var nearest = Nearest;
        if (nearest.Object.Alive()?.Get<IBackground>() == null)
            return;
        foreach (var part in nearest.Object.Components)
            (part as IPressed)?.Pressed(nearest);
    }
}
