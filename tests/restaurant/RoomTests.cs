namespace Tests.Restaurant;

public class RoomTests
{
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
