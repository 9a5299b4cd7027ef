using Kitchen.Foundation.Input;

namespace Kitchen.Blocks.Condiments;

/// <summary>What a finger carries from a tray to the wok. `pourPos`: where it goes by itself once it is there.</summary>
public abstract class DragCondimentBase : BaseDrag, ICondiment, ICondimentPour
{
    protected const string Standing = "Default"; // its layer, unless it is carried

    public event EventHandler? OnPour;
    public event EventHandler? OnComplete;
    public event EventHandler? OnDragStart;

    public bool CanDrag
    {
        get => isCanDrag;
        set => isCanDrag = value;
    }
    protected Vector3 pourPos { get; private set; }

    public void SetPourPosition(Vector3 pourPosition) => pourPos = pourPosition;

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        OnDragStart?.Invoke(this, EventArgs.Empty);
    }

    protected void Pour() => OnPour?.Invoke(this, EventArgs.Empty);

    protected void OperationComplete() => OnComplete?.Invoke(this, EventArgs.Empty);
}
