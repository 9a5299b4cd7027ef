namespace Kitchen.Foundation.Screen;

/// <summary>Anchors a picture where a thing of the world is seen, in pixels.</summary>
public sealed class FitSceenManager : Component
{
    public required Picture img { get; init; }
    public required SceneObject pos { get; init; }

    protected override void FirstFrame()
    {
        var seen = Camera.ToScreen(pos.WorldAt);
        img.AnchorLow = img.AnchorHigh = new(seen.X, seen.Y);
    }
}

/// <summary>A frame that grows with what it holds.</summary>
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
        var frame = Object.Get<Element>()!;
        var size = Vector2.Max(child.Size + offset, minSize);
        frame.Size = new(fitX ? size.X : frame.Size.X, fitY ? size.Y : frame.Size.Y);
    }
}

/// <summary>Tells developers that something has touched it.</summary>
public sealed class ColliderTest : Component
{
    protected override void Created() => Object.Get<Collider>()!.Entered += _ => Log.Info("碰撞到");
}
