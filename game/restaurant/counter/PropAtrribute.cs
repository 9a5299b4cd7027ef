using Kitchen.Foundation;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Counter;

/// <summary>A portion: of which dish, and which of its portions.</summary>
public sealed class PropAtrribute : Component
{
    public required DishesType type { get; init; }
    public required int ID { get; init; }

    private Vector3 size;
    private Tween? pulse;

    protected override void FirstFrame() => size = Object.Scale;

    /// <summary>It is sold and leaves its plate; an empty plate is cleared away.</summary>
    public void SoldFood()
    {
        string dish = type.ToString();
        GlobalIns.store.SoldFood(dish);
        if (GlobalIns.store.GetLeftSoldTimes(dish) == 0)
            Log.Info("Has Sold Over");

        var plate = Object.GetAbove<FoodList>()!;
        plate.foodList[ID] = AbstractBase.Served;
        DropFAareaManage.Instance.PopFoodList(plate.id, dish, plate.foodList);
        if (plate.foodList.Exists(left => left != AbstractBase.Served))
            return;

        plate.Object.ScaleTo(0, 0.3f, Ease.InBack).With(delay: 0.2f);
        plate.Object.Destroy(after: 0.5f);
        GlobalIns.matchList.RemoveName(dish);
        GNotify.GAME.Send(GNotify.CookRoom._eatUp, dish);
    }

    /// <summary>"Here I am!"</summary>
    public void ShakeFood()
    {
        CalmDown();
        pulse = Tweens
            .Sequence()
            .Then(Object.ScaleTo(size * 0.8f, 0.3f))
            .Then(Object.ScaleTo(size * 1.2f, 0.3f))
            .Then(Object.ScaleTo(size, 0.2f));
    }

    public void CalmDown() => pulse?.Stop();
}
