using Kitchen.Foundation;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Orders;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Counter;

/// <summary>A place on the counter and the number that orders call it by, from 1.</summary>
public sealed record AreaFood(SceneObject area, int id);

/// <summary>How much stands on the counter. The number is that of guests it calls for.</summary>
public enum CounterMode
{
    Bare = 1,
    SomeDishes = 2,
    ManyDishes = 3,
}

/// <summary>Knows the five places on the counter: sweet, three Chinese, foreign.</summary>
public sealed class DropFAareaManage : KSingleton<DropFAareaManage>
{
    /// <summary>For an order of what stands there already.</summary>
    public const int NoPlace = -1;

    // the places, from 0
    private const int Sweet = 0;
    private const int FirstChinese = 1;
    private const int ChinesePlaces = 3;
    private const int Foreign = 4;
    private const string EverBefore = "chaofanguild";
    private const float FirstDishWaits = 0.2f; // seconds until the very first dish waves

    private static readonly PerGame<int> chosen = new(() => NoPlace);
    private static readonly PerGame<string?> load = new();

    public required List<AreaFood> foodArea { get; init; }
    public required List<AbstractBase> _script { get; init; }

    /// <summary>For developers: only the Chinese places count, and everybody orders a single dish.</summary>
    public bool isTest1 { get; set; }

    /// <summary>The free place that the last order was made for.</summary>
    public static int emptyId
    {
        get => chosen.Value;
        set => chosen.Value = value;
    }

    /// <summary>What is being cooked.</summary>
    public static string? loadVeg
    {
        get => load.Value;
        set => load.Value = value;
    }

    protected override void OnAwake()
    {
        Object.Add(new KeyConfigureManager { _foodConfigure = Menu.Today.Food, _plateConfigure = Menu.Today.Plates });
        this.Hear(GNotify.GameInfo.Gam_Index_Menu, SearchEmptyArea);
    }

    public void SetLoadNewVeg(string dish) => loadVeg = dish;

    // ---- where a dish goes

    public int GetSpawnPosition(int menuType) =>
        menuType switch
        {
            FoodConfigure.Sweet => Sweet,
            FoodConfigure.Chinese => SearchChinaFood(),
            FoodConfigure.Foreign => Foreign,
            _ => FirstChinese,
        };

    /// <summary>Whether a dish of this kind finds a free place.</summary>
    public bool HasRoom(int menuType) =>
        menuType switch
        {
            FoodConfigure.Sweet => IsFree(Sweet),
            FoodConfigure.Foreign => IsFree(Foreign),
            _ => FindFreeChinese() != null,
        };

    /// <summary>The first free one; if all are taken, one after the other has to make room.</summary>
    public int SearchChinaFood()
    {
        if (FindFreeChinese() is { } free)
            return free;
        Log.Info("There is Replace In SearChinaFood");
        return FirstChinese + StaticManager.chinaId++ % ChinesePlaces;
    }

    private int? FindFreeChinese()
    {
        for (int i = 0; i < ChinesePlaces; i++)
            if (IsFree(FirstChinese + i))
                return FirstChinese + i;
        return null;
    }

    public void LoadFoodData(string dish, int area)
    {
        if (dish == "")
            return;
        if (!Saved.Has(EverBefore))
        {
            Saved.Set(EverBefore, "HasFinishGuild");
            After(FirstDishWaits, () => GNotify.GameInfo.GUILD.Send(nameof(DishesType.chaodan)));
        }
        _script[area].Insert(dish);
    }

    public void ShowFoodVeg(string dish, int area) => _script[area].SpawnRecipeVeg(dish);

    public void PopFoodList(int area, string dish, List<int> portions) => _script[area].PopList(dish, portions);

    /// <summary>One that can be served.</summary>
    public SceneObject? FindPortion(string dish)
    {
        foreach (var place in foodArea)
            if (place.area.Children is [var plate, ..] && plate.Get<FoodList>()?.MatchsWithoutAction(dish) == true)
                return plate.Children[^1];
        return null;
    }

    // ---- how busy the counter is

    public bool IsEmpty() => CountFree() == foodArea.Count;

    public void SetNpcRule(out CounterMode mode) =>
        mode = (foodArea.Count - CountFree()) switch
        {
            0 => CounterMode.Bare,
            1 or 2 => CounterMode.SomeDishes,
            _ => CounterMode.ManyDishes,
        };

    /// <summary>Tells the next order how many dishes it may have, and for which free place.</summary>
    public void SearchEmptyArea()
    {
        if (isTest1)
            SearchEmptyArea2();
        else
            SearchEmptyArea1();
    }

    private void SearchEmptyArea1()
    {
        var free = foodArea.FindAll(IsFree);
        var kind = free.Count switch
        {
            0 => ChooseType.MentionDoubleExit,
            1 or 2 => ChooseType.MentionDouble,
            _ => ChooseType.MentionOne,
        };
        Tell(kind, free.Count == 0 ? NoPlace : Chance.Of(free).id);
    }

    private void SearchEmptyArea2()
    {
        var free = foodArea.GetRange(FirstChinese, ChinesePlaces).FindAll(IsFree);
        if (free.Count == 0)
            Tell(ChooseType.MentionDoubleExit, NoPlace);
        else
            Tell(ChooseType.MentionOne, Chance.Of(free).id);
    }

    private static void Tell(ChooseType kind, int place)
    {
        emptyId = place;
        GNotify.GameInfo.Gam_Empty_Plate.Send(((int)kind, place));
    }

    private bool IsFree(int area) => IsFree(foodArea[area]);

    private static bool IsFree(AreaFood place) => place.area.Children.Count == 0;

    private int CountFree()
    {
        int free = 0;
        for (int i = 0; i < foodArea.Count; i++)
            if (IsFree(i))
                free++;
        return free;
    }
}
