using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.Wok;

/// <summary>A dish with one large piece, its first child, that stays in the pan where it is put.</summary>
public sealed class StirFryDragFoodKuanfen : FoodFromDish
{
    public Vector3 targetLocalPos { get; init; } // in the pan

    private Action? Complete;

    public override void StartSteps(Action OnComplete)
    {
        base.StartSteps(OnComplete);
        Complete = OnComplete;
    }

    protected override void FallInto(SceneObject pan)
    {
        var food = Object.Children[0];
        food.Get<IStirfryUnmovableIngredient>()!.StartCooking();
        var from = food.WorldAt;
        food.MoveUnder(pan);
        food.At = targetLocalPos;
        food.FlyFrom(from);
        Complete?.Invoke();
    }
}
