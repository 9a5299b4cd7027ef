using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>
/// A bottle, bowl or spoon for the wok. The finger carries it until it is over the food, the rest goes by itself; at last it
/// rises out of the picture.
/// </summary>
public abstract class WokCondiment : DragCondimentBase
{
    protected const float RiseTime = 1;
    private const float RiseHeight = 1;

    /// <summary>It has reached the wok: fingers no longer take it.</summary>
    public bool isDragOver { get; private set; }

    protected StirFryDragFoodIndex foodIndex { get; private set; } = null!;
    protected Vector3 startPosi { get; private set; } // on its tray, which may still come
    protected Quaternion startQua { get; private set; }

    private readonly Lift lift = new();

    protected override void FirstFrame()
    {
        base.FirstFrame();
        foodIndex = Scene.First<StirFryDragFoodIndex>()!;
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        if (isDragOver)
        {
            isDrag = false;
            return;
        }
        SetDragObjLayer(Layers.Carried);
        startPosi = Object.At;
        lift.Begin(Object);
    }

    protected override void OnDraging(Vector3 posi)
    {
        Object.WorldAt = posi;
        lift.Raise(posi, foodIndex.foodParent, Camera, Time.Delta);
        if (FFU.DoRaycastFromMouseAll(foodIndex.foodCollider))
            Reach();
    }

    private void Reach()
    {
        (isDrag, isDragOver) = (false, true);
        Object.FlyFrom(Object.WorldAt);
        Run(Over());
    }

    protected override void DragOver()
    {
        if (foodIndex.IsBelow(Object))
            Reach();
        else
        {
            PutBack();
            lift.ShowTheWay(Object, foodIndex.foodParent);
        }
    }

    protected virtual void PutBack()
    {
        SetDragObjLayer(Standing);
        GoHome();
    }

    protected void GoHome() => Object.FlyBack(startPosi);

    protected abstract Routine Over();

    /// <summary>It begins to pour as it stands now.</summary>
    protected void BeginPouring()
    {
        Pour();
        startQua = Object.WorldTurn;
    }

    protected Wait Tilt(float angle, float seconds) =>
        Object.TurnWorldTo(World.Turn(new(0, 0, angle)) * Object.Turn, seconds);

    protected Routine Rise()
    {
        yield return Object.MoveTo(Object.WorldAt + RiseHeight * Vector3.UnitY, RiseTime);
        OperationComplete();
    }
}
