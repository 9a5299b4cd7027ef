using Kitchen.Blocks.Hints;

namespace Tests.Blocks;

public class PromptTests
{
    /// <summary>
    /// What appears below a busy finger is shown as soon as that has gone, also if the new step lets it go on. After a touch
    /// of its own the hand leaves the child alone for five seconds.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(true, true)]
    [InlineData(false)]
    public void TheHandComesBackInTime(bool isBusyBefore, bool goesOn = false)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var thing = SceneObject.Create("thing");
        if (isBusyBefore)
            play.Game.Hand.Press(0, Window.Size / 2);
        play.Step();
        Scenes.Active.Add(Prompt.Create(Glove.Tap(thing), ""));
        if (goesOn)
        {
            Pointer.BeginAnew();
            play.Step();
            play.Game.Hand.Move(0, Window.Size / 3);
        }
        play.Wait(0.5f);
        if (!isBusyBefore)
            play.Game.Hand.Press(0, Window.Size / 2);
        play.Wait(0.5f);
        Assert.False(play.Find<IndicationUISetController>().IsShown);

        play.Game.Hand.Release(0, Window.Size / 2);
        play.Wait(0.1f);
        Assert.Equal(isBusyBefore, play.Find<IndicationUISetController>().IsShown);
        play.Wait(4.7f);
        Assert.Equal(isBusyBefore, play.Find<IndicationUISetController>().IsShown);
        play.Wait(0.4f);
        Assert.True(play.Find<IndicationUISetController>().IsShown);
    }

    /// <summary>The hand doesn't point at what has gone.</summary>
    [Fact]
    public void AGuideStopsWithItsThing()
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var thing = SceneObject.Create("thing");
        SceneObject.Create("guide").Add(new Guide { Ways = [new(() => thing, one => Glove.Tap(one), "")] });
        play.Step(2);
        Assert.NotNull(Scenes.Active.First<IndicationUISetController>());
        thing.Destroy();
        play.Step(2);
        Assert.Null(Scenes.Active.First<IndicationUISetController>());
    }

    /// <summary>One finger is still busy when the hand should come, and another one does what it asks for.</summary>
    [Fact]
    public void WhatIsDoneIsNotShownAnyMore()
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        play.Game.Hand.Press(0, Window.Size / 2);
        play.Step();
        Scenes.Active.Add(Prompt.Create(Glove.Tap(SceneObject.Create("thing")), ""));
        play.Step();
        play.Find<IndicationUISetController>().SwitchIndicationUISetController(false);
        play.Game.Hand.Release(0, Window.Size / 2);
        play.Wait(6);
        Assert.False(play.Find<IndicationUISetController>().IsShown);
    }
}
