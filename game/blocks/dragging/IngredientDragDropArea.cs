using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Dragging;

/// <summary>A thing that stays where it is let go, if that is over its region.</summary>
public class IngredientDragDropArea : PlaneDragging
{
    public Collider? targetRegion { get; set; }

    public event EventHandler? OnDrop;

    public IngredientDragDropArea() => OnMouseUp += (_, _) => Release();

    protected override void OnStartDrag()
    {
        base.OnStartDrag();
        Sounds.Take();
    }

    /// <summary>It hangs above the finger's plane, so the finger may still be beside what the thing covers already.</summary>
    private bool IsSeenOver(Collider region) =>
        region.Hit(Camera.Ray(Camera.ToScreen(Object.WorldAt).AsVector2()), Camera.Far, out _);

    private void Release()
    {
        if (targetRegion == null || !(FFU.DoRaycastFromMouseAll(targetRegion) || IsSeenOver(targetRegion)))
            return;
        OnDrop?.Invoke(this, EventArgs.Empty);
        Tweens.Stop(Object);
        canDragInternally = true;
        Sounds.Fall(isHot: false);
    }
}
