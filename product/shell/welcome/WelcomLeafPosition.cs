using Kitchen.Foundation.Screen;

namespace Kelvo.Product;

/// <summary>Leaves that hang into the picture from the same place in every window.</summary>
public sealed class WelcomLeafPosition : Component
{
    public required Vector2 leafScreenPosition { get; init; } // parts of the picture, from the bottom left

    private float depth;

    protected override void FirstFrame()
    {
        depth = Camera.ToViewport(Object.WorldAt).Z;
        Log.Info($"{depth}");
        ScreenAdapt.Instance.ScreenChangeAction += () =>
            Object.WorldAt = Camera.FromViewport(new(leafScreenPosition, depth));
    }
}
