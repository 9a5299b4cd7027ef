using Kitchen.Foundation.Sound;
using Kitchen.Stages.Wrap;
using Tests.Cooking;

namespace Tests.Stages;

public class WrapTests
{
    /// <summary>Right, left, up: a swipe that isn't asked for changes nothing, and the next right one counts.</summary>
    [Fact]
    public void AWrapperIsFoldedInItsOrder()
    {
        using var play = Cook.Enter("chunjuan", stage: 4);
        play.Wait(2);
        var wrap = WrapSpringRollSubController.instance!;
        play.CookUntil(() => wrap.Reminder.Voice == Lines.FoldItOver);
        var middle = new Vector2(640, 360);
        foreach (
            var (way, folds) in new[]
            {
                (new Vector2(-200, 0), 0),
                (new Vector2(200, 0), 1),
                (new Vector2(200, 0), 1),
                (new Vector2(-200, 0), 2),
                (new Vector2(0, -200), 2),
                (new Vector2(0, 200), 3),
            }
        )
        {
            play.Swipe(middle - way / 2, middle + way / 2, 0.3f);
            Assert.Equal(folds, wrap.wrapIndex);
            if (folds == 1)
                Assert.Equal(Lines.NowTheOtherSide, wrap.Reminder.Voice);
            play.Wait(0.7f);
        }
        play.Wait(1);
        Assert.NotNull(wrap.currentResult);
    }

    /// <summary>Filling that is let go beside the wrapper is soon back in its bowl, and can be taken again.</summary>
    [Fact]
    public void FillingBesideTheWrapperGoesBack()
    {
        using var play = Cook.Enter("chunjuan", stage: 4);
        play.Wait(2);
        var wrap = WrapSpringRollSubController.instance!;
        var bowl = play.Find<Camera>().ToScreen(wrap.mainRouJiangJoint.WorldAt) is var at
            ? new Vector2(at.X, at.Y)
            : default;

        play.Swipe(bowl, bowl + new Vector2(0, -150), 0.4f);
        play.Wait(0.5f);

        Assert.Equal(0, Vector3.Distance(wrap.mainRouJiangJoint.WorldAt, wrap.partRouJiang2Joint.WorldAt), 0.001f);
        play.CookUntil(() => wrap.wrapIndex == 1);
    }

    /// <summary>In the very frame in which a roll is there a quick hand has it, and can put it down.</summary>
    [Fact]
    public void ARollThatIsGrabbedAtOnceCanBePutDown()
    {
        using var play = Cook.Enter("chunjuan", stage: 4);
        play.Wait(2);
        var wrap = WrapSpringRollSubController.instance!;
        play.CookUntil(() => wrap.wrapIndex == 3);
        play.Until(() => wrap.currentResult != null);
        var roll = wrap.currentResult!;
        var camera = play.Find<Camera>();
        play.Press(camera.ToScreen(roll.WorldAt).AsVector2())
            .MoveTo(camera.ToScreen(wrap.resultContainer.WorldAt).AsVector2())
            .Release();
        Assert.Equal(wrap.resultContainer, roll.Parent);
    }

    /// <summary>Another finger taps the bowl while the filling is carried, and the roll while that is.</summary>
    [Fact]
    public void WhatIsCarriedStaysWithItsFinger()
    {
        using var play = Cook.Enter("chunjuan", stage: 4);
        play.Wait(2);
        var wrap = WrapSpringRollSubController.instance!;
        Carry(wrap.mainRouJiangJoint, wrap.mianTuanJoint);
        Assert.True(wrap.partRouJiang2Joint.WorldAt.IsNear(wrap.mianTuanJoint.WorldAt));

        play.CookUntil(() => wrap.currentResult != null);
        play.Wait(0.5f);
        Carry(wrap.currentResult!, wrap.resultContainer);
        Assert.Null(wrap.currentResult);

        void Carry(SceneObject thing, SceneObject to)
        {
            var start = OnScreen(thing);
            var finger = play.Press(start).MoveTo(start + new Vector2(0, 60), 0.2f);
            play.Tap(start);
            play.Tap(start + new Vector2(0, 60));
            finger.MoveTo(OnScreen(to), 0.3f).Release();
        }

        Vector2 OnScreen(SceneObject thing) => play.Find<Camera>().ToScreen(thing.WorldAt).AsVector2();
    }
}
