using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>What a finger takes from a dish: over the pan it goes in by itself, let go elsewhere it is back on its dish.</summary>
public abstract class FoodFromDish : DragCondimentBase, IStirFryDragFood, IstirFryInterface
{
    protected virtual bool KeepsBodies => false;

    private readonly Lift lift = new();
    private StirFryDragFoodIndex? foodIndex;
    private Vector3 startPosi;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        isCanDrag = false;
    }

    /// <summary>The dish has come to rest. The food tells by its event when it is in the pan.</summary>
    public virtual void StartSteps(Action OnComplete)
    {
        (isCanDrag, startPosi) = (true, Object.At);
        foodIndex = Scene.First<StirFryDragFoodIndex>()!;
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        if (foodIndex == null)
            Log.Error("请调用init函数");
        if (!KeepsBodies)
            foreach (var piece in Object.Children)
                piece.Get<Body>()?.DestroyNow();
        SetDragObjLayer(Layers.Carried);
        lift.Begin(Object);
    }

    protected override void OnDraging(Vector3 posi)
    {
        Object.WorldAt = posi;
        lift.Raise(posi, foodIndex!.foodParent, Camera, Time.Delta);
        if (FFU.DoRaycastFromMouseAll(foodIndex.foodCollider))
            Over();
    }

    protected override void DragOver()
    {
        if (foodIndex!.IsBelow(Object))
        {
            Over();
            return;
        }
        Object.FlyBack(startPosi);
        SetDragObjLayer(Standing);
        lift.ShowTheWay(Object, foodIndex.foodParent);
    }

    public void Over()
    {
        isDrag = isCanDrag = false; // the dish is empty: a second touch finds nothing
        Empty();
        OperationComplete();
    }

    protected void Empty()
    {
        Pour();
        SetDragObjLayer(Standing);
        FallInto(foodIndex!.foodParent);
        Scene.HearFall();
    }

    protected abstract void FallInto(SceneObject pan);
}
