using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Dishes;

/// <summary>The dishes, as they follow each other in the recipe book.</summary>
public static class AllDishes
{
    public static readonly Dish[] InTheBook =
    [
        TomatoAndEgg.Dish,
        FriedRice.Dish,
        BarbecueSkewers.Dish,
        SpringRolls.Dish,
        CocoaCookies.Dish,
        Doughnuts.Dish,
        MangoMousse.Dish,
        CoconutBalls.Dish,
        Spaghetti.Dish,
        CornChips.Dish,
        SushiRolls.Dish,
        GarlicPorkRolls.Dish,
        PorkAndGlassNoodles.Dish,
        CashewShrimps.Dish,
        Sandwich.Dish,
        OnionSoup.Dish,
        PepperSteak.Dish,
        SpicyTofu.Dish,
        SweetAndSourRibs.Dish,
        RoastDuck.Dish,
    ];

    public static Dish? Find(DishesType name) => Array.Find(InTheBook, dish => dish.Name == name);

    /// <summary>Gives the layers below what they need to know of the dishes, above all each stage what is done there.</summary>
    public static void Register()
    {
        Assets.Add(BannerComponent.Portions, () => InTheBook.ToDictionary(dish => dish.Name, dish => dish.Portion));
        foreach (string stage in InTheBook.SelectMany(dish => dish.Stages).Select(visit => visit.Id).Distinct())
            Assets.Add(StirFryProcedureConfig.Of(stage), () => Procedures(stage));
    }

    private static StirFryProcedureConfig Procedures(string stage) =>
        new()
        {
            dataList =
            [
                .. from dish in InTheBook
                from place in Enumerable.Range(0, dish.Stages.Length)
                let visit = dish.Stages[place]
                where visit.Id == stage && visit.Steps.Length > 0
                select new StirFryProcedureData
                {
                    dishName = dish.Name,
                    stepIndex = place,
                    steps =
                    [
                        .. visit.Steps.Select(one => new StirFryProcedureStep { time = one.Time, prefab = one.Step }),
                    ],
                },
            ],
        };
}
