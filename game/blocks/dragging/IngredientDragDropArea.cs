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

    private void Release()
    {
        if (targetRegion == null || !(FFU.DoRaycastFromMouseAll(targetRegion) || Object.HangsOver(targetRegion)))
            return;
        OnDrop?.Invoke(this, EventArgs.Empty);
        Tweens.Stop(Object);
        canDragInternally = true;
        Sounds.Fall(isHot: false);
    }
}
