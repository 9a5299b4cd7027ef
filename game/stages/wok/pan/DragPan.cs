using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Wok;

/// <summary>A finger in the pan: it leads the stirring tool, and a stroke upwards pushes the pan. On its outside it knocks.</summary>
public sealed class DragPan : BaseDragDirection
{
    // the tool dips in so far
    private const float TossTilt = 0.3f;
    private const float Depth = 0.05f;

    public required SceneObject colliderObj { get; set; }
    public Vector2 startPosi { get; private set; }

    private StirFryController? stove;
    private Refusal refusal = null!; // of other strokes, while Pobbi teaches to push or to toss

    protected override void FirstFrame()
    {
        base.FirstFrame();
        stove = Object.GetAbove<StirFryController>();
        refusal = Refusal.On(Object);
        refusal.Quiver = () => stove.Alive()?.Rattle();
        Take(colliderObj);
    }

    /// <summary>From now on the finger leads this tool.</summary>
    public void Take(SceneObject tool)
    {
        colliderObj.IsOn = false;
        colliderObj = tool;
        tool.IsOn = false;
        tool.Get<StirFryStirrer>()!.parent = Scene.First<StirFryDragFoodIndex>()!.foodParent;
    }

    protected override void Update()
    {
        base.Update();
        if (Pointer.Tilt.Z <= TossTilt)
            return;
        refusal.Succeeded();
        stove.Alive()?.RollContainer();
    }

    /// <summary>The finger in the pan has done something else that is right.</summary>
    public void HasUnderstood() => refusal.Succeeded();

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        startPosi = Pointer.At;
        isDrag = !IsForAnother();
        if (!isDrag)
            return;
        if (stove.Alive() is { tour.IsOn: true } || Scene.First<StirFryShakeTour>() != null)
            refusal.Begin();
        if (Follow())
            colliderObj.WorldAt -= Depth * Vector3.UnitY;
        else
            stove.Alive()?.Knock();
    }

    protected override void OnDraging(Vector3 posi)
    {
        base.OnDraging(posi);
        Follow();
    }

    protected override void DragOver()
    {
        colliderObj.IsOn = false;
        if (Pointer.WasLifted && (IsTap || !FFU.DoRaycastFromMouseAll(dragTarget)))
            foreach (var hint in Scene.All<IndicationUISetController>())
                hint.ShowWhatToCarry(); // the child has shown where to, or pulled the pan there
    }

    private bool IsTap => Vector2.Distance(Pointer.At, startPosi) < 2 * Pointer.DragThreshold;

    protected override void Direction(BaseDragDiretionEnum baseDragDiretionEnum)
    {
        if (baseDragDiretionEnum != BaseDragDiretionEnum.up)
            return;
        refusal.Succeeded();
        stove.Alive()?.MovePan();
    }

    /// <summary>A bottle may hang over the pan: then the finger means that.</summary>
    private bool IsForAnother()
    {
        FFU.DoRaycastFromMouseAll(Object, out var hits);
        foreach (var hit in hits)
            if (
                hit.Object != Object
                && hit.Object.Get<BaseDrag>() is { isCanDrag: true } thing
                && thing is not WokCondiment { isDragOver: true }
            )
                return true;
        return false;
    }

    /// <summary>The tool comes as soon as the finger is in the pan.</summary>
    private bool Follow()
    {
        if (!colliderObj.FollowFinger(over: Object))
            return false;
        colliderObj.IsOn = true;
        return true;
    }
}
