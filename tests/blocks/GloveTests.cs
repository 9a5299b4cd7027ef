using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;

namespace Tests.Blocks;

public class GloveTests
{
    /// <summary>Whoever presses where the hand presses takes the thing, and whoever stays as long as the hand has poured enough.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 3.5f)]
    [InlineData(true, 3)]
    public void AToolIsTakenWhereItStandsAndHeldLongEnough(bool isBrush, float seconds)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var tool = Bottles.Carried(Bottles.Soy);
        tool.Get<CondimentV2Base>()!.completeDuration = seconds;
        Scenes.Active.Add(tool);
        var goal = new Vector3(1.5f, 0.5f, 0);
        Scenes.Active.Add(
            Prompt.Create(isBrush ? Glove.Brush(tool, goal, new(60, 0)) : Glove.Pour(tool, goal, shakes: false), "")
        );
        play.Step(2);

        var hand = play.Named("glove");
        Vector2 Fingertip() => new(hand.WorldAt.X, hand.WorldAt.Y);
        Vector2 OnScreen(Vector3 point) => Scenes.Active.Camera.ToScreen(point).AsVector2();
        play.Until(() => hand.Scale.X < 1, atMost: 3);
        Assert.Equal(1, hand.Get<Picture>()!.Colour.A, 0.1f);
        Assert.InRange(Vector2.Distance(Fingertip(), OnScreen(tool.WorldAt)), 0, 5);

        float over = 0;
        for (; hand.Scale.X < 1; play.Step())
            if (Vector2.Distance(Fingertip(), OnScreen(goal)) < 50)
                over += Time.Delta;
        Assert.InRange(over, seconds, seconds + 2);
    }
}
