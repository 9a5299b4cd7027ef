using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>What a finger takes from a dish: over the pan it goes in by itself, let go elsewhere it is back on its dish.</summary>
public abstract class FoodFromDish : DragCondimentBase, IStirFryDragFood, IstirFryInterface
{
    private const string Sizzles = "audio/sfx/CJ04_04";
    private const float Lift = 0.2f; // above the pan's bottom
    private const float LiftTime = 0.3f;

    protected virtual bool KeepsBodies => false;

    private StirFryDragFoodIndex? foodIndex;
    private Vector3 startPosi;
    private Tween? wayHome;
    private float lifted; // 0 to 1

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

    protected override void Update()
    {
        base.Update();
        if (!isDrag || foodIndex == null || !FFU.DoRaycastFromMouseAll(foodIndex.foodCollider))
            return;
        isDrag = false;
        Over();
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        wayHome?.Stop(); // it may be caught on its way back
        lifted = 0;
        if (foodIndex == null)
            Log.Error("请调用init函数");
        if (!KeepsBodies)
            foreach (var piece in Object.Children)
                piece.Get<Body>()?.DestroyNow();
        SetDragObjLayer(Layers.Carried);
    }

    /// <summary>It is lifted over the pan's rim, in whose shadow it would turn dark.</summary>
    protected override void OnDraging(Vector3 posi)
    {
        lifted = Math.Min(lifted + Time.Delta / LiftTime, 1);
        var eye = Camera.Object.WorldAt;
        float height = float.Lerp(posi.Y, foodIndex!.foodParent.WorldAt.Y + Lift, lifted);
        Object.WorldAt = Vector3.Lerp(posi, eye, (height - posi.Y) / (eye.Y - posi.Y));
    }

    protected override void DragOver()
    {
        wayHome = Object.FlyBack(startPosi);
        SetDragObjLayer(Standing);
    }

    public void Over()
    {
        isCanDrag = false; // the dish is empty: a second touch finds nothing
        Empty();
        OperationComplete();
    }

    protected void Empty()
    {
        Pour();
        SetDragObjLayer(Standing);
        FallInto(foodIndex!.foodParent);
        AudioManager.Play(Sizzles, AudioPlayMode.Multiple);
    }

    protected abstract void FallInto(SceneObject pan);
}
