using Kitchen.Foundation.Helpers;

namespace Kitchen.Blocks.Dragging;

/// <summary>A thing that stays where it is let go, if that is over its region.</summary>
public class IngredientDragDropArea : PlaneDragging
{
    private const string Taken = "audio/sfx/CJ04_02";
    private const string Landed = "audio/sfx/CJ04_04";

    public Collider? targetRegion { get; set; }

    public event EventHandler? OnDrop;

    public IngredientDragDropArea() => OnMouseUp += (_, _) => Release();

    protected override void OnStartDrag()
    {
        base.OnStartDrag();
        AudioManager.Play(Taken, AudioPlayMode.Multiple);
    }

    private void Release()
    {
        if (targetRegion == null || !FFU.DoRaycastFromMouseAll(targetRegion))
            return;
        OnDrop?.Invoke(this, EventArgs.Empty);
        Tweens.Stop(Object);
        canDragInternally = true;
        AudioManager.Play(Landed, AudioPlayMode.Multiple);
    }
}
