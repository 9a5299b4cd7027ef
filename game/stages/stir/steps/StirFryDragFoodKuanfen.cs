namespace Kitchen;

/// <summary>A dish with one large piece, its first child, that is put into the pan and stays where it is put.</summary>
public sealed class StirFryDragFoodKuanfen : DragCondimentBase, IStirFryDragFood, IstirFryInterface
{
    private const string Sizzles = "audio/sfx/CJ04_04";

    public Vector3 targetLocalPos { get; init; } // in the pan

    private StirFryDragFoodIndex foodIndex = null!;
    private SceneObject colliderObj = null!;
    private Action? Complete;
    private Vector3 startPosi;

    protected override void FirstFrame()
    {
        isCanDrag = false;
        base.FirstFrame();
        foodIndex = Scene.First<StirFryDragFoodIndex>()!;
        colliderObj = foodIndex.foodCollider;
    }

    public void StartSteps(Action OnComplete) => (Complete, isCanDrag, startPosi) = (OnComplete, true, Object.WorldAt);

    protected override void Update()
    {
        base.Update();
        if (!isDrag || !FFU.DoRaycastFromMouseAll(colliderObj)) return;
        isDrag = false;
        Over();
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        foreach (var piece in Object.Children) piece.Get<Body>()?.DestroyNow();
        SetDragObjLayer(Carried);
    }

    protected override void OnDraging(Vector3 posi) => Object.WorldAt = posi;

    protected override void DragOver()
    {
        Object.WorldAt = startPosi;
        SetDragObjLayer(Standing);
    }

    public void Over()
    {
        Pour();
        SetDragObjLayer(Standing);
        var food = Object.Children[0];
        food.Get<IStirfryUnmovableIngredient>()!.StartCooking();
        food.MoveUnder(foodIndex.foodParent);
        food.At = targetLocalPos;
        AudioManager.Play(Sizzles, AudioPlayMode.Multiple);
        Complete?.Invoke();
        OperationComplete();
    }
}
