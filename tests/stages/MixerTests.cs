using Kitchen.Foundation.Sound;
using Kitchen.Stages.Mixer;
using Tests.Cooking;
using Tests.Drawing;

namespace Tests.Stages;

public class MixerTests
{
    /// <summary>Also those whose other stages are still to come: a child that follows the hand fills the jar and empties the last drop.</summary>
    [Theory]
    [InlineData(DishesType.doufu, "RouMo")]
    [InlineData(DishesType.chunjuan, "XianLiao")]
    [InlineData(DishesType.quqi, "NaiYou")]
    [InlineData(DishesType.yerongqiu, "MianTuan")]
    [InlineData(DishesType.MangGuoMuSi, "MianHu")]
    public void FoodBecomesSomethingNew(DishesType dish, string result)
    {
        int stage = Array.IndexOf(DishTrial.StagesOf(dish), "mixer");
        using var play = new Playthrough(DishTrial.Options(stage));
        var trial = SceneObject
            .Create("trial")
            .Add(
                new DishTrial
                {
                    Dish = dish,
                    Stage = stage,
                    IsQuick = false,
                }
            );
        play.Until(() => Scenes.Active.First<MixerSubControllerV2>() != null, atMost: 20);
        var mixer = play.Find<MixerSubControllerV2>();
        play.Until(() => trial.Current > stage || trial.IsOver, atMost: 120);

        Assert.Null(trial.Trouble);
        Assert.DoesNotContain(trial.Errors, error => !error.Contains("can't be cooked")); // by the stages after it
        var made = Assert.Single(mixer.resultParentTransform.Children);
        Assert.StartsWith(result, made.Name);
        Assert.True(made.Scale.IsNear(Vector3.One));
        Assert.DoesNotContain(Cook.Sounds, sound => sound.Loop);
    }

    /// <summary>Taken while its plate still slides in, and let go: it comes to stand where everybody can reach it.</summary>
    [Theory]
    [InlineData("quqi", 1)] // a shaker
    [InlineData("doufu", 2)] // meat
    public void WhatIsCaughtOnItsWayInArrives(string dish, int stage)
    {
        using var play = Cook.Enter(dish, stage);
        SceneObject? thing = null;
        play.Until(
            () =>
                (
                    thing =
                        Scenes.Active.First<CondimentV2Base>()?.Object
                        ?? Scenes.Active.First<MixerIngredientController>()?.Object["IngredientParent"]
                ) != null,
            atMost: 12
        );
        play.Step(2);
        var place = thing!.At;
        play.Until(() => Scenes.Active.Camera.ToScreen(thing.WorldAt).X < Window.Size.X * 0.97f, atMost: 1);
        var finger = play.Press(thing.Get<Collider>() != null ? thing : thing.Parent!);
        Assert.False(thing.At.IsNear(place)); // it has it
        finger.Rest(1).Release();
        play.Wait(1);
        Assert.True(Vector3.Distance(place, thing.At) < 0.01f, $"It stands at {thing.At} and not at {place}.");
    }

    /// <summary>What whirls stands still with the lifted finger, and only holding counts, however often the child begins anew. Nothing is heard of it elsewhere.</summary>
    [Fact]
    public void TheMixerRunsAsLongAsTheButtonIsHeld()
    {
        using var play = Cook.Enter("doufu", stage: 2);
        play.Until(() => Scenes.Active.First<MixerIngredientController>() != null, atMost: 12);
        var mixer = play.Find<MixerSubControllerV2>();
        var plate = play.Find<MixerIngredientController>();
        play.Wait(1);
        play.Drag(plate.Object, Window.Size * new Vector2(0.1f, 0.2f)); // beside the jar
        play.Wait(0.5f);
        Assert.False(plate.isDraggingSuccessful);
        play.Drag(plate.Object, "opening");
        play.Until(() => mixer.mixerModelController.powerButtonInputDetector.IsOn, atMost: 8);
        play.Wait(0.6f);

        var mince = Assert.Single(mixer.resultParentTransform.Children);
        float level = 0;
        for (int i = 0; i < 4; i++)
        {
            play.Press("detector").Rest(0.75f).Release();
            Assert.True(mince.Scale.Y > level);
            play.Step();
            level = mince.Scale.Y;
            play.Wait(0.7f);
            Assert.Equal(level, mince.Scale.Y);
        }
        Assert.InRange(level, 0.8f, 0.99f);
        var held = play.Press("detector").Rest(3);
        Assert.Equal(1, mince.Scale.Y, 0.01f);
        Assert.NotNull(Scenes.Active.Named("let_go")); // seen, for not everybody hears it
        Assert.Contains(Cook.Sounds, sound => sound.Loop && sound.Clip!.Name == Sounds.BareKey(Sfx.MixerRuns));

        play.GoHome(); // with the finger still on the button
        play.Until(() => Scenes.Active.Name == "餐厅");
        Assert.DoesNotContain(Cook.Sounds, sound => sound.Loop);
        held.Release();
    }

    /// <summary>In an upright window one sees where it hangs, and its shadow on the wall.</summary>
    [Fact]
    public void TheLidIsSeenOnlyWhenItComes()
    {
        using var play = Cook.Enter("doufu", stage: 2);
        Window.Size = new(600, 1300);
        play.Until(() => Scenes.Active.First<MixerSubControllerV2>() != null, atMost: 12);
        var lid = play.Find<MixerSubControllerV2>().mixerModelController.Object["mixer_lid"];
        play.Step();
        Assert.Equal(0, lid.Get<Renderer>()!.Bounds.Size.Length());
        play.CookUntil(() => play.Find<MixerSubControllerV2>().mixerModelController.powerButtonInputDetector.IsOn);
        Assert.Equal(Vector3.One, lid.Scale);
    }

    /// <summary>Taps hardly mix anything: Pobbi says once more what to do.</summary>
    [Fact]
    public void WhoTapsTheButtonIsToldToHoldIt()
    {
        using var play = Cook.Enter("doufu", stage: 2);
        play.CookUntil(() => play.Find<MixerSubControllerV2>().mixerModelController.powerButtonInputDetector.IsOn);
        play.Wait(6);
        for (int i = 0; i < 3; i++)
        {
            play.Tap("detector");
            play.Step(3);
        }
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name.EndsWith(Lines.HoldTheButton));
    }

    /// <summary>A finger lies on the button before the lid is shut, another one joins it: the machine runs until both have gone.</summary>
    [Fact]
    public void TheLastFingerOnTheButtonCounts()
    {
        using var play = Cook.Enter("doufu", stage: 2);
        const int Finger = 5; // the mouse never rests
        play.Until(() => Scenes.Active.First<MixerSubControllerV2>() != null, atMost: 12);
        var machine = play.Find<MixerSubControllerV2>().mixerModelController;
        var button = machine.powerButtonInputDetector;
        play.CookUntil(() => machine.modelAnimator.State().Name == "lid comes");
        play.Game.Hand.Press(Finger, Place());
        play.Until(() => button.IsOn, atMost: 4);
        play.Wait(3);
        Assert.True(machine.isMixing);

        var second = play.Press(Place());
        play.Game.Hand.Release(Finger, Place());
        play.Wait(0.3f);
        Assert.True(machine.isMixing);
        second.MoveTo(Place() + new Vector2(0, 120)); // it slips off, and still means it
        Assert.True(machine.isMixing);
        second.Release();
        play.Step();
        Assert.False(machine.isMixing);

        Vector2 Place() => Scenes.Active.Camera.ToScreen(button.WorldAt).AsVector2();
    }

    /// <summary>The older generation cooks by the same procedures, in silence.</summary>
    [Fact]
    public void TheOlderMixerWorksToo()
    {
        int completed = 0;
        using var play = new Playthrough(OldMixer.Create(DishesType.doufu, () => completed++));
        var mixer = play.Find<MixerSubController>();
        play.Until(() => mixer.ingredientPlate != null, atMost: 3);
        play.Wait(1);
        play.Drag(mixer.ingredientPlate!, Window.Size * new Vector2(0.1f, 0.2f));
        play.Drag(mixer.ingredientPlate!, "opening");
        play.Until(() => mixer.powerButtonInputDetector.IsOn, atMost: 8);
        var mince = Assert.Single(mixer.resultParent.Children);
        play.Wait(0.6f);
        play.Press("detector").Rest(4.5f).Release();
        Assert.Equal(1, mince.Scale.Y, 0.01f);
        play.Until(() => completed == 1, atMost: 5);
    }
}
