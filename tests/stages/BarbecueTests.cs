using Kitchen.Stages.Barbecue;
using Tests.Cooking;

namespace Tests.Stages;

public class BarbecueTests
{
    /// <summary>A swipe across a skewer turns it half over, the way the finger goes; a finger with the brush or in haste doesn't.</summary>
    [Theory]
    [InlineData(1, 180)]
    [InlineData(-1, 180)]
    public void ASwipeTurnsASkewer(int way, float turned)
    {
        using var play = Cook.Enter("shaokao", stage: 3);
        play.Until(() => BarbecueStageSubController.instance is { canIngredientFreeRotate: true }, atMost: 10);
        var skewer = BarbecueStageSubController.instance!.ingredientParent.Children[0]; // nothing lies beside it
        var middle = play.Find<Camera>().ToScreen(skewer.Children[1].WorldAt);
        var from = new Vector2(middle.X - way * 75, middle.Y);

        play.Swipe(from, from + new Vector2(way * 150, 0), 0.2f);
        play.Wait(0.4f);
        float half = skewer.Angles.Z;
        play.Wait(1);

        Assert.Equal(turned, skewer.Angles.Z, 0.5f);
        Assert.Equal(way > 0, half < 180);
    }

    /// <summary>There is little time to turn them. But those that still turn by themselves take no swipe.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(5, false)]
    public void TheHandIsThereAsSoonAsASkewerCanBeTurned(float turnsByItself, bool atOnce)
    {
        using var play = Cook.Enter("shaokao", stage: 3);
        play.Until(() => BarbecueStageSubController.instance?.ingredientParent.Children.Count == 5, atMost: 10);
        var stage = BarbecueStageSubController.instance!;
        foreach (var skewer in stage.ingredientParent.Children)
            skewer.Get<BarbecueStageRotateToothpick>()!.RotateToothpick(180, turnsByItself, 0);
        play.Until(() => stage.canIngredientFreeRotate, atMost: 5);

        play.Wait(0.2f);
        Assert.Equal(atOnce, stage.indicationUISetController.IsShown);
        play.Wait(2.5f);
        Assert.True(stage.indicationUISetController.IsShown);
    }

    /// <summary>Who paints on though all is brushed is told to let go, and the grilling goes on then.</summary>
    [Fact]
    public void WhoPaintsOnIsToldToLetGo()
    {
        using var play = Cook.Enter("shaokao", stage: 3);
        play.Until(() => BarbecueStageSubController.instance is { canIngredientFreeRotate: true }, atMost: 10);
        var stage = BarbecueStageSubController.instance!;
        var camera = play.Find<Camera>();
        play.CookUntil(() => stage.brushedCount > 0);
        var brush = Scenes.Active.First<BarbecueStageBrushController>()!;
        var finger = play.Press(camera.ToScreen(brush.Object.ToWorld(new(0, 0.2f, 0))).AsVector2());
        Assert.True(brush.IsPointerDown);
        for (int stroke = 0; stage.brushedCount < 14; stroke++)
            foreach (var skewer in stage.ingredientParent.Children)
            foreach (var piece in skewer.Children)
                finger.MoveTo(camera.ToScreen(piece.WorldAt).AsVector2(), 0.05f);
        Assert.Null(Scenes.Active.Named("let_go"));
        finger.Rest(2.5f);
        Assert.NotNull(Scenes.Active.Named("let_go"));
        finger.Release();
        play.Wait(0.5f);
        Assert.Null(Scenes.Active.Named("let_go"));
    }

    /// <summary>With only two skewers there are never fourteen pieces to brush.</summary>
    [Fact]
    public void AChildWithFewSkewersGetsThroughTheSauce()
    {
        using var play = Cook.Enter("shaokao", stage: 3);
        play.Until(() => BarbecueStageSubController.instance is { canIngredientFreeRotate: true }, atMost: 10);
        var grill = BarbecueStageSubController.instance!.ingredientParent;
        foreach (var skewer in grill.Children.Skip(2).ToArray())
            skewer.DestroyNow();

        play.CookUntil(() => Scenes.Active.Name == "餐厅");
    }
}
