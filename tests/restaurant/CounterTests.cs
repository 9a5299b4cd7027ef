using Kelvo.GoogleBannerLimit;

namespace Tests.Restaurant;

public class CounterTests
{
    /// <summary>An advertisement needs to know how large they are.</summary>
    [Fact]
    public void PortionsKeepClearOfTheBanner()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        var limit = Dinner.Portion("chaodan").Get<LimitLateUpdate>()!;
        Assert.Equal(AllDishes.Find(DishesType.chaodan)!.Portion, new(limit.ScreenX, limit.ScreenY));
    }

    /// <summary>What was saved, and what stands there next time. A portion that isn't written down as itself is gone.</summary>
    [Theory]
    [InlineData("0 1 2", 3)]
    [InlineData("0 -1 2", 2)]
    [InlineData("-1 -1 2", 1)]
    [InlineData("- - 2", 1)]
    [InlineData("- - -", 0)]
    [InlineData("2 0 1", 0)]
    public void DishesAreThereNextTime(string saved, int portions)
    {
        using var dinner = new Dinner();
        Saved.Set("2ChaoFan", 0);
        string[] each = saved.Split(' ');
        for (int i = 0; i < each.Length; i++)
            if (each[i] != "-")
                Saved.Set($"2ChaoFan{i}", int.Parse(each[i]));
        dinner.Enter();
        dinner.Play.Wait(0.2f);

        var place = DropFAareaManage.Instance.foodArea[2].area;
        Assert.Equal(portions, place.Children.Sum(plate => plate.Children.Count));
        Assert.Equal(portions > 0, GlobalIns.matchList.Match("ChaoFan"));
        Assert.Equal(portions > 0, Saved.Has("2ChaoFan"));
        if (portions == 0)
            return;

        DropFAareaManage.Instance.PopFoodList(2, "ChaoFan", [0, -1, -1]); // one more is served: written down at once
        Assert.Equal((0, -1, -1), (Saved.Whole("2ChaoFan0"), Saved.Whole("2ChaoFan1"), Saved.Whole("2ChaoFan2")));
    }

    [Fact]
    public void AFullCounterMakesRoomInTurn()
    {
        using var dinner = new Dinner(dishes: ["chaodan", "chaodan", "chaodan"]);
        var counter = DropFAareaManage.Instance;
        Assert.Equal([1, 2, 3, 1], Enumerable.Range(0, 4).Select(_ => counter.GetSpawnPosition(1)));

        counter.LoadFoodData("ChaoFan", 2);
        counter.ShowFoodVeg("ChaoFan", 2);
        Assert.Equal("ChaoFan(Clone)", Assert.Single(counter.foodArea[2].area.Children).Name);
        Assert.Equal(["ChaoFan", "chaodan", "chaodan"], GlobalIns.matchList.plateMesList.Order());
        Assert.False(Saved.Has("2chaodan"));
    }

    /// <summary>Guests ask for whatever stands there, be it sweet, Chinese or foreign, until the last portion is gone.</summary>
    [Fact]
    public void AllPlacesOfAFullCounterAreServed()
    {
        using var dinner = new Dinner();
        string[] dishes = ["quqi", "chaodan", "shaokao", "chunjuan", "shousi"];
        for (int place = 0; place < dishes.Length; place++)
        {
            DropFAareaManage.Instance.LoadFoodData(dishes[place], place);
            DropFAareaManage.Instance.ShowFoodVeg(dishes[place], place);
        }
        // nobody cooks: a new dish would take the place of one that is still to be eaten
        for (int second = 0; GlobalIns.matchList.plateMesList.Count > 0; second++)
        {
            Assert.True(second < 600, $"Nobody asks for {string.Join(", ", GlobalIns.matchList.plateMesList)}.");
            if (Wanted() is var (guest, dish))
                dinner.Serve(guest, dish);
            dinner.Play.Wait(1);
        }

        (Npc, string)? Wanted()
        {
            foreach (var guest in Dinner.Guests)
                if (
                    guest.IsWaiting
                    && Array.Find(dishes, one => guest.MatchFood(one) && GlobalIns.matchList.Match(one)) is { } dish
                )
                    return (guest, dish);
            return null;
        }
    }
}
