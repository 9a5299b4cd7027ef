using Kitchen;

namespace Tests.Wok;

public class ViewTests
{
    private static float PanWidth(Playthrough play)
    {
        var middle = play.Named("above").WorldAt;
        return Scenes.Active.Camera.ToScreen(middle - 0.2f * Vector3.UnitX).X - Scenes.Active.Camera.ToScreen(middle + 0.2f * Vector3.UnitX).X;
    }

    /// <summary>It steps back for a toss, for the next dish, and when the child looks on.</summary>
    [Theory]
    [InlineData("stir", true)]
    [InlineData("stir; key Space; wait 0.5", false)]
    [InlineData("stir; wait 5", false)]
    [InlineData("wait 5", false)]
    public void WhoStirsSeesThePanFromNearBy(string play, bool isNear)
    {
        using var game = AtTheWok.Enter();
        float usual = PanWidth(game);
        game.CookUntil(() => !game.Find<StirFryController>().moveDisabled && game.Find<StirFryDragFoodIndex>().timer.isRunning);
        game.Wait(4);
        game.Do(play.Replace("stir", "press above; rub 1.5; release"));
        Assert.Equal(isNear, PanWidth(game) > 1.2f * usual);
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
