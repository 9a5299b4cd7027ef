namespace Tests.Cutting;

public class CuttingBoardTests
{
    /// <summary>To the fanfare, once, and nothing is lost on the way.</summary>
    [Theory]
    [InlineData(DishesType.chaodan, 1, 5)]
    [InlineData(DishesType.ChaoFan, 3, 23)]
    [InlineData(DishesType.YaoGuoXiaRen, 2, 60)]
    public void WhatADishNeedsIsCutAndStandsThereInFullBowls(DishesType dish, int bowls, int leastPieces)
    {
        using var child = new Child(dish);
        for (int i = 0; child.DoNext(); i++)
            Assert.True(i < 300, "It never ends.");

        Assert.Equal(bowls, child.FullBowls.Count);
        Assert.True(child.FullBowls.Sum(bowl => bowl["IngredientParent"].Children.Count) >= leastPieces);
        foreach (var bowl in child.FullBowls)
        {
            var around = bowl["IngredientParent"].Get<Renderer>()!.Bounds;
            Assert.All(
                bowl["IngredientParent"].Children,
                piece =>
                {
                    var middle = piece.Get<Renderer>()!.Bounds.Middle;
                    Assert.True(
                        middle.Y > around.Low.Y && around.Contains(middle with { Y = around.Middle.Y }),
                        $"{piece} lies at {middle}, the bowl is {around}"
                    );
                }
            );
        }
        child.Play.Wait(2);
        Assert.Equal(1, child.Completed);
    }

    /// <summary>Leaves and stalk go with the first cut: nobody wants them on a slice.</summary>
    [Theory]
    [InlineData(DishesType.chaodan)]
    [InlineData(DishesType.ChaoFan)]
    public void TheFirstCutTakesAllThatIsGreen(DishesType dish)
    {
        using var child = new Child(dish);
        child.WaitForLine();
        child.Cut();
        child.Play.Wait(1.2f); // until it has flown off
        var food = Assert.Single(Scenes.Active.All<Juice>()).Object.Get<Renderer>()!.Mesh;
        Assert.Empty(food.Corners[^2]); // the last ones are cut faces
    }
}
