namespace Kelvo.GoogleBannerLimit;

/// <summary>Keeps a piece of the interface below the banner while a finger drags it. What is dragged in the game lies in the world and has a <see cref="LimitLateUpdate"/>.</summary>
public sealed class LimitDrag2D : Component, IDragBegun, IDragged, IDragEnded
{
    private bool _isDrag;

    void IDragBegun.DragBegun(Touch touch) => _isDrag = true;

    void IDragged.Dragged(Touch touch)
    {
        if (_isDrag && LimitAD.Ins is { IsLimiting: true } banner && Object.Get<Element>() is { } element)
            Object.WorldAt = banner.Calculat2DPos(
                Object.WorldAt,
                element,
                element.Canvas is { Kind: not CanvasKind.Screen } canvas ? canvas.View.Alive() ?? Camera : null
            );
    }

    void IDragEnded.DragEnded(Touch touch) => _isDrag = false;
}
