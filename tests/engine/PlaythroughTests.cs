namespace Engine.Tests;

public class PlaythroughTests
{
    private static SceneObject Thing(string name, Vector3 at, TouchArea? touches = null, float size = 0.2f)
    {
        var thing = new SceneObject(name) { At = at };
        thing.Add(new BallCollider { Radius = size / 2 });
        if (touches != null)
            thing.Add(touches);
        return thing;
    }

    /// <summary>Without a camera the first `camera_` node shows the template.</summary>
    private static SceneObject Table(params SceneObject[] things)
    {
        var table = new SceneObject("table");
        table
            .Add(new SceneObject("marks"))
            .Add(new SceneObject("camera_table") { At = new(0, 0, 3), Angles = new(0, 180, 0) });
        foreach (var thing in things)
            table.Add(thing);
        return table;
    }

    [Theory]
    [InlineData("press lemon; rub 2; wait 1; release", 2)]
    [InlineData("press lemon; wait 1; rub 1; release; rub 1", 1)]
    [InlineData("drag lemon bowl 0.5", 0.5f)]
    [InlineData("swipe 640,50 bowl 1", 0)] // past the lemon
    [InlineData("tap lemon; key Space", 0)]
    public void RubbingTakesItsTime(string script, float seconds)
    {
        float rubbed = 0;
        using var play = new Playthrough(
            Table(
                Thing("lemon", Vector3.Zero, new TouchArea { Rubbed = () => rubbed += Time.Delta }),
                Thing("bowl", new(0.5f, 0, 0))
            )
        );
        play.Do(script);
        Assert.InRange(rubbed, seconds - 0.06f, seconds + 0.03f);
    }

    [Fact]
    public void AFingerTouchesOnlyWhatAChildCouldTouch()
    {
        var dropped = Vector3.Zero;
        var egg = Thing("egg(Clone)", Vector3.Zero);
        egg.Add(
            new TouchArea { Dragged = touch => egg.WorldAt = touch.Point, DragEnded = touch => dropped = touch.Point }
        );
        using var play = new Playthrough(
            Table(
                egg,
                Thing("bowl", new(0.5f, 0.1f, 0.1f)),
                Thing("cup", new(-0.3f, 0, 0)),
                Thing("lid", new(-0.27f, 0, 0.3f), size: 0.3f)
            )
        );

        play.Drag("egg", "bowl", 0.5f);
        Assert.InRange(Vector3.Distance(dropped, new(0.5f, 0.1f, 0.1f)), 0, 0.001f); // at the depth where the egg was taken

        Assert.Contains("\"lid\" lies over it", Assert.Throws<ScriptException>(() => play.Tap("cup")).Message);
        egg.IsOn = false;
        Assert.Throws<ScriptException>(() => play.Tap(egg));
        Assert.Throws<ScriptException>(() => play.Tap("spoon"));
        Assert.Throws<ScriptException>(() => play.Do("stir bowl"));
    }
}
