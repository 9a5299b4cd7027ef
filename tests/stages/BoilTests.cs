using Kitchen.Stages.Boiling;
using Tests.Cooking;

namespace Tests.Stages;

public class BoilTests
{
    /// <summary>Only a moving finger stirs, and only a stroke that is long enough, and goes upwards, pulls the net out.</summary>
    [Fact]
    public void NoodlesAreStirredAndPulledUp()
    {
        using var play = Cook.Enter("yidalimian", stage: 2);
        play.Wait(1);
        var net = play.Find<BoilingNet>();
        play.CookUntil(() => net.stirCollider.Object.IsActive, atMost: 60);
        Assert.Single(net.contentRoot.Children, food => food.Get<DetailedIngredientSpaghetti>() != null);

        var middle = OnScreen(net.Object);
        play.Press(middle).Rest(5).Release();
        Assert.False(net.StirComplete);
        play.Press(middle).Rub(4.2f).Release();
        Assert.True(net.StirComplete);

        play.Until(() => net.stirCollider.Object.IsActive, atMost: 3);
        middle = OnScreen(net.Object);
        foreach (var (way, isEnough) in ((float, bool)[])[(-0.2f, false), (0.08f, false), (0.13f, true)])
        {
            play.Press(middle).MoveTo(middle + new Vector2(0, way * Window.Size.Y), 0.2f).Release();
            play.Step();
            Assert.Equal(isEnough, net.PullUpComplete);
        }
    }

    [Fact]
    public void WhoHasStirredPullsTheNetUpWithTheSameFinger()
    {
        using var play = Cook.Enter("yidalimian", stage: 2);
        play.Wait(1);
        var net = play.Find<BoilingNet>();
        play.CookUntil(() => net.stirCollider.Object.IsActive, atMost: 60);
        var finger = play.Press(OnScreen(net.Object)).Rub(4.2f);
        play.Until(() => net.StirComplete && net.stirCollider.Object.IsActive, atMost: 3);
        finger.Rest(0.2f).MoveTo(OnScreen(net.Object) + new Vector2(0, 0.2f * Window.Size.Y)).Release();
        Assert.True(net.PullUpComplete);
    }

    /// <summary>A dish that nobody can boil, or a step that is none, is logged, and the child goes on.</summary>
    [Fact]
    public void AnUnknownDishDoesntStopTheChild()
    {
        using var play = Cook.Enter("yidalimian", stage: 2);
        var stage = play.Find<BoilingStageController>();
        bool isOver = false;
        var said = new List<string>();
        Log.Written += entry => said.Add(entry.Text);
        stage.StartStage(DishesType.shousi, 0, () => isOver = true);
        Assert.True(isOver);
        Assert.Contains(said, text => text.Contains("\"shousi\""));
    }

    private static Vector2 OnScreen(SceneObject thing) =>
        Scenes.Active.Camera.ToScreen(thing.WorldAt) is var at ? new(at.X, at.Y) : default;
}
