namespace Engine.Tests;

/// <summary>One hand plays on a touch screen, the other one lies on the glass.</summary>
public class RestingHandTests
{
    private const int Mouse = 0,
        Finger = 1,
        Palm = 2; // and the next ones
    private static readonly Vector2 pear = new(640, 360), // of 1280 x 720
        plum = new(640, 60),
        fig = new(300, 190);

    /// <summary>A pear in the middle, a plum at the lower edge, a fig a little above it, all on a wide board.</summary>
    private static (Playthrough Play, List<string> Lines) Table()
    {
        var lines = new List<string>();
        var table = new SceneObject("table");
        table.Add(new SceneObject("camera") { At = new(0, 0, -5) }).Add(new Camera { HalfHeight = 3.6f });
        table.Add(new SceneObject("board") { At = new(0, 0, 1) }).Add(new BoxCollider { Size = new(20, 20, 0.1f) });
        foreach (var (name, place) in new[] { ("pear", pear), ("plum", plum), ("fig", fig) })
        {
            var fruit = table.Add(new SceneObject(name) { At = new((place - pear) / 100, 0) });
            fruit.Add(new BallCollider { Radius = 0.4f });
            fruit.Add(
                new TouchArea
                {
                    Pressed = _ => lines.Add($"{name} pressed"),
                    Dragged = touch => lines.Add($"{name} dragged by {touch.Way.X:0}"),
                    Released = _ => lines.Add($"{name} released"),
                }
            );
        }
        return (new Playthrough(table), lines);
    }

    public static TheoryData<string, Vector2[]> Hands =>
        new()
        {
            { "thumb", [new(50, 40)] },
            { "thumb beside the fig", [fig - new Vector2(0, 52)] },
            { "palm", [new(900, 20), new(960, 70), new(1010, 110), new(1040, 30)] },
            { "both corners", [new(40, 40), new(1240, 40)] },
            { "from the side and from above", [new(15, 500), new(800, 700)] },
        };

    /// <summary>It came long before the finger, just before it, with it, or while the finger drags.</summary>
    [Theory]
    [MemberData(nameof(Hands))]
    public void ARestingHandChangesNothing(string name, Vector2[] hand)
    {
        _ = name;
        foreach (float before in new[] { 5, 0.5f, 0, -0.5f })
        {
            var (play, lines) = Table();
            using var _ = play;
            if (before < 0)
                PressPear();
            play.Wait(Math.Abs(before));
            for (int i = 0; i < hand.Length; i++)
                play.Game.Hand.Press(Palm + i, hand[i]);
            play.Wait(Math.Max(before, 0));
            if (before >= 0)
                PressPear();

            for (int strokes = 0; strokes < 2; strokes++)
            {
                for (int i = 0; i <= 60; i++)
                    Drag(pear + new Vector2(5 * i, 0));
                Assert.True(Pointer.IsDown);
                Assert.Equal(pear + new Vector2(300, 0), Pointer.At);
                Assert.Equal("pear dragged by 5", lines[^1]);

                play.Game.Hand.Release(Finger, Pointer.At);
                play.Step();
                Assert.True(Pointer.WentUp);
                Assert.Equal("pear released", lines[^1]);
                if (strokes == 0)
                    PressPear();
            }
            play.Wait(3);
            Assert.Equal((false, 0), (Pointer.IsDown, Pointer.Count));

            void PressPear()
            {
                play.Game.Hand.Press(Finger, pear);
                play.Step(2);
            }

            void Drag(Vector2 to)
            {
                play.Game.Hand.Move(Finger, to);
                for (int i = 0; i < hand.Length; i++) // it isn't quite still
                    play.Game.Hand.Move(Palm + i, hand[i] + 9 * new Vector2(MathF.Sin(to.X), MathF.Cos(to.X)));
                play.Step();
            }
        }
    }

    /// <summary>A step that begins to listen hears a child that is already at it.</summary>
    [Theory]
    [InlineData(Finger)]
    [InlineData(Mouse)]
    public void WhoIsAlreadyAtItBeginsAnew(int finger)
    {
        var (play, lines) = Table();
        using var _ = play;
        play.Game.Hand.Press(finger, pear - new Vector2(300, 0));
        Stroke(-300, -100);
        Pointer.BeginAnew();
        play.Step();
        Assert.Equal((true, false, false), (Pointer.WentUp, Pointer.WasLifted, Pointer.IsDown));

        play.Wait(1);
        Assert.False(Pointer.IsDown);
        Stroke(-100, 0);
        Stroke(0, 40);
        Assert.True(Pointer.IsDown);
        play.Game.Hand.Release(finger, pear);
        play.Step();
        Assert.True(Pointer.WasLifted);

        void Stroke(int from, int to)
        {
            for (int x = from; x <= to; x += 5)
            {
                play.Game.Hand.Move(finger, pear + new Vector2(x, 0));
                play.Step();
            }
        }
    }

    /// <summary>
    /// At the edge, too, a finger is answered at once. Seconds that it stays there, alone or beside a hand that comes after
    /// one, until it counts as lifted.
    /// </summary>
    [Theory]
    [InlineData("plum", Finger, false, 2.1f, 2.5f)]
    [InlineData("plum", Finger, true, 1, 1.1f)]
    [InlineData("plum", Mouse, true, 60, null)]
    [InlineData("horn", Finger, true, 9, null)] // it wants to be held
    public void AFingerAtTheEdgeMeansIt(string thing, int finger, bool handComes, float still, float? gone)
    {
        var (play, lines) = Table();
        using var _ = play;
        if (thing == "horn")
            play.Named("plum").Add<Horn>();
        play.Game.Hand.Press(finger, plum);
        play.Step();
        Assert.True(Pointer.WentDown);
        Assert.Equal(["plum pressed"], lines);

        play.Wait(1);
        if (handComes)
            play.Game.Hand.Press(Palm, new(40, 40));
        play.Wait(still - 1);
        Assert.True(Pointer.IsDown);
        Assert.Equal(["plum pressed"], lines);
        if (gone is not { } end)
            return;
        play.Wait(end - still);
        Assert.Equal("plum released", lines[^1]);

        var way = new Vector2(5, 0); // it meant it after all
        for (int i = 0; i <= 40; i++, play.Step())
            play.Game.Hand.Move(finger, plum + i * way);
        Assert.Equal("plum dragged by 5", lines[^1]);
        Assert.Equal(plum + 40 * way, Pointer.At);
    }

    private sealed class Horn : Component, IHeldDown;

    /// <summary>
    /// Seconds that a finger holds something in the middle of the table, alone or beside another hand. What it has carried there
    /// perhaps pours: that has time.
    /// </summary>
    [Theory]
    [InlineData(false, false, 11.5f, 12.5f)]
    [InlineData(false, true, 2.8f, 3.2f)]
    [InlineData(true, true, 9.5f, 10.5f)]
    public void OneHandHoldsWhileTheOtherOneWorks(bool carries, bool otherPlays, float still, float gone)
    {
        var (play, lines) = Table();
        using var _ = play;
        play.Game.Hand.Press(Finger, carries ? fig : pear);
        play.Step(2);
        play.Game.Hand.Move(Finger, pear);
        play.Wait(still);
        if (otherPlays)
            play.Game.Hand.Press(Palm, new(900, 500));
        play.Step(2);
        if (otherPlays)
            play.Game.Hand.Move(Palm, new(1000, 500));
        play.Step(2);
        Assert.DoesNotContain(lines, line => line.EndsWith("released"));
        play.Wait(gone - still);
        Assert.EndsWith("released", lines[^1]);
    }

    /// <summary>Some children hold a button down until something happens. A hand that lies on it while the other one plays means nothing.</summary>
    [Theory]
    [InlineData(20, false, 1)]
    [InlineData(2, true, 1)]
    [InlineData(4, true, 0)]
    public void AButtonAtTheEdgeIsClickedByAFingerNotByAHand(float seconds, bool isPlayed, int clicks)
    {
        using var play = new Playthrough();
        int heard = 0;
        var canvas = SceneObject.Create("canvas");
        canvas.Add<Canvas>();
        var button = canvas.Add("button");
        button.Add(new Picture { Size = new(100) }).PutAt(Align.BottomLeft, new(60, 60));
        button.Add(new Button()).Clicked += () => heard++;
        play.Step();

        play.Game.Hand.Press(Finger, new(60, 60));
        play.Wait(seconds);
        if (isPlayed)
            play.Tap(pear);
        play.Game.Hand.Release(Finger, new(60, 60));
        play.Step(2);
        Assert.Equal(clicks, heard);
    }

    /// <summary>In a slow frame one finger lifts and the next one presses: whoever asks sees one after the other.</summary>
    [Fact]
    public void NobodyHearsAReleaseAndAPressAtOnce()
    {
        var (play, _) = Table();
        using var __ = play;
        play.Game.Hand.Press(Finger, pear);
        play.Step();
        play.Game.Hand.Release(Finger, pear);
        play.Game.Hand.Press(Palm, plum);
        play.Step();
        Assert.Equal((true, false), (Pointer.WentUp, Pointer.WentDown));
        play.Step();
        Assert.Equal((false, true), (Pointer.WentUp, Pointer.WentDown));
    }
}
