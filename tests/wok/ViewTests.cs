using Tests.Cooking;

namespace Tests.Wok;

public class ViewTests
{
    /// <summary>How much the child sees of what is in the pan.</summary>
    private static float PanHeight(Playthrough play)
    {
        var middle = play.Named("above").WorldAt;
        return MathF.Abs(
            Scenes.Active.Camera.ToScreen(middle - 0.2f * Vector3.UnitZ).Y
                - Scenes.Active.Camera.ToScreen(middle + 0.2f * Vector3.UnitZ).Y
        );
    }

    /// <summary>The view goes back for a toss, for the next dish, and when the child looks on. The knob is always within reach.</summary>
    [Theory]
    [InlineData("stir", true)]
    [InlineData("stir; key Space; wait 0.5", false)]
    [InlineData("stir; wait 5", false)]
    [InlineData("wait 5", false)]
    public void WhoStirsLooksIntoThePan(string play, bool looksIn)
    {
        using var game = AtTheWok.Enter();
        float usual = PanHeight(game);
        game.CookUntil(() =>
            !game.Find<StirFryController>().moveDisabled && game.Find<StirFryDragFoodIndex>().timer.isRunning
        );
        game.Wait(4);
        game.Do(play.Replace("stir", "press above; rub 1.5; release"));
        Assert.Equal(looksIn, PanHeight(game) > 1.5f * usual);
        Assert.InRange(Scenes.Active.Camera.ToViewport(game.Named("knob").WorldAt).Y, 0.05f, 0.2f);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(800, 800)]
    [InlineData(700, 1000)]
    public void TheDishBesideTheStoveIsSeenWhole(int width, int height)
    {
        using var play = AtTheWok.Enter();
        Window.Size = new(width, height);
        play.CookUntil(() => Scenes.Active.First<StirFryDragFood2>() is { CanDrag: true });
        play.Wait(2);
        var edge = play.Named("tomato_dish").WorldAt - 0.15f * Vector3.UnitX;
        Assert.InRange(Scenes.Active.Camera.ToViewport(edge).X, 0.6f, 1);
    }
}
