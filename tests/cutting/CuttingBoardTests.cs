using Kitchen;

namespace Tests.Cutting;

public class CuttingBoardTests
{
    /// <summary>From the falling tomato to the fanfare.</summary>
    [Fact]
    public void ATomatoBecomesSlicesThatGoIntoTheBowl()
    {
        using var child = new Child(DishesType.chaodan);
        child.CutAll();
        Assert.Equal(5, child.Pieces.Children.Count);
        child.CarryToTheBowl();
        child.Play.Until(() => child.Bowl.Children.Count == 5, 1);
        child.Play.Until(() => child.Completed == 1, 12);
        child.Play.Wait(2);
        Assert.Equal(1, child.Completed);
    }
}
