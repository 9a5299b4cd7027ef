namespace Engine.Tests;

public class TouchTests
{
    /// <summary>A board that can be dragged, on it a tomato that wants to be pressed; a plate on the right.</summary>
    private static (Playthrough Play, List<string> Lines, SceneObject Tomato) Table()
    {
        var lines = new List<string>();
        var table = new SceneObject("table");
        table.Add(new SceneObject("camera") { At = new(0, 0, -5) }).Add<Camera>();

        var board = table.Add(new SceneObject("board"));
        board.Add(
            new TouchArea
            {
                Released = _ => lines.Add("board released"),
                DragBegun = _ => lines.Add("board drag begins"),
                Dragged = touch => lines.Add($"board dragged by {touch.Way.X}"),
                DragEnded = _ => lines.Add("board drag ends"),
            }
        );
        var tomato = board.Add(new SceneObject("tomato") { At = new(-1, 0, 0) });
        tomato.Add(new BoxCollider());
        tomato.Add(
            new TouchArea
            {
                Pressed = touch => lines.Add($"tomato pressed at {touch.Point.Z:0.0}"),
                Clicked = _ => lines.Add("tomato clicked"),
                Entered = _ => lines.Add("tomato entered"),
                Left = _ => lines.Add("tomato left"),
            }
        );
        var plate = table.Add(new SceneObject("plate") { At = new(1, 0, 0) });
        plate.Add(new BallCollider());
        plate.Add(
            new TouchArea { Entered = _ => lines.Add("plate entered"), Clicked = _ => lines.Add("plate clicked") }
        );
        return (new Playthrough(table), lines, tomato);
    }

    [Fact]
    public void ATouchClimbsToItsHandlerAndStaysWithIt()
    {
        var (play, lines, tomato) = Table();
        using var _ = play;
        var hand = play.Game.Hand;
        Vector2 start = new(370, 360),
            aside = start + new Vector2(5, 0),
            end = new(910, 360); // of 1280 x 720

        hand.Press(0, start);
        hand.Move(0, aside);
        play.Step();
        Assert.Equal(["tomato entered", "tomato pressed at -0.5"], lines); // five pixels are no drag yet

        lines.Clear();
        tomato.Get<BoxCollider>()!.IsOn = false;
        hand.Move(0, new(500, 360));
        hand.Move(0, end);
        play.Step();
        Assert.Equal(["tomato left", "plate entered", "board drag begins", "board dragged by 540"], lines);

        lines.Clear();
        play.Step();
        Assert.Empty(lines);
        hand.Release(0, end);
        play.Step();
        Assert.Equal(["board released", "board drag ends"], lines);
        Assert.True(Pointer.WentUp);
    }

    /// <summary>Two children begin to cut in the same picture of a slow computer: the first one plays on.</summary>
    [Fact]
    public void WhoComesAtTheSameTimeTakesNothingAway()
    {
        var (play, _, _) = Table();
        using var __ = play;
        var hand = play.Game.Hand;
        hand.Press(1, new(640, 600));
        hand.Press(2, new(640, 600));
        for (int y = 600; y > 300; y -= 100)
        {
            play.Step();
            Assert.Equal((true, false, new Vector2(640, y)), (Pointer.IsDown, Pointer.WentUp, Pointer.At));
            hand.Move(1, new(640, y - 100));
            hand.Move(2, new(640, y - 100));
        }
    }

    /// <summary>Ten quick taps between two frames, as touch pads send them, while a hand rests on the table.</summary>
    [Theory]
    [InlineData(640, 20)]
    [InlineData(640, 160)]
    public void NoTapIsLost(int right, int up)
    {
        var (play, lines, _) = Table();
        using var __ = play;
        var worktop = SceneObject.Create("worktop");
        worktop.At = new(0, 0, 2);
        worktop.Add(new BoxCollider { Size = new(20, 20, 0.1f) });
        worktop.Add(new TouchArea { Pressed = _ => lines.Add("worktop twinkles") });
        var hand = play.Game.Hand;
        hand.Press(7, new(right, up));
        for (int i = 0; i < 10; i++)
        {
            hand.Press(0, new(370, 360));
            hand.Release(0, new(370, 360));
        }
        hand.KeyDown(Key.Space);
        hand.KeyUp(Key.Space);

        int tosses = 0,
            presses = 0;
        for (int i = 0; i < 30; i++)
        {
            play.Step();
            tosses += (int)Pointer.Tilt.Z;
            if (Pointer.WentDown && Pointer.At.Y == 360)
                presses++;
        }
        Assert.Equal(10, lines.Count(line => line == "tomato clicked"));
        Assert.Equal(10, presses);
        Assert.Equal(1, tosses);
        Assert.False(Keys.IsDown(Key.Space));

        hand.Press(0, new(370, 360));
        play.Step();
        Assert.Equal(1, Pointer.Count);
        hand.LoseFocus();
        play.Step();
        Assert.Equal(0, Pointer.Count);
    }

    /// <summary>Five pictures a second, a child that taps seven times in one: the game keeps up with it, and a key comes at once.</summary>
    [Fact]
    public void ASlowComputerDoesNotAnswerLaterAndLater()
    {
        var (play, lines, _) = Table();
        using var __ = play;
        play.FrameTime = 0.2f;
        var hand = play.Game.Hand;
        for (int taps = 0; Time.Real < 20; play.Step())
        for (; taps < 7 * (Time.Real + play.FrameTime); taps++)
        {
            hand.Press(0, new(370, 360));
            hand.Release(0, new(370, 360));
        }
        hand.KeyDown(Key.Escape);
        play.Step();
        Assert.True(Keys.WentDown(Key.Escape));
        Assert.InRange(lines.Count(line => line == "tomato clicked"), 45, 50); // one every other frame

        hand.Press(0, new(910, 360)); // it means something else now
        hand.Release(0, new(910, 360));
        play.Wait(1.2f);
        Assert.Contains("plate clicked", lines);
    }

    /// <summary>Three children stroke about, some with short strokes, some without ever lifting their fingers.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(40)]
    [InlineData(int.MaxValue)]
    public void ASlowComputerKeepsUpWithManyHands(int length)
    {
        var (play, lines, _) = Table();
        using var __ = play;
        play.FrameTime = 0.2f;
        var hand = play.Game.Hand;
        for (int moves = 0; Time.Real < 20; play.Step())
        for (; moves < 60 * (Time.Real + play.FrameTime); moves++)
        for (int finger = 1; finger <= 3; finger++)
        {
            var at = new Vector2(640, 100 + 40 * finger) + 300 * new Vector2(MathF.Sin(0.1f * moves + finger), 0);
            if (moves % length == 0)
                hand.Press(finger, at);
            hand.Move(finger, at);
            if (moves % length == length - 1)
                hand.Release(finger, at);
        }
        for (int finger = 1; finger <= 3; finger++)
            hand.Release(finger, default);
        play.Wait(1.2f);
        lines.Clear();
        hand.Press(1, new(910, 360));
        hand.Release(1, new(910, 360));
        play.Wait(0.6f);
        Assert.Contains("plate clicked", lines);
    }
}
