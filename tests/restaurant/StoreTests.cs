using Kelvo.Product;

namespace Tests.Restaurant;

public class StoreTests
{
    [Fact]
    public void TheFirstCoinsCount()
    {
        using var play = new Playthrough();
        var store = new PFStore(Menu.Today.Food.foodList);
        Assert.Equal(25, store.ChangeMoney(25));
        Assert.Equal(-15, store.ChangeMoney(-40));
        Assert.Equal(-15, Saved.Whole("money"));
    }

    /// <summary>A saved game that somebody edited, or a damaged one, costs no coins and brings no endless ones.</summary>
    [Theory]
    [InlineData(-5, 0, 0)]
    [InlineData(40, -30, 40)]
    [InlineData(int.MaxValue, 30, int.MaxValue)]
    public void TheTillBelievesNoNonsense(int money, int owed, int coins)
    {
        using var play = new Playthrough();
        Saved.Set("money", money);
        Saved.Set("owed", owed);
        Assert.Equal(coins, new PFStore(Menu.Today.Food.foodList).ChangeMoney(0));
    }

    [Fact]
    public void PortionsAreInStockOnceTheyArePaid()
    {
        using var play = new Playthrough();
        var store = new PFStore(Menu.Today.Food.foodList);
        Assert.False(store.Purchase("ChaoFan") || store.SoldFood("ChaoFan"));
        store.ChangeMoney(30);
        Assert.True(store.Purchase("ChaoFan") && store.SoldFood("ChaoFan"));
        Assert.Equal(2, store.GetLeftSoldTimes("ChaoFan"));
    }

    /// <summary>What guests fancy: known or affordable recipes, nothing that stands there already, only what the book offers.</summary>
    [Theory]
    [InlineData("A023_1", 0, "", "chaodan quqi shousi")]
    [InlineData("A023_1", 70, "chaodan", "ChaoFan shaokao yidalimian quqi TianTianQuan shousi")]
    [InlineData(
        "A000",
        200,
        "chaodan",
        "ChaoFan shaokao doufu dunfentiao chunjuan YaoGuoXiaRen SuanNiBaiRou shousi yidalimian YuMiPian"
    )]
    [InlineData("A000", 0, "chaodan shousi", "chaodan")] // better that than nothing
    public void WhatANewGuestFancies(string channel, int coins, string served, string wishes)
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Seed = 1,
                Settings = new Dictionary<string, string> { ["channel"] = channel },
            }
        );
        Menu.Today = Evening.Twenty;
        SceneObject.Create("globals").Add(new GlobalIns());
        GlobalIns.store.ChangeMoney(coins);
        foreach (string dish in served.Split(' '))
            GlobalIns.matchList.AddFoodName(dish);

        var seen = Enumerable.Range(0, 400).Select(_ => GlobalIns.store.GetFoodName(1)).Distinct();
        Assert.Equal(wishes.Split(' ').Order(), seen.Order());
    }
}
