using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Stages.Fat;
using Tests.Cooking;

namespace Tests.Stages;

public class FatTests
{
    /// <summary>It melts only while it moves, and what has melted spreads. At last Pobbi cheers.</summary>
    [Fact]
    public void ButterMeltsUnderTheFinger()
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 3);
        play.Until(() => play.Find<TourObj>().targetObj.IsOn, atMost: 5);
        play.Wait(0.5f);
        var fat = play.Find<SteakOil>();
        float Puddle() => fat.fluidOil.Object.WorldScale.X;
        float before = Puddle();
        play.Press("lump").Rub(3).Rest(3).Release();
        Assert.Equal(0.5f, fat.Melted, 0.05f);
        Assert.True(Puddle() > 1.3f * before);

        play.Press("lump").Rub(3.2f).Release();
        Assert.True(fat.StepCompleted);
        Assert.Null(Scenes.Active.First<Celebration>());
        play.Wait(1.5f);
        Assert.NotNull(Scenes.Active.First<Celebration>());
    }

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
