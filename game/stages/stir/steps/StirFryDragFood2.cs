namespace Kitchen;

/// <summary>Cut food on its dish. Its pieces go with the finger and tumble into the pan as soon as that is over it.</summary>
public sealed class StirFryDragFood2 : DragCondimentBase, IStirFryDragFood, IstirFryInterface
{
    private const string Sizzles = "audio/sfx/CJ04_04";
    private const float DropHeight = 0.2f, Shrinks = 0.8f;
    private const float Heap = 0.06f, Layer = 0.015f, GoldenAngle = 2.4f; // pieces within each other would burst apart

    private SceneObject colliderObj = null!;
    private StirFryDragFoodIndex? foodIndex;
    private Vector3 startPosi;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        isCanDrag = false;
    }

    /// <summary>It tells by its event when it is in the pan.</summary>
    public void StartSteps(Action OnComplete)
    {
        (isCanDrag, startPosi) = (true, Object.WorldAt);
        foodIndex = Scene.First<StirFryDragFoodIndex>()!;
        colliderObj = foodIndex.foodCollider;
    }

    protected override void Update()
    {
        base.Update();
        if (!isDrag || !FFU.DoRaycastFromMouseAll(colliderObj)) return;
        isDrag = false;
        Drop();
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        if (foodIndex == null) Log.Error("请调用init函数");
        foreach (var piece in Object.Children) piece.Get<Body>()?.DestroyNow();
        SetDragObjLayer(Carried);
    }

    protected override void OnDraging(Vector3 posi) => Object.WorldAt = posi;

    protected override void DragOver()
    {
        Object.WorldAt = startPosi;
        SetDragObjLayer(Standing);
    }

    private void Drop()
    {
        Pour();
        SetDragObjLayer(Standing);
        bool hops = Scene.First<StirFryFireButton>() is { IsFireOn: true };
        var pan = foodIndex!.foodParent;
        int count = Object.Children.Count;
        for (int i = 0; i < count; i++)
        {
            var piece = Object.Children[0];
            piece.Add<StirFryFoodShake>().stirfryRandomForceSwitch = hops;
            piece.MoveUnder(pan);
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            float reach = Heap * MathF.Sqrt((i + 0.5f) / count);
            piece.WorldAt = pan.WorldAt + new Vector3(reach * cos, DropHeight + Layer * i, reach * sin);
            piece.Scale *= Shrinks;
        }
        AudioManager.Play(Sizzles, AudioPlayMode.Multiple);
        OperationComplete();
    }
}
