/*
 * Checks things that are set going from elsewhere: effects and props by a GNotify message, a
 * component's method by the states of an animator, windows and the iris by direct calls. GNotify,
 * Log, WinBase and ActionController are reached through static members and not through an object
 * of the test. Small components such as Pan and Switch pass on what happens to them, so a test can
 * count or list it.
 */
using Kelvo;

namespace Tests.Cooking;

public class MessageTests
{
    [Fact]
    public void AnEffectStartsAnewWhenItIsAskedFor()
    {
        var sparkle = new SceneObject("sparkle") { IsOn = false };
        int shown = 0;
        sparkle.Add(new Switch { On = () => shown++ });
        var chart = new SceneObject("chart");
        chart.Add(new EffectChart { effect = [new(EffectName.金币闪光, sparkle)] });
        using var play = new Playthrough(chart);
        // The sparkle stands in the scene by itself and not below the chart, so it is still there
        // to be counted when the chart is destroyed.
        Scenes.Active.Add(sparkle);

        // The second message finds the sparkle on already, so a count of 2 means it was switched
        // off and on again. The chart has no vegshow, which adds nothing.
        GNotify.GAME.Send(GNotify.GameInfo.Gam_Effect, "金币闪光");
        GNotify.GAME.Send(GNotify.GameInfo.Gam_Effect, "金币闪光");
        GNotify.GAME.Send(GNotify.GameInfo.Gam_Effect, "vegshow");
        Assert.Equal(2, shown);

        chart.DestroyNow();
        GNotify.GAME.Send(GNotify.GameInfo.Gam_Effect, "金币闪光");
        Assert.Equal(2, shown);
    }

    /// <summary>A prop waits unseen for its cue. An order that nobody on the stage can carry out stands in the log.</summary>
    [Fact]
    public void PropsActOnTheirCue()
    {
        var door = new SceneObject("door");
        var states = new AnimatorStates().Still("shut").Still("open");
        door.Add(new Animator { States = states });
        door.Add(new PropAnimator { dataList = [new("knock", "open")], deActivateOnAwake = true });
        using var play = new Playthrough(door);
        play.Step();
        // The door is off and still has to hear. The cue is the second text: knock in the first
        // place leaves the door as it is.
        GNotify.GAME.Send(GNotify.GameInfo.Gam_Prop_Animator, "knock", "sneeze");
        Assert.False(door.IsOn);
        GNotify.GAME.Send(GNotify.GameInfo.Gam_Prop_Animator, "anybody", "knock");
        play.Step();
        Assert.Equal((true, "open"), (door.IsOn, door.Get<Animator>()!.State().Name));

        var errors = new List<string>();
        // Listening begins here, so earlier entries don't count. An unknown method must leave one
        // entry with its name and not throw.
        Log.Written += entry => errors.Add(entry.Text);
        door.Add(new AnimationStateTrigger { enterTriggerName = "Sing" }).OnStateEnter();
        Assert.Contains("Sing", Assert.Single(errors));
    }

    /// <summary>As a pan does whose pouring lets the soup run.</summary>
    [Fact]
    public void AStateCallsWhatItsObjectCanDo()
    {
        var pan = new SceneObject("pan");
        var heard = new List<string>();
        pan.Add(new Pan { Heard = heard.Add });
        var calls = pan.Add(
            new AnimationStateTrigger
            {
                enterTriggerName = nameof(Pan.Pour),
                enterTriggerArgs = "soup",
                exitTriggerName = nameof(Pan.Pour),
                exitTriggerArgs = "nothing",
            }
        );
        var half = pan.Add<ActionController>();
        pan.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("rest")
                    .Add(
                        new("pour", new Clip("pour", 1, (_, _) => { }))
                        {
                            // The callbacks lead to two other components, which are therefore made
                            // before the Animator.
                            Entered = calls.OnStateEnter,
                            GoesOn = half.OnStateUpdate,
                            Left = calls.OnStateExit,
                        }
                    )
                    .Go(new("pour", "rest")),
            }
        );
        using var play = new Playthrough(pan);

        new[] { pan.Get<Animator>()! }.PlayInFixedTime(Animator.Number("pour"), fixedTime: 0.2f);
        // After 0.2 seconds the state is entered but isGenerate is still off; at 0.5 it is on. By
        // 0.9 the exit call has come, though the clip lasts 1 second.
        play.Wait(0.2f);
        Assert.Equal(["soup"], heard);
        Assert.False(ActionController.isGenerate);
        play.Wait(0.3f);
        Assert.True(ActionController.isGenerate);
        play.Wait(0.4f);
        Assert.Equal(["soup", "nothing"], heard);
    }

    private sealed class Pan : Component
    {
        public required Action<string> Heard { get; init; }

        public void Pour(string what) => Heard(what);
    }

    private sealed class Switch : Component
    {
        public required Action On { get; init; }

        protected override void SwitchedOn() => On();
    }

    [Fact]
    public void TheLastWindowOpenedIsTheFirstToClose()
    {
        using var play = new Playthrough();
        var (book, card) = (SceneObject.Create("book").Add<WinBase>(), SceneObject.Create("card").Add<WinBase>());
        book.Open();
        card.Open();
        card.Open(); // twice is once
        // Takes the card, opened last. If its second Open had counted, 2 windows would be left and
        // not 1.
        WinBase.CloseCurrent();
        Assert.Equal((true, false, 1), (book.IsOpen, card.IsOpen, WinBase.NumOpenWindows));
        // A window that is destroyed while open must leave the count as well.
        book.Object.DestroyNow();
        Assert.Equal(0, WinBase.NumOpenWindows);
    }

    [Fact]
    public void TheRoundWindowClosesThenCallsAndOpensAfterAMoment()
    {
        using var play = new Playthrough(Iris.Create());
        var iris = ControlUV.Ins!;
        float closed = 0,
            opened = 0;
        // The opening starts inside the callback of the closing, so the iris must accept a new run
        // at that moment.
        iris.StartNukaAnima(
            UVAnimaType.In,
            () =>
            {
                closed = Time.Real;
                Assert.True(iris.blackPanel.IsActive); // nobody sees what happens now
                iris.StartNukaAnima(UVAnimaType.Out, () => opened = Time.Real);
            }
        );
        play.Wait(2);
        // This is a time on the clock and not a span, so it holds only if the clock is near 0 when
        // the closing starts.
        Assert.InRange(closed, 0.5f, 0.53f);
        Assert.InRange(opened - closed, 1, 1.05f);
        Assert.False(iris.blackPanel.IsActive || iris.plane.Object.IsActive);
    }
}
