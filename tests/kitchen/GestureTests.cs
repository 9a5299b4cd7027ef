/*
 * Plays fingers on a simulated screen and checks what the slide, spin, circle, tap and drag
 * components tell their listeners. Create puts a detector on an area below its receiver; Spins,
 * Rounds and Taps write down the calls they get, and the tests compare those lists. The drag tests
 * place a ball before a main camera instead and press it by its name. Each test opens its
 * Playthrough before it makes objects, and turns are measured round the middle of the window,
 * (640, 360) at first.
 */
using Kelvo.Zanbo;
using Kitchen.Blocks.Dragging;

namespace Tests.Cooking;

public class GestureTests
{
    private sealed class Spins : SpinInputReceiver
    {
        public readonly List<float> Steps = [];
        public bool IsDown;

        /// <summary>
        /// Keeps the last step and drops the sum, so a test sees how a turn was split up.
        /// </summary>
        public override void OnSpinInputReceived(float lastSpinAngle, float accumulatedSpinAngle) =>
            Steps.Add(lastSpinAngle);

        public override void OnPointerInputReceived(bool isDown) => IsDown = isDown;
    }

    private sealed class Rounds : CircularInputReceiver
    {
        public readonly List<float> Steps = [];

        public override void OnCircularInputReceived(float angle) => Steps.Add(MathF.Round(angle));
    }

    private sealed class Taps : MultiTapInputReceiver
    {
        public readonly List<int> Told = []; // 0: a single tap

        public override void OnTapInputReceived(Touch touch) => Told.Add(0);

        /// <summary>
        /// The count stands beside the 0 of a single tap, so one list shows both kinds of call in
        /// their order.
        /// </summary>
        public override void OnMultiTapInputReceivedCompleted(IReadOnlyList<Vector2> tapList) =>
            Told.Add(tapList.Count);
    }

    /// <summary>A rectangle in the middle of the screen with its receiver above it.</summary>
    private static (TReceiver, TDetector) Create<TReceiver, TDetector>(TDetector detector)
        where TReceiver : Component, new()
        where TDetector : Component
    {
        var canvas = SceneObject.Create("canvas");
        canvas.Add<Canvas>();
        // The receiver is made first and the detector is added last, on a child, so its receiver
        // and the size of its area are there when it begins.
        var receiver = canvas.Add(new SceneObject("receiver")).Add<TReceiver>();
        receiver.Object.Add(new Element());
        // In a window of 1280 by 720 the area reaches from 490 to 790 across and from 210 to 510
        // in height.
        receiver.Object.Add(new SceneObject("area")).Add(new Element { Size = new(300) });
        return (receiver, receiver.Object["area"].Add(detector));
    }

    [Fact]
    public void ASecondFingerDoesntSpoilASlide()
    {
        using var play = new Playthrough();
        var (slide, _) = Create<SlideInputReceiver, SlideInputDetector>(new SlideInputDetector());
        var first = play.Press(new Vector2(600, 300));
        first.MoveTo(new Vector2(630, 290), 0);
        // The second finger also lands on the area. If it counted, the distance would no longer be
        // (630 - 600, 290 - 300) = (30, -10), and its release would end the slide.
        var second = play.Press(new Vector2(700, 400));
        second.MoveTo(new Vector2(500, 400), 0);
        second.Release();
        Assert.True(slide.isPointerDown);
        Assert.Equal(new Vector2(30, -10), slide.accumulatedDistance);
        first.Release();
        Assert.False(slide.isPointerDown);
    }

    [Fact]
    public void ASecondFingerDoesntSpoilATurn()
    {
        using var play = new Playthrough();
        // The limit of 360 leaves room for the half turn, so the release ends the press and not
        // the limit.
        var (spins, _) = Create<Spins, SpinInputDetector>(
            new SpinInputDetector { spinDirection = SpinDirection.both, rotationLimitation = 360 }
        );
        Turn();
        Assert.Equal([90, 90], spins.Steps.Select(angle => (int)MathF.Round(angle)));
        Assert.False(spins.IsDown);

        // The first area has to go, or the next turn would meet two areas on the same spot.
        spins.Object.DestroyNow();
        var (rounds, area) = Create<Rounds, CircularInputDetector>(new CircularInputDetector());
        area.inputReceiver = rounds;
        Turn();
        Assert.Equal([90, 90], rounds.Steps);

        void Turn()
        {
            // The first finger goes from 0 to 90 and on to 180 degrees, two steps of 90. The
            // second moves in between and must add none.
            var first = play.Press(new Vector2(740, 360)).MoveTo(new Vector2(640, 460), 0);
            play.Press(new Vector2(560, 360)).MoveTo(new Vector2(560, 280), 0).Release();
            first.MoveTo(new Vector2(540, 360), 0).Release();
        }
    }

    /// <summary>Its step was over before the child let go: the next time a finger is felt again, also another one.</summary>
    [Fact]
    public void ASlideEndsWhenItsAreaGoes()
    {
        using var play = new Playthrough();
        var (slide, area) = Create<SlideInputReceiver, SlideInputDetector>(new SlideInputDetector());
        // The wrist rests outside the area, so the finger on the area isn't the only one down.
        var wrist = play.Press(new Vector2(5, 5));
        var finger = play.Press("area");
        // This ends the slide at once, without a step of play. The finger lets go while the area
        // is off.
        area.Object.IsOn = false;
        Assert.False(slide.isPointerDown);
        finger.Release();
        wrist.Release();
        area.Object.IsOn = true;
        play.Press("area");
        Assert.True(slide.isPointerDown);
    }

    [Fact]
    public void ATurnEndsWhenItsAreaGoes()
    {
        using var play = new Playthrough();
        var (turn, area) = Create<Spins, SpinInputDetector>(new SpinInputDetector());
        play.Press("area");
        Assert.True(turn.IsDown);
        area.Object.IsOn = false;
        Assert.False(turn.IsDown);
    }

    private sealed class Spoon : BaseDrag
    {
        /// <summary>
        /// Goes just where the drag says, so the object's place shows whether it was carried.
        /// </summary>
        protected override void OnDraging(Vector3 posi) => Object.WorldAt = posi;
    }

    private sealed class Swept : Component
    {
        public readonly MouseSlideDetector Stroke = new();

        /// <summary>
        /// Asked in each frame for its effect on Stroke; the answer is dropped, since the test
        /// reads Stroke.Started.
        /// </summary>
        protected override void Update() => Stroke.HasCrossed(Object, Vector3.UnitX);
    }

    /// <summary>Children begin before they are asked: whatever begins to listen hears the finger that is there, as it moves on.</summary>
    [Theory]
    [InlineData("slides")]
    [InlineData("turns")]
    [InlineData("is carried")]
    [InlineData("is carried over the table")]
    [InlineData("is swept aside")]
    public void WhoIsAlreadyAtItIsHeard(string what)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true });
        var thing = SceneObject.Create("thing");
        thing.At = 2 * Vector3.UnitZ;
        thing.Add(new BallCollider { Radius = 0.4f });
        // Both drag components are there from the start but are allowed to drag only in their own
        // case, when the finger is already down.
        var spoon = thing.Add(new Spoon { isCanDrag = false });
        var bowl = thing.Add(new PlaneDragging());
        play.Step();
        var finger = play.Press("thing").MoveTo(Window.Size / 2 + new Vector2(40, 0), 0.1f);
        // Each case leaves here how to ask its listener, so the same checks serve them all.
        Func<bool> isHeard;
        switch (what)
        {
            case "slides":
                var slides = thing.Add(new SlideInputReceiver());
                thing.Add(new SlideInputDetector { slideInputReceiver = slides });
                isHeard = () => slides.isPointerDown;
                break;
            case "turns":
                var turns = thing.Add(new Spins());
                thing.Add(new SpinInputDetector { inputReceiver = turns });
                isHeard = () => turns.IsDown;
                break;
            case "is carried":
                spoon.isCanDrag = true;
                isHeard = () => spoon.isDrag;
                break;
            case "is carried over the table":
                bowl.Draggable = true;
                isHeard = () => bowl.IsDragging;
                break;
            default:
                var swept = thing.Add(new Swept());
                isHeard = () => swept.Stroke.Started;
                break;
        }
        // A resting finger isn't heard, even after two frames; it takes the movement of 80 to the
        // left.
        play.Step(2);
        Assert.False(isHeard());
        finger.MoveTo(Window.Size / 2 - new Vector2(40, 0), 0.2f);
        Assert.True(isHeard());
    }

    [Fact]
    public void WhatVanishesFromTheHandLiesStillWhenItComesBack()
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true });
        var spoon = SceneObject.Create("spoon").Add(new Spoon()).Object;
        spoon.At = 2 * Vector3.UnitZ;
        spoon.Add(new BallCollider { Radius = 0.2f });
        play.Step();
        var finger = play.Press("spoon").MoveTo(new Vector2(700, 400), 0.1f);
        Assert.True(spoon.At.X > 0);
        // The release comes while the spoon is off. The drag must be over nonetheless when it is
        // on again, or the next move of the pointer would carry it along.
        spoon.IsOn = false;
        finger.Release();
        spoon.IsOn = true;
        var place = spoon.At;
        play.Game.Hand.Move(0, new Vector2(300, 100)); // a mouse without its button
        play.Step();
        Assert.Equal(place, spoon.At);
    }

    /// <summary>Clockwise is negative; the way from 350 to 10 degrees is short.</summary>
    [Theory]
    [InlineData(SpinDirection.both, 350, 10, 20)]
    [InlineData(SpinDirection.both, 10, 350, -20)]
    [InlineData(SpinDirection.clockwise, 350, 10, null)]
    [InlineData(SpinDirection.clockwise, 90, 60, -30)]
    public void SpinningIsMeasuredAcrossTheTop(SpinDirection counts, float from, float to, int? step)
    {
        using var play = new Playthrough();
        var (spins, _) = Create<Spins, SpinInputDetector>(
            new SpinInputDetector { spinDirection = counts, rotationLimitation = 25 }
        );
        play.Step();
        // From 350 to 10 the plain difference is -340; a whole turn added makes it 20. From 10 to
        // 350 it is -20 likewise.
        play.Press(At(from)).MoveTo(At(to), 0);
        // No step is expected where only clockwise counts and the finger goes the other way.
        Assert.Equal(step == null ? [] : [step.Value], spins.Steps.Select(angle => (int)MathF.Round(angle)));
        Assert.Equal(step is null or > -25, spins.IsDown); // beyond the limit the press is over

        static Vector2 At(float angle) =>
            new Vector2(640, 360)
            + 100 * new Vector2(MathF.Cos(angle * MathF.PI / 180), MathF.Sin(angle * MathF.PI / 180));
    }

    /// <summary>The window may be made larger between two presses.</summary>
    [Fact]
    public void ACircleIsMeasuredRoundTheMiddleOfToday()
    {
        using var play = new Playthrough();
        var (spins, turning) = Create<Spins, SpinInputDetector>(
            new SpinInputDetector { spinDirection = SpinDirection.both, rotationLimitation = 360 }
        );
        // This press lets the detector meet the old middle. Measured from (640, 360), the turn
        // after the resize would be about 18 degrees instead of 90.
        play.Press("area").Release();
        Window.Size = new(1920, 1080);
        play.Step();
        play.Press(new Vector2(1060, 540)).MoveTo(new Vector2(960, 640), 0);
        Assert.Equal([90], spins.Steps.Select(angle => (int)MathF.Round(angle)));

        turning.Object.DestroyNow();
        var (rounds, area) = Create<Rounds, CircularInputDetector>(new CircularInputDetector());
        area.inputReceiver = rounds;
        play.Press("area").Release();
        Window.Size = new(1280, 720);
        play.Step();
        play.Press(new Vector2(740, 360)).MoveTo(new Vector2(640, 460), 0);
        Assert.Equal([90], rounds.Steps);
    }

    /// <summary>Either way round counts; through the middle nobody goes round.</summary>
    [Fact]
    public void ARoundEndsInTheMiddle()
    {
        using var play = new Playthrough();
        var (rounds, area) = Create<Rounds, CircularInputDetector>(new CircularInputDetector());
        area.inputReceiver = rounds;
        play.Step();
        var finger = play.Press(new Vector2(740, 360));
        // The finger goes from 0 to 90, 180 and back to 90 degrees: three steps of 90, the last
        // without a minus sign. (640, 380) is only 20 from the middle and ends the round, so the
        // way back to 0 degrees adds nothing.
        foreach (var way in (Vector2[])[new(640, 460), new(540, 360), new(640, 460), new(640, 380), new(740, 360)])
            finger.MoveTo(way, 0);
        Assert.Equal([90, 90, 90], rounds.Steps);
    }

    [Fact]
    public void SeveralTapsMakeAGesture()
    {
        using var play = new Playthrough();
        // Two taps are told singly, the third completes the gesture with a list of 3, and the
        // fourth is told as 4: the list goes on growing once the count is reached.
        var (taps, _) = Create<Taps, MultiTapInputDetector>(new MultiTapInputDetector { multiTapCount = 3 });
        for (int i = 0; i < 4; i++)
            play.Tap("area");
        Assert.Equal([0, 0, 3, 4], taps.Told);
    }
}
