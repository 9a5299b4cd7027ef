namespace Tests.Restaurant;

public class RoomTests
{
    /// <summary>Begun beside it, as one wipes a table.</summary>
    [Fact]
    public void ACoinIsWipedOffTheTable()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        dinner.Serve(dinner.AwaitOrder(), "chaodan");
        dinner.Play.Until(() => Scenes.Active.First<Coins>() != null);
        var coin = Scenes.Active.First<Coins>()!;
        dinner.Play.Wait(1);
        var at = Scenes.Active.Camera.ToScreen(coin.Object.WorldAt).AsVector2();
        dinner.Play.Swipe(at - new Vector2(150, 0), at + new Vector2(150, 0));
        Assert.True(coin.isInvoke);
    }

    /// <summary>A finger squashes it in the moment it swings shut behind a guest: it springs back all the same.</summary>
    [Fact]
    public void ATappedDoorKeepsItsSize()
    {
        using var dinner = new Dinner();
        var door = dinner.Play.Find<RestaurantDoor>().Object;
        var size = door.Scale;
        dinner.Play.Wait(1);
        var open = door.Turn;
        while (door.Turn == open)
        {
            if (door.Scale == size)
                dinner.Play.Tap(door);
            dinner.Play.Step();
        }
        dinner.Play.Wait(1);
        Assert.Equal(size, door.Scale);
    }
}
