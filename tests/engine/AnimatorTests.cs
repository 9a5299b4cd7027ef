namespace Engine.Tests;

public class AnimatorTests
{
    /// <summary>Moves a part along x from `from` to `to`.</summary>
    private static Clip Slide(string name, float seconds, float from, float to) =>
        new(name, seconds, (target, time) => target["lid"].At = new(from + (to - from) * time / seconds, 0, 0));

    private static (Playthrough, SceneObject, Animator) Start(AnimatorStates states)
    {
        var box = new SceneObject("box");
        box.Add(new SceneObject("lid"));
        var animator = box.Add(new Animator { States = states });
        return (new Playthrough(box) { FrameTime = 0.05f }, box, animator);
    }

    private readonly List<string> told = [];

    /// <summary>A box whose lid opens as fast as "way" says; it may also be shaken, or burst.</summary>
    private (Playthrough, SceneObject, Animator) StartBox() =>
        Start(
            new AnimatorStates()
                .Add(Slide("shut", 1, 0, 0))
                .Add(
                    new("open", Slide("open", 1, 0, 1))
                    {
                        SpeedFrom = "way",
                        Entered = () => told.Add("open"),
                        Left = () => told.Add("left"),
                    }
                )
                .Add(Slide("shake", 0.5f, 2, 2).At(0.5f, _ => told.Add("shaken")))
                .Add(Slide("burst", 1, 3, 3))
                .Go(null, "shake", trigger: "shake")
                .Go("shake", "shut")
                .Go(null, "burst", trigger: "burst")
                .Go(new("burst", "shut") { When = a => a.Whole("pieces") == 0, Fade = 0.2f })
        );

    private static void Expect(Animator animator, string state, float lid)
    {
        Assert.Equal(state, animator.State().Name);
        Assert.Equal(lid, animator.Object["lid"].At.X, 0.001f);
    }

    [Fact]
    public void ANumberSetsTheSpeedAndTheWay()
    {
        var (play, box, animator) = StartBox();
        using var _ = play;
        animator.Play("nothing");
        animator.Trigger("nothing");
        play.Step();
        Expect(animator, "shut", 0);
        animator.Play("open"); // "way" is still 0: it stands
        play.Step(3);
        Expect(animator, "open", 0);
        animator.Set("way", 2f);
        play.Step(5);
        Expect(animator, "open", 0.5f);
        animator.Play("open", at: 1);
        animator.Set("way", -1f);
        play.Step(); // shows exactly what was asked for
        Expect(animator, "open", 1);
        play.Step(21);
        Assert.Equal(-0.05f, animator.State().Time, 0.001f); // not clamped ...
        Assert.Equal(0, box["lid"].At.X); // ... but for the picture
    }

    [Fact]
    public void ScrubbingDoesntStartAnew()
    {
        var (play, _, animator) = StartBox();
        using var _ = play;
        for (float at = 0; at < 0.9f; at += 0.3f)
        {
            animator.Play("open", at: at);
            play.Step();
            Expect(animator, "open", at);
        }
        Assert.Equal(["open"], told);
    }

    [Fact]
    public void TriggersWaitUntilTheyAreHeardOneAfterTheOther()
    {
        var (play, box, animator) = StartBox();
        using var _ = play;
        animator.Play("open");
        play.Step();
        animator.Set("pieces", 2);
        animator.IsOn = false;
        animator.Trigger("burst");
        animator.Trigger("shake");
        play.Step(3);
        animator.IsOn = true;
        play.Step();
        Expect(animator, "shake", 2);
        play.Step();
        Expect(animator, "burst", 3);
        Assert.Equal(["open", "left"], told);

        animator.Set("pieces", 0);
        play.Step(3);
        Assert.Equal(1.5f, box["lid"].At.X, 0.01f); // half-way down
        play.Step(2);
        Expect(animator, "shut", 0);
    }

    [Fact]
    public void AnActThatEndsLeadsOn()
    {
        var (play, _, animator) = StartBox();
        using var _ = play;
        play.Step();
        animator.Trigger("shake");
        play.Step(11);
        Expect(animator, "shut", 0);
        Assert.Equal(["shaken"], told);
    }

    /// <summary>A tossed steak lands, though the computer stuttered just then.</summary>
    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.25f)]
    public void WhatEndsBetweenTwoFramesIsSeenToItsEnd(float frame)
    {
        var (play, _, animator) = Start(
            new AnimatorStates()
                .Still("rests")
                .Add(Slide("falls", 0.2f, 2, 0))
                .Go(null, "falls", trigger: "toss")
                .Go("falls", "rests")
        );
        using var _ = play;
        play.FrameTime = frame;
        play.Step();
        animator.Trigger("toss");
        play.Wait(0.5f);
        Expect(animator, "rests", 0);
    }

    /// <summary>The sea at the harbour, in a game that nobody has closed for the week.</summary>
    [Fact]
    public void WhatGoesRoundStillMovesAfterDays()
    {
        const float Days = 5 * 24 * 3600;
        var (play, box, animator) = Start(
            new AnimatorStates().Add(new("rocks", Slide("rocks", 1, 0, 1)) { Loops = true })
        );
        using var _ = play;
        float rolls = 0;
        var waves = box.Add(ClipPlayer.Round(2, part => rolls = part));
        play.Step();
        animator.Play("rocks", at: Days);
        waves.At = Days;
        play.Step(3);
        var (lid, water) = (box["lid"].At.X, rolls);
        play.FrameTime = 0.01f;
        play.Step();
        Assert.Equal((0.01f, 0.005f), (MathF.Round(box["lid"].At.X - lid, 3), MathF.Round(rolls - water, 3)));
    }

    [Fact]
    public void SwitchedOnAgainItBeginsAnew()
    {
        var (play, box, animator) = StartBox();
        using var _ = play;
        animator.Set("pieces", 2);
        animator.CrossFadeSeconds("burst", 0);
        play.Step();
        Expect(animator, "burst", 3);
        box.IsOn = false;
        box.IsOn = true;
        Expect(animator, "shut", 0);
    }

    [Fact]
    public void ACopyMovesItselfOnly()
    {
        var box = new SceneObject("box");
        var lid = box.Add(new SceneObject("lid"));
        box.Add(
            new Animator
            {
                States = new AnimatorStates().Add(new Clip("open", 1, (_, time) => lid.At = new(time, 0, 0))),
            }
        );
        box.IsOn = false;
        using var play = new Playthrough(box);
        var copy = box.Copy();
        copy.IsOn = true;
        play.Wait(0.5f);
        Assert.Equal(0, lid.At.X);
        Assert.InRange(copy["lid"].At.X, 0.4f, 0.55f);
    }

    /// <summary>A step of the dance at 0.1 and one at 0.9 of each second, in frames of any length.</summary>
    [Theory]
    [InlineData(0.05f, 1, "a b a b")]
    [InlineData(0.25f, 1, "a b a b")]
    [InlineData(0.25f, -1, "b a b a")]
    [InlineData(0.25f, 8, "a b a b a b a b")] // each once in a frame, however often it was passed
    public void MomentsComeOnceAlsoInLongFrames(float frame, float speed, string expected)
    {
        var told = new List<string>();
        var dance = new Clip("dance", 1, (_, _) => { }) { Loops = true }
            .At(0.9f, _ => told.Add("b"))
            .At(0.1f, nameof(Dancer.Step), "a");
        var dancer = new SceneObject("dancer");
        dancer.Add(new Dancer { Told = told });
        dancer.Add(
            new ClipPlayer
            {
                Clip = dance,
                Speed = speed,
                StartsAlone = true,
            }
        );
        using var play = new Playthrough(dancer) { FrameTime = frame };
        play.Step((int)MathF.Round((speed == 8 ? 1 : 2) / frame) + 1);
        Assert.Equal(expected, string.Join(" ", told));
    }

    private sealed class Dancer : Component
    {
        public required List<string> Told { get; set; }

        public void Step(string name) => Told.Add(name);
    }

    /// <summary>Noodles follow two floats; half-way between two clips both count the same.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(-1, 0, -1)]
    [InlineData(0.5f, 0, 0.5f)]
    [InlineData(0, 1, 5)]
    [InlineData(0, 0.5f, 2.5f)]
    public void FloatsMixClips(float x, float y, float lid)
    {
        var (play, box, animator) = Start(
            new AnimatorStates().Add(
                new("stir", null)
                {
                    Mix =
                    [
                        (Slide("middle", 1, 0, 0), default),
                        (Slide("left", 1, -1, -1), new(-1, 0)),
                        (Slide("right", 1, 1, 1), new(1, 0)),
                        (Slide("up", 1, 5, 5), new(0, 1)),
                    ],
                    MixX = "dirX",
                    MixY = "dirY",
                }
            )
        );
        using var _ = play;
        animator.Set("dirX", x);
        animator.Set("dirY", y);
        play.Step(2);
        Assert.Equal(lid, box["lid"].At.X, 0.001f);
    }
}
