using Kitchen.Stages.Sushi;
using Tests.Cooking;

namespace Tests.Stages;

public class SushiTests
{
    /// <summary>Let go beside the mat, food is back on its dish and can be taken again; in any order.</summary>
    [Fact]
    public void FoodThatMissesTheMatGoesBack()
    {
        using var play = Cook.Enter("shousi", stage: 4);
        play.CookUntil(() => Scenes.Active.Named("XianLiao(Clone)") != null);
        play.Wait(1);
        var camera = play.Find<Camera>();
        Vector2 mat = Flat(play.Named("ZhuQian"));
        foreach (string name in new[] { "omelette", "carrot", "cucumber" })
        {
            var filling = play.Named(name);
            var food = filling["IngredientParent"];
            var (place, at) = (food.WorldAt, Flat(filling));
            play.Swipe(at, new Vector2(at.X, 20), 0.3f);
            Assert.True(food.WorldAt.IsNear(place));
            play.Swipe(at, mat, 0.3f);
            Assert.Equal("Result", food.Parent!.Name);
        }
        play.Until(() => Scenes.Active.Named("XianLiao(Clone)") == null, atMost: 5);

        Vector2 Flat(SceneObject thing)
        {
            var seen = camera.ToScreen(thing.WorldAt);
            return new(seen.X, seen.Y);
        }
    }

    /// <summary>The dashes over the roll tell the truth: a finger that follows them cuts it.</summary>
    [Fact]
    public void FollowingTheDashesCuts()
    {
        using var play = Cook.Enter("shousi", stage: 4);
        var cut = play.Find<CutController>();
        play.CookUntil(() => cut.Object.IsActive);
        var dashes = cut.Object["dashes"];
        for (int cuts = 1; cuts <= 3; cuts++)
        {
            play.Until(() => cut.Object.IsActive, atMost: 2);
            play.Swipe(End(-0.5f), End(0.5f), 0.5f);
            Assert.Equal(cuts, cut.count);
        }

        Vector2 End(float along) => play.Find<Camera>().ToScreen(dashes.ToWorld(new(0, 0, along))).AsVector2();
    }

    /// <summary>The other hand lies on the board already: the roll stays with the finger that has taken it.</summary>
    [Fact]
    public void TheRollFollowsItsOwnFinger()
    {
        using var play = Cook.Enter("shousi", stage: 4);
        var serving = play.Find<DragController>();
        play.CookUntil(() => serving.Object.IsActive);
        play.Wait(1.5f);
        var camera = play.Find<Camera>();
        var roll = serving.ingredientComponentParent;
        play.Press(Window.Size * new Vector2(0.5f, 0.9f));
        var finger = play.Press(camera.ToScreen(serving.Object.WorldAt).AsVector2());
        var plate = camera.ToScreen(serving.ingredientContainer.WorldAt).AsVector2();
        finger.MoveTo(plate);
        Assert.Equal(0, Vector2.Distance(plate, camera.ToScreen(roll.WorldAt).AsVector2()), 5f);
        finger.Release();
        Assert.True(serving.Served.IsOn);
    }

    /// <summary>What another visit has left behind rolls and cuts nothing, and the empty mat goes with the stage.</summary>
    [Fact]
    public void OnlyThisChildRollsAndCuts()
    {
        using var play = Cook.Enter("shousi", stage: 4);
        SliderController.isSlider = CutController.cutFinished = true;
        var stage = play.Find<SuShiRollSubController>();
        play.CookUntil(() => stage.currentStepIndex == 5);
        play.Wait(8);
        Assert.Equal(5, stage.currentStepIndex);
        Assert.Equal(stage.RollInput, stage.indicationUISetController?.Object.Parent);

        play.CookUntil(() => stage.currentStepIndex == 6);
        play.Wait(3);
        Assert.Equal(6, stage.currentStepIndex);

        play.CookUntil(() => stage.currentStepIndex == 7);
        Assert.NotNull(Scenes.Active.Named("shousilian"));
        stage.DestroyAll();
        play.Step(2);
        Assert.Null(Scenes.Active.Named("shousilian"));
    }
}
