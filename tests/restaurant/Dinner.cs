using Kelvo.Product;
using Kelvo.Zanbo;

namespace Tests.Restaurant;

/// <summary>A visit to the restaurant by a child that knows its way, with these dishes on the counter.</summary>
internal sealed class Dinner : IDisposable
{
    public Dinner(
        int seed = 1,
        bool isFirst = false,
        Menu? menu = null,
        string folder = "",
        bool isForDevelopers = false,
        string language = "en",
        params string[] dishes
    )
    {
        Play = new(
            new GameOptions
            {
                Seed = seed,
                Folder = folder,
                IsForDevelopers = isForDevelopers,
                Settings = new Dictionary<string, string> { ["language"] = language },
            }
        );
        if (menu != null)
            Menu.Today = menu;
        if (!isFirst)
            foreach (string lesson in Evening.Lessons)
                Saved.Set(lesson, 1);
        for (int area = 1; area <= dishes.Length; area++)
        {
            Saved.Set($"{area}{dishes[area - 1]}", 0);
            for (int i = 0; i < 3; i++)
                Saved.Set($"{area}{dishes[area - 1]}{i}", i);
        }
        AppInitializer.Initialize(StartUp.Steps());
        Enter();
    }

    public Playthrough Play { get; }
    public static int Coins => Saved.Whole("money");

    public static Npc? Guest(int seat) =>
        NpcRule.Instance!.seatPlace[seat].Children is [var guest, ..] ? guest.Get<Npc>() : null;

    public static IEnumerable<Npc> Guests => Enumerable.Range(0, 3).Select(Guest).OfType<Npc>();

    /// <summary>Who waits for a dish, and for which.</summary>
    public static (Npc Guest, string Dish)? Wish =>
        Guests
            .Where(guest => guest.IsWaiting)
            .SelectMany(guest =>
                Enum.GetNames<DishesType>().Where(guest.MatchFood).Select(dish => ((Npc, string)?)(guest, dish))
            )
            .FirstOrDefault();

    /// <summary>Also from a restaurant that is just about to be left.</summary>
    public void Enter()
    {
        do
        {
            Scenes.Load("餐厅");
            Play.Step(2);
        } while (Scenes.Active.Name != "餐厅");
    }

    public Npc AwaitOrder()
    {
        Play.Until(() => Wish != null, atMost: 30);
        Play.Wait(1); // until the bubble is out
        return Wish!.Value.Guest;
    }

    /// <summary>The next guest wants this, whether it is there or not.</summary>
    public Npc AwaitWish(string dish)
    {
        string[] there = [.. GlobalIns.matchList.plateMesList];
        GlobalIns.matchList.Clear();
        GlobalIns.matchList.AddFoodName(dish);
        var guest = AwaitOrder();
        GlobalIns.matchList.Clear();
        foreach (string other in there)
            GlobalIns.matchList.AddFoodName(other);
        return guest;
    }

    /// <summary>A portion from the counter, dragged onto the guest.</summary>
    public void Serve(Npc guest, string dish) => Play.Drag(Portion(dish), guest.Object);

    /// <summary>The last one of the first plate that has some.</summary>
    public static SceneObject Portion(string dish) =>
        DropFAareaManage
            .Instance.foodArea.Select(place => place.area.Children.FirstOrDefault())
            .First(plate => plate?.Get<FoodList>()?.MatchsWithoutAction(dish) == true)!
            .Children[^1];

    public void Dispose() => Play.Dispose();
}
