using Kitchen.Blocks.Pouring;

namespace Tests.Blocks;

public class BagTests
{
    /// <summary>Only a swipe its way tips a bag, all in all; and nothing does before its stage is ready.</summary>
    [Theory]
    [InlineData(true, -150, 0, true)]
    [InlineData(true, 90, -170, true)] // to and fro
    [InlineData(true, 150, 0, false)]
    [InlineData(true, -30, 0, false)]
    [InlineData(false, -150, 0, false)]
    public void ABagPoursWhenItIsSwipedToTheLeft(bool isReady, float first, float then, bool pours)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0.1f, -1.5f);
        var bag = Scenes.Active.Add(Bags.Flour("")).Get<MixerModelAnimationController>()!;
        play.Step();
        bag.draggable = isReady;

        var start = play.Game.Scenes.Active.Camera.ToScreen(new(0, 0.1f, 0));
        var at = new Vector2(start.X, start.Y);
        var finger = play.Press(at);
        finger.MoveTo(at += new Vector2(first, 0), 0.2f);
        finger.MoveTo(at + new Vector2(then, 0), 0.2f);
        finger.Release();
        Assert.Equal(pours, bag.hasAnimationStarted);

        play.Wait(0.5f);
        Assert.Equal(pours, bag.effect.IsOn);
    }
}
