/*
 * Gives the window a size, lets the screen components work and compares the angles, places and
 * sizes they arrive at. Window.Size is static, so a test that depends on it sets it after opening
 * its Playthrough. Some components answer in the next step and some as they are added or called,
 * which is why only part of the checks have steps before them. The expected numbers come from the
 * ratio of width to height, or from the sizes of frame and content.
 */
namespace Tests.Cooking;

public class ScreenTests
{
    /// <summary>A narrow window shows as much of a stage as a wide one, also when a stage moves the camera meanwhile.</summary>
    [Theory]
    [InlineData(1280, 720, 30, 30)]
    [InlineData(1024, 768, 30, 30)]
    [InlineData(1000, 800, 30, 32.25f)]
    [InlineData(1000, 800, 39, 40)]
    [InlineData(500, 1000, 30, 70.62f)] // from side to side as much as in a square
    public void TheKitchenFitsTheWindow(int width, int height, float angle, float seen)
    {
        // At 4:3 the angle stays. 1000 by 800 is 1.25 and gives 30 * 1.075 = 32.25; 39 would
        // become 41.9 and is held at 40. A square gives 30 * 1.3 = 39, and a still narrower window
        // keeps that from side to side: for 0.5, twice the arctangent of tan(19.5) / 0.5 is 70.62.
        using var play = new Playthrough();
        var camera = SceneObject.Create("camera").Add(new Camera { IsMain = true, ViewAngle = 25 });
        camera.Object.Add<KitchenScreenAdapt>();
        play.Step();
        Window.Size = new(width, height);
        play.Step();
        // The window is narrow already, so the widening must follow the tween's angle and not the
        // 25 from the beginning.
        camera.ViewAngleTo(angle, 0.1f);
        play.Wait(0.2f);
        Assert.Equal(seen, camera.ViewAngle, 0.01f);
        // In a wide window the stage's own angle returns, but 39 is held at 35.
        Window.Size = new(1280, 720);
        play.Step(2);
        Assert.Equal(Math.Min(angle, 35), camera.ViewAngle, 0.01f);
    }

    /// <summary>The tablet is turned just as a stage comes up.</summary>
    [Fact]
    public void ANewStageIsSeenWholeInAWindowThatGetsWide()
    {
        using var play = new Playthrough();
        Window.Size = new(500, 1000);
        var camera = SceneObject.Create("camera").Add(new Camera { IsMain = true, ViewAngle = 20 });
        camera.Object.Add<KitchenScreenAdapt>();
        play.Step(2);
        Window.Size = new(1280, 720);
        // Size and angle change without a step between them. 28 must count as the stage's own
        // angle and not be reduced as if it had been widened before.
        camera.ViewAngle = 28;
        play.Step(2);
        Assert.Equal(28, camera.ViewAngle);
    }

    /// <summary>Nothing jumps away first: the angle isn't widened twice.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ComingNearerInANarrowWindowIsOneWay(bool isStage)
    {
        using var play = new Playthrough();
        Window.Size = new(1000, 800);
        var camera = SceneObject.Create("camera").Add(new Camera { IsMain = true, ViewAngle = 31 });
        // Stays switched off and serves as the goal of the movement.
        var near = SceneObject.Create("near").Add(new Camera { ViewAngle = 25, IsOn = false });
        camera.Object.Add<KitchenScreenAdapt>();
        play.Step(2);
        if (isStage)
            camera.Object.Add(new View { zoomInCamera = near }).TweenToZoomInCamera(0.5f, 0);
        else
            CameraUtil.MoveCameraTween(camera, near, 0.5f);
        // Here last is the angle of the frame before, so the angle may only fall, from 31 * 1.075
        // = 33.3 to 25 * 1.075 = 26.9. Widening an angle that is already wide would lift it above
        // last.
        for (float last = camera.ViewAngle, end = Time.Now + 0.6f; Time.Now < end; last = camera.ViewAngle)
        {
            play.Step();
            Assert.InRange(camera.ViewAngle, 25, last);
        }
        Assert.Equal(25 * 1.075f, camera.ViewAngle, 0.01f);
    }

    private sealed class View : CookingStageCameraBaseController;

    /// <summary>Its buttons stay in the picture, and so does the food over the guests.</summary>
    [Theory]
    [InlineData(1024, 768, 0.3f, 425, 386, 5.86f)]
    [InlineData(1000, 800, 0.325f, 425, 386, 6.015f)]
    [InlineData(768, 768, 0.4f, 344, 324, 6.48f)]
    public void TheMenuFitsANarrowWindow(int width, int height, float halfHeight, float page, float close, float food)
    {
        using var play = new Playthrough();
        // Must come first: the adapter works as it is added, and no step is played before the
        // checks.
        Window.Size = new(width, height);
        var menu = SceneObject.Create("menu");
        var canvas = menu.Add(new Canvas { Units = new(1024, 768) });
        // Starts at 1, so the check shows that it was set. It is 0.3 at 4:3 and grows by 0.3 for
        // each whole 1 the ratio loses: 0.325 at 1.25 and 0.4 in a square.
        var view = SceneObject.Create("view").Add(new Camera { HalfHeight = 1 });
        var (left, right, cross, box) = (Button(), Button(), Button(), SceneObject.Create("box"));
        SceneObject
            .Create("餐厅")
            .Add(
                new RestaurantScreenAdapt
                {
                    MenuCam = view,
                    MenuCanvas = canvas,
                    LeftBtn = left,
                    RightBtn = right,
                    CloseBtn = cross,
                    NPCFoodBoxCam = box,
                }
            );
        Assert.Equal(halfHeight, view.HalfHeight!.Value, 0.001f);
        Assert.Equal(
            (-page, page, close),
            (MathF.Round(left.Object.At.X), MathF.Round(right.Object.At.X), MathF.Round(cross.Object.At.X))
        );
        // Grows in the same way by 1.86: a square is a third narrower than 4:3, and 5.86 + 0.62 =
        // 6.48.
        Assert.Equal(food, box.At.X, 0.001f);

        Element Button() => menu.Add(new SceneObject("button")).Add(new Element());
    }

    /// <summary>Over the pan, but never outside the picture; a new dish begins from the left.</summary>
    [Fact]
    public void TheCookingBarStaysOnTheScreen()
    {
        using var play = new Playthrough { FrameTime = 0.1f };
        SceneObject.Create("camera").Add(new Camera { IsMain = true });
        var canvas = SceneObject.Create("canvas");
        canvas.Add<Canvas>();
        var bar = canvas.Add(new SceneObject("bar"));
        bar.Add(new Element());
        var picture = bar.Add(new SceneObject("seen")).Add(new SceneObject("picture"));
        picture.Add(new Element { Size = new(400, 60) });
        var pointer = picture.Add(new SceneObject("pointer")).Add(new Element());
        var progress = bar.Add(new ProgressBar { rectTransfrom = pointer });

        // This place is too far to the right, so the bar stops where the right edge of the
        // picture, half of 400 from its middle, meets the edge of the canvas.
        progress.StartMove(new Vector3(1.7f, 0, 4), time: 1);
        Assert.Equal(canvas.Get<Canvas>()!.Size.X / 2 - 200, bar.At.X, 0.1f);
        play.Step(6);
        Assert.Equal(FoodState.cooked, progress.nowFoodState);
        // The first dish is still running; starting again must put state and pointer back to the
        // beginning.
        progress.StartMove(Vector3.UnitZ, time: 1);
        play.Step(3);
        Assert.Equal(FoodState.raw, progress.nowFoodState);
        // The pointer runs from -162 to 160. After three steps of 0.1 it is at 0.4, one frame
        // further than the steps alone, which is -33.2.
        Assert.Equal(-162 + 322 * 0.4f, pointer.Place.X, 0.1f);
        play.Step(8);
        Assert.False(bar["seen"].IsOn);
    }

    /// <summary>It fills from the left within its frame, and a new one takes its place.</summary>
    [Fact]
    public void ABarFillsWhileTheChildWorks()
    {
        using var play = new Playthrough { FrameTime = 0.1f };
        var canvas = SceneObject.Create("canvas");
        canvas.Add<Canvas>();
        var bar = Bar();
        var fill = bar.Object["TopBar"].Get<Picture>()!;
        foreach (float part in (float[])[0, 0.25f, 1])
        {
            bar.SetPercentage(part);
            // Full width is 400, and the left edge stays at -218.5 + 15 = -203.5. Place is the
            // middle of the picture: for 0.25 the width is 100 and the place -153.5.
            Assert.Equal((400 * part, -437 / 2f + 15), (fill.Size.X, fill.Place.X - fill.Size.X / 2));
        }
        bar.Reset();
        bar.Display();
        bar.StartMove(time: 1);
        bar.SetSpeed(0.5f);
        play.Wait(1);
        // Half speed for 1 second fills half of 400. One frame adds 400 * 0.1 * 0.5 = 20, hence
        // the rounding to 20.
        Assert.Equal((1, 200), (bar.Object.Scale.X, MathF.Round(fill.Size.X / 20) * 20));

        var next = Bar();
        // The older bar is gone only after a step.
        play.Step();
        Assert.True(bar.IsDestroyed);
        Assert.Equal(next, ProgressBar2.instance);

        ProgressBar2 Bar()
        {
            var frame = new SceneObject("bar");
            frame.Add(new Picture { Size = new(437, 131) });
            // Both pictures are in the frame before ProgressBar2 is added to it.
            foreach (string part in (string[])["TopBar", "BottomBar"])
                frame.Add(new SceneObject(part)).Add<Picture>();
            return canvas.Add(frame).Add<ProgressBar2>();
        }
    }

    /// <summary>
    /// The angle itself is scaled, not its tangent: 60 * (4 / 3) / 2 = 40, as the window's ratio is
    /// 2. A plan of 0 by 0 leaves the 60 alone.
    /// </summary>
    [Theory]
    [InlineData(4, 3, 40)] // made for a narrower window than this one
    [InlineData(0, 0, 60)]
    public void ACameraSeesAsMuchFromSideToSideAsPlanned(float wide, float high, float angle)
    {
        using var play = new Playthrough();
        Window.Size = new(1600, 800);
        var camera = SceneObject.Create("camera").Add(new Camera { IsMain = true, ViewAngle = 60 });
        camera.Object.Add(new CameraScaleToAspectController { idealAspect = new(wide, high) });
        camera.Object.Add<CameraScaleToAspect>();
        play.Step(2);
        Assert.Equal(angle, camera.ViewAngle, 0.01f);
    }

    [Fact]
    public void AFrameGrowsWithWhatItHolds()
    {
        using var play = new Playthrough();
        SceneObject.Create("canvas").Add<Canvas>();
        var frame = SceneObject.Create("frame", Scenes.Active.Named("canvas"));
        frame.Add(new Element());
        var text = frame.Add(new SceneObject("text")).Add(new Element { Size = new(150, 300) });
        // The frame takes the child's size plus the offset, but at least minSize: 150 + 10 = 160
        // becomes 200 across, while 300 + 10 = 310 stands.
        frame.Add(
            new ChildSizeFitter
            {
                child = text,
                fitX = true,
                fitY = true,
                offset = new(10),
                minSize = new(200, 100),
            }
        );
        play.Step();
        Assert.Equal(new Vector2(200, 310), frame.Get<Element>()!.Size);
    }
}
