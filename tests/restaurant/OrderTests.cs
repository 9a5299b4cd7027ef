namespace Tests.Restaurant;

public class OrderTests
{
    /// <summary>How many dishes a guest orders, and whether the recipe book shakes.</summary>
    [Theory]
    [InlineData("", 5, 1, true)] // bare counter: something new
    [InlineData("chaodan", 4, 1, false)] // what is ready comes first
    [InlineData("chaodan ChaoFan", 2, 2, false)]
    [InlineData("chaodan ChaoFan", 0, 2, false)]
    [InlineData("", 2, 1, true)] // the last portion has just gone, its plate still stands there
    public void OrdersFollowTheCounter(string served, int freePlaces, int dishes, bool isNew)
    {
        using var dinner = new Dinner();
        GlobalIns.matchList.Clear();
        foreach (string dish in served.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            GlobalIns.matchList.AddFoodName(dish);
        var places = DropFAareaManage.Instance.foodArea;
        for (int i = freePlaces; i < places.Count; i++)
            SceneObject.Create("plate", places[i].area);
        bool shakes = false;
        GNotify.GAME.Watch(GNotify.GameInfo.Gam_NewVec_Mention, () => shakes = true);

        DropFAareaManage.Instance.SearchEmptyArea();
        var order = MenuDemand.Instance.ShowDemand();

        Assert.Equal(dishes, order.Count(dish => dish != null));
        Assert.Equal(isNew, shakes);
        if (dishes == 2)
            Assert.NotEqual(order[0], order[1]);
    }
}
