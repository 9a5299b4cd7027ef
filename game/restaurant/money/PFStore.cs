using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Money;

/// <summary>The till: how many coins the child has, what things cost, and which dish a new guest fancies.</summary>
public sealed class PFStore
{
    public const int INIT_MONEY = 0;

    private const string Balance = "money";
    private const string Tab = "owed";
    private const string Stock = "product-";
    private const string EverybodysDish = nameof(DishesType.chaodan);

    private FoodType[] dataList;

    public PFStore(FoodType[] dataList)
    {
        this.dataList = dataList;
        InitialFoodList();
        foreach (string key in (ReadOnlySpan<string>)[Balance, Tab])
            if (Saved.Whole(key) < 0)
                Saved.Remove(key); // nobody owes the till anything: the file was damaged or edited
        if (Saved.Has(Tab))
            Collect(Saved.Whole(Tab)); // the game was closed while somebody ate
    }

    /// <summary>As of the last <see cref="ChangeMoney"/>: the coin counter calls it when it appears.</summary>
    public int Money { get; private set; }

    public void SetData(FoodType[] dataList) => this.dataList = dataList;

    public void InitialFoodList()
    {
        foreach (var group in dataList)
        foreach (var food in group.foodType)
            if (!HasProduct(food.name))
                Saved.Set(Stock + food.name, 0);
    }

    /// <summary>Answers the new balance; 0 only reads it.</summary>
    public int ChangeMoney(int amount)
    {
        Money = Add(Saved.Whole(Balance, INIT_MONEY), amount);
        Saved.Set(Balance, Money);
        return Money;
    }

    /// <summary>A guest has taken a portion and will pay for it.</summary>
    public void Charge(string dish) => Saved.Set(Tab, Add(Saved.Whole(Tab), GetSoldPrice(dish)));

    /// <summary>It pays.</summary>
    public void Collect(int amount)
    {
        ChangeMoney(amount);
        if (Saved.Whole(Tab) > amount)
            Saved.Set(Tab, Saved.Whole(Tab) - amount);
        else
            Saved.Remove(Tab);
    }

    /// <summary>A full till stays full.</summary>
    private static int Add(int coins, int more) => (int)Math.Clamp((long)coins + more, int.MinValue, int.MaxValue);

    // ---- what things cost

    /// <summary>Of the recipe.</summary>
    public int GetPrice(string dish)
    {
        foreach (var page in Menu.Today.Recipes.pages)
        foreach (var item in page.items)
            if (item.dishName == dish)
                return item.price;
        return 0;
    }

    /// <summary>What a guest pays for a portion.</summary>
    public int GetSoldPrice(string? dish) => Find(dish)?.soldPrice ?? 0;

    public int GetSoldTimes(string dish) => Find(dish)?.soldTimes ?? 0;

    public bool IsAffordable(string dish) => Money >= GetPrice(dish);

    // ---- portions bought beforehand: the game sells none, what is left of a dish is known on the counter

    public bool HasProduct(string dish) => Saved.Has(Stock + dish);

    public int GetLeftSoldTimes(string dish) => Saved.Whole(Stock + dish);

    public bool Purchase(string dish)
    {
        if (!IsAffordable(dish))
            return false;
        Saved.Set(Stock + dish, GetLeftSoldTimes(dish) + GetSoldTimes(dish));
        return true;
    }

    public bool SoldFood(string dish)
    {
        int left = GetLeftSoldTimes(dish);
        if (left < 1)
            return false;
        Log.Info($"{left}");
        Saved.Set(Stock + dish, left - 1);
        return true;
    }

    // ---- what guests fancy

    /// <summary>Any dish that the child can cook or could buy, but for those that stand on the counter.</summary>
    public string GetFoodName(int menuType)
    {
        var wishes = new List<string>();
        foreach (var page in Menu.Today.Recipes.Offered())
        foreach (var (dish, price, _) in page.items)
            if ((RecipeBook.CheckUnlock(dish) || price <= Money) && !GlobalIns.matchList.Match(dish))
                wishes.Add(dish);
        return wishes.Count > 0 ? Chance.Of(wishes) : EverybodysDish;
    }

    private FoodMessage? Find(string? dish)
    {
        foreach (var group in dataList)
        foreach (var food in group.foodType)
            if (food.name == dish)
                return food;
        return null;
    }
}
