using Kitchen.Foundation.Sound;
using Tests.Cooking;

namespace Tests.Wok;

public class DishTests
{
    /// <summary>Each step comes when the fire has burnt as long as its procedure says, however long the child took before.</summary>
    [Theory]
    [InlineData(DishesType.chaodan)]
    [InlineData(DishesType.ChaoFan)]
    public void AQuickChildCooksItInAMinuteOrTwo(DishesType dish)
    {
        using var play = AtTheWok.Enter(dish);
        var driver = play.Find<StirFryDragFoodIndex>();
        var steps = StirFryControllerWrapper.Procedures!.GetProcedure(dish)!.steps;
        var run = play.Find<GProgressManager>();
        float due = 0,
            start = play.Game.Time.Now;
        for (int i = 0; i < steps.Length; i++)
        {
            due += steps[i].time;
            play.CookUntil(() => driver.index > i);
            Assert.InRange(driver.timer.currentTime, due, due + 0.7f);
        }
        play.CookUntil(() => run.Engineer.GetMakeProcess($"{dish}") == 3);
        Assert.InRange(play.Game.Time.Now - start, 40, 80);
        Assert.False(play.Find<StirFryFireButton>().IsFireOn);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(6, 0.2f)]
    public void ADrummingFingerTurnsTheKnobOnce(int taps, float pause)
    {
        using var play = AtTheWok.Enter();
        var knob = play.Find<StirFryFireButton>();
        foreach (bool isOn in (bool[])[true, false, true])
        {
            for (int i = 0; i < taps; i++)
            {
                play.Tap("knob");
                play.Wait(pause);
            }
            Assert.Equal(isOn, knob.IsFireOn);
            play.Wait(0.4f);
        }
    }

    /// <summary>Its first tap has put the fire out, and the hand asks to light it again.</summary>
    [Fact]
    public void AFingerThatDrumsOnAndOnLightsTheFireAgain()
    {
        using var play = AtTheWok.Enter();
        play.Tap("knob");
        play.Wait(1);
        for (int i = 0; i < 14; i++)
        {
            play.Tap("knob");
            play.Wait(0.2f);
        }
        Assert.True(play.Find<StirFryFireButton>().IsFireOn);
    }

    [Fact]
    public void OneHandStirsAndTheOtherOneTurnsTheKnob()
    {
        using var play = AtTheWok.Enter();
        play.Press(AtTheWok.Pan);
        play.Tap("knob");
        Assert.True(play.Find<StirFryFireButton>().IsFireOn);
        Assert.True(play.Find<DragPan>().isDrag);
    }

    /// <summary>Both hands come down in the same picture.</summary>
    [Fact]
    public void TheKnobHearsItsOwnFinger()
    {
        using var play = AtTheWok.Enter();
        var knob = play.Find<StirFryFireButton>();
        var hand = play.Game.Hand;
        hand.Press(1, AtTheWok.Pan);
        hand.Press(2, Scenes.Active.Camera.ToScreen(knob.Object.WorldAt).AsVector2());
        play.Step(3);
        Assert.True(knob.IsFireOn);
    }

    [Fact]
    public void WithoutFireNothingGoesOn()
    {
        using var play = AtTheWok.Enter();
        var driver = play.Find<StirFryDragFoodIndex>();
        play.CookUntil(() => driver.index == 2 && driver.timer.isRunning);
        play.Tap("knob");
        float time = driver.timer.currentTime,
            bar = play.Find<ProgressBar>().rectTransfrom.Place.X;
        Assert.Contains(Cooking.Cook.Sounds, sound => sound.Clip?.Name == Lines.TurnItOnAgain);

        play.Wait(60);
        Assert.Equal(
            (time, bar, 2),
            (driver.timer.currentTime, play.Find<ProgressBar>().rectTransfrom.Place.X, driver.index)
        );

        play.Tap("knob");
        play.Wait(2.1f);
        Assert.Equal(3, driver.index);
    }

    /// <summary>No child is stuck at a stove that doesn't know the dish; the second of two visits begins with a clean pan.</summary>
    [Fact]
    public void ADishThatNobodyKnowsIsDoneAtOnce()
    {
        using var play = AtTheWok.Enter();
        play.CookUntil(() => play.Find<StirFryDragFoodIndex>().foodParent.Children.Count > 0);
        play.Tap("knob");
        var stove = play.Find<StirFryControllerWrapper>();
        stove.CleanUp();
        play.Step(2);
        Assert.Null(Scenes.Active.First<EggTearing>());

        int completed = 0;
        stove.StartStage(DishesType.quqi, 1, () => completed++);
        play.Wait(3);
        Assert.Equal(0, completed); // it waits for the fire to be lit, and to be put out
        play.Tap("knob");
        play.Wait(3);
        Assert.Equal(0, completed);
        play.Tap("knob");
        play.Wait(2);
        Assert.Equal(1, completed);
    }
}
