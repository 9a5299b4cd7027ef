namespace Kitchen.Foundation.Input;

/// <summary>On an area that covers the picture: what only stands about is felt through it, and answers as it does elsewhere.</summary>
internal sealed class ReachesToys : Component, IPressed
{
    private readonly List<Touch> below = [];

    void IPressed.Pressed(Touch touch)
    {
        Pointer.Hits(below);
        var first = below.Find(hit => hit.Object.Get<Element>() == null);
        if (first.Object.Alive()?.Get<IBackground>() == null)
            return;
        foreach (var part in first.Object.Components)
            (part as IPressed)?.Pressed(first);
    }
}
