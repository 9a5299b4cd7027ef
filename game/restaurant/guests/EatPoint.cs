using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Guests;

/// <summary>What lies before a guest while it eats one dish, and where.</summary>
public sealed record StoreMessage(DishesType name, GameMessage veg);

/// <summary>What can lie before one animal.</summary>
public sealed record Key_Value(int id, StoreMessage[] mes);

/// <summary>When the food comes, is eaten up and cleared away, in seconds.</summary>
public sealed record DifAnimatorTime(float delayTime, float eatTime, float lifeTime);

public sealed record FoodTimeMessage(Key_Value[] message, DifAnimatorTime[] time);

/// <summary>The place before a guest: what it was given lies there until it is eaten.</summary>
public sealed class EatPoint : APeriod
{
    public required int id { get; init; }

    private FoodTimeMessage foodMessage = null!;

    public void WriteToConfigure(FoodTimeMessage table) => foodMessage = table;

    public override void Begin(string[] dish) => ReadMessageLoad(dish);

    public override void Exit()
    {
        while (Object.Children is [.., var last])
            last.DestroyNow();
        Object.IsOn = false;
    }

    protected override void SwitchedOff() => LifeTime = 0;

    private void ReadMessageLoad(string[] dish)
    {
        var meal = foodMessage
            .message.Where(row => row.id == id)
            .SelectMany(row => row.mes)
            .FirstOrDefault(row => row.name.ToString() == dish[0]);
        if (meal == null)
            return;
        var time = foodMessage.time[id];
        LifeTime = time.delayTime + time.lifeTime;
        Run(Serve(meal.veg, time));
    }

    private Routine Serve(GameMessage meal, DifAnimatorTime time)
    {
        if (time.delayTime > 0)
            yield return Wait.Seconds(time.delayTime);
        var plate = Templates.Create(meal.Obj!, Object);
        (plate.At, plate.Angles) = (meal.POS, meal.Rotation);
        yield return Wait.Seconds(time.eatTime);
        plate.Children[0].IsOn = false;
    }
}
