using Kitchen.Foundation;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Counter;

/// <summary>A portion: of which dish, and which of its portions.</summary>
public sealed class PropAtrribute : Component
{
    // it waves: sizes, and seconds until it has each of them
    private const float Small = 0.8f;
    private const float Large = 1.2f;
    private const float ShrinkTime = 0.3f;
    private const float GrowTime = 0.3f;
    private const float RestTime = 0.2f;

    // its plate, once that is empty; seconds
    private const float PlateStays = 0.2f;
    private const float PlateShrinks = 0.3f;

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

        plate.Object.ScaleTo(0, PlateShrinks, Ease.InBack).With(delay: PlateStays);
        plate.Object.Destroy(after: PlateStays + PlateShrinks);
        GlobalIns.matchList.RemoveName(dish);
        GNotify.CookRoom._eatUp.Send(dish);
    }

    /// <summary>"Here I am!"</summary>
    public void ShakeFood()
    {
        CalmDown();
        pulse = Tweens
            .Sequence()
            .Then(Object.ScaleTo(size * Small, ShrinkTime))
            .Then(Object.ScaleTo(size * Large, GrowTime))
            .Then(Object.ScaleTo(size, RestTime));
    }

    public void CalmDown() => pulse?.Stop();
}
