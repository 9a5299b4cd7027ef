/*
 * Tests behaviours that hang on scene objects by building a small scene, letting time pass and
 * reading the objects afterwards. A Playthrough supplies the scene and the clock: Step advances by
 * frames, Wait by seconds. Nothing moves between these calls, so their order is part of what each
 * test checks.
 */
namespace Kelvo.Zanbo.Tests;

public class BehaviourTests
{
    private sealed class Wind : Component
    {
        /// <summary>
        /// Each frame adds one unit along X and 10 degrees around Y, so three frames bring the boat
        /// to X = 3 and 30 degrees.
        /// </summary>
        protected override void Update()
        {
            Object.WorldAt += Vector3.UnitX;
            Object.WorldAngles += new Vector3(0, 10, 0);
        }
    }

    [Fact]
    public void ALockedThingStaysWhileItsParentMoves()
    {
        using var play = new Playthrough();
        var boat = SceneObject.Create("boat");
        boat.Add<Wind>();
        var flag = SceneObject.Create("flag", boat);
        flag.At = new(1, 2, 3);
        var hold = flag.Add(new AnimationLock { LockPosition = true });
        play.Step(3);
        Assert.True(flag.WorldAt.IsNear(new(1, 2, 3)));
        Assert.Equal(30, flag.WorldAngles.Y, 0.01f);

        hold.LockPosition = false;
        // The angle to hold is the one at this moment, 30 degrees. The boat turns on to 60 in the
        // next three frames, and the flag must not follow, though its place is free again.
        hold.LockRotation = true; // from now on
        play.Step(3);
        Assert.NotEqual(1, flag.WorldAt.X, 0.1f);
        Assert.Equal(30, flag.WorldAngles.Y, 0.01f);
    }

    /// <summary>
    /// The canvas is 768 high. 1280 by 720 gives 768 * 1280 / 720 = 1365.33, which is used in full.
    /// 2400 by 1080 would give about 1707 and is held at 2 * 768 = 1536.
    /// </summary>
    [Theory]
    [InlineData(2400, 1080, 1536)] // twice the canvas's height
    [InlineData(2160, 1080, 1536)]
    [InlineData(1280, 720, 1365.33f)] // all of it
    public void TheInterfaceStaysTogetherInAVeryWideWindow(int width, int height, float expected)
    {
        using var play = new Playthrough();
        var canvas = SceneObject.Create("canvas");
        canvas.Add<Canvas>();
        var hud = SceneObject.Create("hud", canvas).Add<Element>();
        hud.Object.Add<UIScreenBoundary>();
        play.Step();
        // The size changes after a first frame, so the boundary has to follow a window that is
        // resized while it runs.
        Window.Size = new(width, height);
        play.Step();
        Assert.Equal((expected, 768), (MathF.Round(hud.Area.Size.X, 2), hud.Area.Size.Y));
        Assert.True(hud.Object.WorldAt.IsNear(new(width / 2f, height / 2f, 0)));
    }

    [Fact]
    public void AReminderComesBack()
    {
        using var play = new Playthrough();
        var arrow = SceneObject.Create("arrow");
        var reminder = SceneObject
            .Create("reminder")
            .Add(
                new Reminder
                {
                    targetObj = arrow,
                    InitDelay = 1,
                    ActivateDelay = 2,
                }
            );
        // Three seconds are longer than either delay, so the arrow staying off shows that the time
        // counts from StartReminder.
        play.Wait(3);
        Assert.False(arrow.IsOn);
        reminder.StartReminder();
        // The two calls run from left to right and their times add up: off at 0.9 s, on at 1.1 s,
        // around the InitDelay of 1. After Suppress the ActivateDelay of 2 counts in the same way.
        Assert.Equal((false, true), (IsOnAfter(0.9f), IsOnAfter(0.2f)));
        reminder.Suppress();
        Assert.Equal((false, true), (IsOnAfter(1.9f), IsOnAfter(0.2f)));
        reminder.StopReminder();
        Assert.False(IsOnAfter(5));

        bool IsOnAfter(float seconds)
        {
            play.Wait(seconds);
            return arrow.IsOn;
        }
    }

    [Theory]
    [InlineData(true, "b c")]
    [InlineData(false, "")]
    public void DevelopersReadTheLastMessagesOverThePicture(bool isForDevelopers, string shown)
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = isForDevelopers });
        // Two messages are kept, so "a" is gone by the time "c" arrives.
        ScreenDebug.SetMaximumMessageCount(2);
        foreach (string text in (string[])["a", "b", "c"])
            ScreenDebug.Log(text);
        play.Step(2);
        var labels = new List<Label>();
        // For other players the object may be missing. The list then stays empty and joins to an
        // empty text.
        ScreenDebug.Ins!.Scene.Named("developers")?.AllBelow(labels);
        Assert.Equal(shown, string.Join(' ', labels.Select(label => label.Text)));
    }
}
