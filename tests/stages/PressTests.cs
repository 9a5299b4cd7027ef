using Kitchen.Stages.Noodles;
using Tests.Cooking;

namespace Tests.Stages;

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

        play.Wait(0.7f); // that child had taken them already
        var finger = play.Press("noodles_pile_touch");
        finger.MoveTo(new Vector2(10, Window.Size.Y - 10), 0.4f);
        Assert.True(Vector3.Distance(rest, drag.Object.WorldAt) < 0.9f);
        float rim = stage.completeDish.GetBelow<Renderer>()!.Bounds.High.Y;
        Assert.True(drag.Object.GetBelow<Renderer>()!.Bounds.Low.Y > rim); // or it would cut through them
        finger.Release();
        play.Wait(0.7f);
        Assert.Equal(rest, drag.Object.WorldAt);

        play.CookUntil(() => drag.Object.Parent == stage.completeDish, atMost: 10);
        Assert.Equal(Vector3.Zero, drag.Object.At);
    }
}

/// <summary>Spaghetti come out whichever way one turns, also in circles around the crank.</summary>
public class CrankedSpaghettiTests
{
    [Theory]
    [InlineData(60, 1)]
    [InlineData(190, 1)]
    [InlineData(100, -1)]
    public void AnyCircleTurnsTheCrank(float wide, int way)
    {
        using var play = Cook.Enter("yidalimian", stage: 1);
        play.Wait(1);
        var stage = play.Find<NoodlePressingStageController>();
        var middle = Scenes.Active.Camera.ToScreen(stage.spiner.Object.WorldAt).AsVector2();
        var finger = play.Press(At(0));
        for (int i = 1; i <= 300; i++)
            finger.MoveTo(At(way * i / 60f), 0);
        Assert.Equal(NoodlePressingStageController.Finish, stage.anim.State().Name);

        Vector2 At(float rounds)
        {
            var (sin, cos) = MathF.SinCos(rounds * MathF.Tau);
            return middle + wide * new Vector2(sin, cos);
        }
    }
}

/// <summary>The press that works only while it is cranked.</summary>
public class CrankedPressTests
{
    /// <summary>A touch lets it run for a moment, either way round gets on, and turning on takes it up where it was.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(5)] // pictures a second
    public void ThePressRunsAsLongAsItIsCranked(int pictures)
    {
        using var play = Cook.Enter("dunfentiao", stage: 1);
        play.Wait(1);
        play.FrameTime = 1f / pictures;
        var press = play.Find<NoodlePressSubController>();
        var acts = press.modelController.Object.Get<Animator>()!;
        var crank = Scenes.Active.Named("noodles_handle")!;

        Turn(0);
        float before = Shown();
        Assert.InRange(before, 0, 0.25f);
        Assert.False(press.isAnimationPlaying);
        foreach (int way in new[] { -1, 1 })
        {
            Turn(way);
            Assert.Equal(before + 1.2f, Shown(), 0.25f);
            Assert.False(press.isAnimationPlaying);
            before = Shown();
        }

        play.CookUntil(() => press.isAnimationFinished, atMost: 15);
        play.Step(2);
        Assert.False(press.inputDetector.IsOn);

        float Shown() => acts.State().Time * 4.5f; // seconds

        // each round takes a second
        void Turn(float rounds)
        {
            var seen = Scenes.Active.Camera.ToScreen(crank.WorldAt);
            var middle = new Vector2(seen.X, seen.Y);
            var finger = play.Press(middle + new Vector2(0, 60));
            for (int i = 1; i <= pictures * Math.Abs(rounds); i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / pictures);
                finger.MoveTo(middle + 60 * new Vector2(Math.Sign(rounds) * sin, cos), 0);
            }
            finger.Release();
            play.Wait(0.4f);
        }
    }
}
