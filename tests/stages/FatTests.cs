using Kitchen.Blocks.Food;
using Tests.Cooking;

namespace Tests.Stages;

public class FatTests
{
    /// <summary>What has melted is still in the pan when the steak comes.</summary>
    [Fact]
    public void TheWokBeginsWithTheFat()
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 3);
        play.CookUntil(() => Scenes.Active.First<StirFryController>() != null);
        play.CookUntil(() => play.Find<StirFryFireButton>().IsFireOn);
        play.Wait(2);
        var fat = play.Find<OilColor>();
        Assert.Equal(play.Find<StirFryController>().Object["wok"], fat.Object.Parent);
        Assert.True(fat.rend.IsActive);
        Assert.True(fat.rend.Material.Colour.A > 0.9f);
        Assert.True(
            Vector3.Distance(fat.Object.WorldAt, StoveSpots.Pan) < 0.01f,
            $"{fat.Object.WorldAt} {StoveSpots.Pan}"
        );
    }
}
