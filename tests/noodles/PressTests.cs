using Kitchen.Stages.Noodles;
using Tests.Cooking;

namespace Tests.Noodles;

/// <summary>The press with a crank that the child turns itself.</summary>
public class PressTests
{
    /// <summary>A finger that rests presses nothing. Let go beside the plate, or carried off the table, the noodles come back.</summary>
    [Fact]
    public void NoodlesArePressedAndCarriedToTheirPlate()
    {
        using var play = Cook.Enter("yidalimian", stage: 1);
        play.Wait(1);
        var stage = play.Find<NoodlePressingStageController>();
        play.Press("noodles_handle").Rest(7).Release();
        Assert.Equal("rest", stage.anim.State().Name);

        var drag = stage.completeNoodles;
        var rest = drag.Object.WorldAt;
        play.CookUntil(() => drag.Draggable, atMost: 25);
        Assert.All(stage.noodlePieces, piece => Assert.False(piece.IsOn));

        var finger = play.Press("noodles_pile_touch");
        finger.MoveTo(new Vector2(10, Window.Size.Y - 10), 0.4f);
        Assert.True(Vector3.Distance(rest, drag.Object.WorldAt) < 0.9f);
        finger.Release();
        play.Wait(0.7f);
        Assert.Equal(rest, drag.Object.WorldAt);

        play.CookUntil(() => drag.Object.Parent == stage.completeDish, atMost: 10);
        Assert.Equal(Vector3.Zero, drag.Object.At);
    }
}
