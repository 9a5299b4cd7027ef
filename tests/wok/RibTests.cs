using static Tests.Wok.AtTheWok;

namespace Tests.Wok;

public class RibTests
{
    private static IReadOnlyList<SceneObject> Food => StirFryController.instance!.FoodParent.Children;

    private static Playthrough Frying()
    {
        var play = Lit();
        play.PutIn(() => DishSteps.Pieces("plate_sun", "", PanFoods.Ribs));
        return play;
    }

    /// <summary>Nobody has to stir them: they get their glaze as long as other food takes to brown, and draw together.</summary>
    [Fact]
    public void RibsCookByThemselves()
    {
        using var play = Frying();
        float Done() => Food.Average(rib => rib.Get<Renderer>()!.Material.GetNumber(LookValue.Browned));
        Assert.All(Food, rib => Assert.Equal(0.8f * PanFoods.Ribs.Size, rib.Scale.X, 0.01f));
        play.Wait(4.5f);
        Assert.InRange(Done(), 0.4f, 0.6f);
        play.Wait(5.6f);
        Assert.Equal(1, Done());
    }

    /// <summary>They slide as far as other food, then back into their row.</summary>
    [Fact]
    public void RibsSlideWhenThePanIsPushed()
    {
        using var play = Frying();
        play.Wait(1);
        float before = Food.Average(rib => rib.At.Z),
            farthest = 0;
        StirFryController.instance!.moveDisabled = false;
        StirFryController.instance.MovePan();
        for (int i = 0; i < 40; i++)
        {
            play.Step();
            farthest = Math.Max(farthest, MathF.Abs(Food.Average(rib => rib.At.Z) - before));
        }
        Assert.InRange(farthest, 0.03f, 0.12f);
        play.Wait(1.5f);
        Assert.Equal(before, Food.Average(rib => rib.At.Z), 0.02f);
    }

    /// <summary>However they are stirred and tossed, all six are soon seen again.</summary>
    [Fact]
    public void RibsComeToLieSideBySide()
    {
        using var play = Lit();
        play.PutIn(() => DishSteps.Pieces("plate_sun", "", PanFoods.Ribs));
        float wide = Food[0].Get<Renderer>()!.Mesh.Bounds.Size.X * Food[0].Scale.X;
        StirFryController.instance!.moveDisabled = false;
        for (int i = 0; i < 6; i++)
        {
            if (i % 2 == 0)
                play.Stir(2);
            else
                StirFryController.instance!.RollContainer();
            play.Wait(1.5f);
            var row = Food.OrderBy(rib => rib.At.X).ToArray();
            Assert.All(row, rib => Assert.InRange(rib.At.Y, 0, 0.13f)); // none lies on others
            Assert.All(row.Zip(row.Skip(1)), two => Assert.True(two.Second.At.X - two.First.At.X > 0.7f * wide));
        }
    }
}
