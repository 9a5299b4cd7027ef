namespace Kelvo.Zanbo;

/// <summary>Lets its element fill the canvas; in a very wide window only the middle of it, so that nothing strays apart.</summary>
[ScriptExecutionOrder(9998)]
public sealed class UIScreenBoundary : Component
{
    private const float Widest = 2; // for a height of 1

    private Vector2 cachedSize;

    protected override void FirstFrame() => Fit();

    protected override void Update() => Fit();

    private void Fit()
    {
        if (Object.GetAbove<Canvas>() is not { } canvas || canvas.Size.IsNear(cachedSize))
            return;
        cachedSize = canvas.Size;
        bool isWide = Window.Size.X / Window.Size.Y > Widest;
        var element = this.GetRectTransform()!;
        element.AnchorLow = new(isWide ? 0.5f : 0, 0);
        element.AnchorHigh = new(isWide ? 0.5f : 1, 1);
        element.Size = new(isWide ? Widest * cachedSize.Y : 0, 0);
    }
}
