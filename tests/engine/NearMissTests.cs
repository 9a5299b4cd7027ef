namespace Engine.Tests;

public class NearMissTests
{
    private const float Size = 0.1f; // radius of a ball, in halves of the picture's height

    private sealed class Floor : Component, IPressed, IBackground
    {
        void IPressed.Pressed(Touch touch) { }
    }

    /// <summary>On a floor that answers everywhere, two balls side by side, and above the first one a button.</summary>
    private static (Playthrough Play, List<string> Taken) Table()
    {
        var taken = new List<string>();
        var table = new SceneObject("table");
        table.Add(new SceneObject("camera") { At = new(0, 0, -5) }).Add(new Camera { HalfHeight = 1 });
        var floor = table.Add(new SceneObject("floor") { At = new(0, 0, 1) });
        floor.Add(new BoxCollider { Size = new(9, 9, 0.1f) });
        floor.Add<Floor>();
        Put("first", 0);
        Put("second", 0.4f);
        table.Add(new SceneObject("canvas")).Add<Canvas>();
        var button = table["canvas"].Add(new SceneObject("button"));
        button.Add(new Element { Size = new(Canvas.Height * Size), Place = new(0, Canvas.Height / 4) });
        button.Add(new Button()).Clicked += () => taken.Add("button");
        return (new Playthrough(table), taken);

        void Put(string name, float x)
        {
            var ball = table.Add(new SceneObject(name) { At = new(x, 0, 0) });
            ball.Add(new BallCollider { Radius = Size });
            ball.Add(new TouchArea { Pressed = _ => taken.Add(name) });
        }
    }

    /// <summary>Where the finger comes down, in halves of the picture's height from the first ball's middle.</summary>
    [Theory]
    [InlineData(0, -0.2f, "first")]
    [InlineData(-0.15f, 0.15f, "first")]
    [InlineData(0, -0.25f, "")] // too far away
    [InlineData(0.18f, 0, "first")]
    [InlineData(0.22f, 0, "second")] // that one is nearer
    [InlineData(0.09f, 0, "first")]
    [InlineData(0, 0.45f, "button")]
    [InlineData(0, 0.37f, "")] // a button keeps its own area
    public void AFingerBesideAThingTakesIt(float x, float y, string expected)
    {
        var (play, taken) = Table();
        using var _ = play;
        play.Step();
        play.Tap(Window.Size / 2 + new Vector2(x, y) * Window.Size.Y / 2);
        Assert.Equal(expected, string.Join(", ", taken));
    }

    /// <summary>What is taken beside its edge doesn't jump, and soon it is where the finger is.</summary>
    [Fact]
    public void TheThingCatchesUpWithTheFinger()
    {
        var (play, _) = Table();
        using var _ = play;
        play.Step();
        Vector2 middle = Window.Size / 2,
            beside = middle - new Vector2(0, 0.2f * Window.Size.Y / 2);
        var hand = play.Game.Hand;
        hand.Press(0, beside);
        play.Step();
        var taken = Pointer.At;
        Assert.InRange(Vector2.Distance(taken, middle), 0, Size * Window.Size.Y / 2);
        play.Wait(0.5f);
        Assert.Equal(taken, Pointer.At);

        var last = taken;
        for (var at = beside; at.X < beside.X + 200; at.X += 10)
        {
            hand.Move(0, at);
            play.Step();
            Assert.InRange(Vector2.Distance(Pointer.At, last), 0, 15);
            last = Pointer.At;
        }
        Assert.Equal(beside.Y, last.Y);
        hand.Release(0, beside);
    }
}
