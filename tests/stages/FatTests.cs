using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;
using Kitchen.Stages.Fat;
using Tests.Cooking;

namespace Tests.Stages;

public class FatTests
{
    /// <summary>It melts only while it moves, and what has melted spreads.</summary>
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
    }

    /// <summary>
    /// Wherever in the pan a child begins to turn, it leads the butter: that comes to its finger, and is seen to get smaller until
    /// less than a third is left.
    /// </summary>
    [Theory]
    [InlineData(120, 0)]
    [InlineData(-120, 30)]
    [InlineData(0, -60)]
    public void TheButterComesToTheFinger(float right, float up)
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 3);
        play.Until(() => play.Find<TourObj>().targetObj.IsOn, atMost: 5);
        play.Wait(0.5f);
        var (fat, butter) = (play.Find<SteakOil>(), play.Named("butter").Get<Renderer>()!);
        var middle = Scenes.Active.Camera.ToScreen(StoveSpots.Pan).AsVector2();
        float whole = butter.Object.WorldScale.X;

        var finger = play.Press(middle + new Vector2(right, up));
        for (int i = 0; i < 400 && fat.Melted < 0.72f; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.1f);
            finger.MoveTo(middle + new Vector2(right, up) + 50 * new Vector2(sin, cos - 1), 0.02f);
        }
        Assert.InRange(fat.Melted, 0.72f, 0.75f);
        Assert.Equal(0.3f, butter.Object.WorldScale.X / whole, 0.01f);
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
