namespace Kitchen.Foundation.Screen;

/// <summary>A frame that grows with what it holds. The game's frames know their size.</summary>
public sealed class ChildSizeFitter : Component
{
    public required Element child { get; init; }
    public bool fitX { get; init; }
    public bool fitY { get; init; }
    public Vector2 offset { get; init; }
    public Vector2 minSize { get; init; }

    private Area? lastSize;

    protected override void Update()
    {
        if (child.Area == lastSize)
            return;
        lastSize = child.Area;
        var rect = Object.Get<Element>()!;
        var size = Vector2.Max(child.Size + offset, minSize);
        rect.Size = new(fitX ? size.X : rect.Size.X, fitY ? size.Y : rect.Size.Y);
    }
}
