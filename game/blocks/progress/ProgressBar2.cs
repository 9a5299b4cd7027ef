/*
 * Shows progress as a fill inside a framed picture that pops in and out by scaling. Create puts
 * the two inner pictures on the object before the component, because Created looks them up and
 * takes the usable room from the frame's size. After that, progress goes through SetPercentage,
 * either called directly or once a frame by the routine that StartMove runs, and Fit turns it into
 * a width and a place. Reset leaves the bar empty and scaled to nothing, so Display has to follow
 * before it can be seen.
 */
using Kitchen.Foundation.Movement;

namespace Kitchen.Blocks.Progress;

/// <summary>
/// A bar at the top of the screen that fills while the child works: beside the strip with the stages or, where there is no
/// room, below it and to the left of the whisk.
/// </summary>
public sealed class ProgressBar2 : Component
{
    // around the fill
    private const float topBarLeftSpace = 15;
    private const float topBarRightSpace = 22;
    private const float topBarTopSpace = 9;
    private const float topBarBottomSpace = 22;
    private const float PopTime = 0.5f;
    private const float Edge = 34; // of its pictures
    private static readonly Vector2 frame = new(300, 80),
        beside = new(-158, -58), // from the screen's upper right corner
        below = new(-120, -150); // from the middle of its upper edge

    private static readonly PerGame<ProgressBar2?> ins = new();

    public Colour progressBarColor { get; set; } = Colour.White;

    private Picture baseBar = null!,
        topBar = null!;
    private QPVMTweenBase tweener = null!;
    private Vector2 room;
    private float speed = 1;
    private StageStrip? strip;

    /// <summary>The newest one.</summary>
    public static ProgressBar2? instance => ins.Value.Alive();

    /// <summary>For a canvas.</summary>
    public static SceneObject Create()
    {
        var bar = Part("bar", "bar", Colour.White);
        bar.Get<Picture>()!.Size = frame;
        bar.Add(Part("BottomBar", "bar_fill", Colour.Clear));
        bar.Add(Part("TopBar", "bar_fill", Colour.White));
        bar.Add<ProgressBar2>();
        return bar;

        static SceneObject Part(string name, string picture, Colour colour)
        {
            var part = new SceneObject(name);
            part.Add(
                new Picture
                {
                    Image = Assets.Image("icons/ui/" + picture),
                    Edge = Edge,
                    Colour = colour,
                }
            );
            return part;
        }
    }

    protected override void Created()
    {
        // The former bar goes before this one is stored: the other way round, instance would be
        // this bar and it would destroy itself.
        instance?.Object.Destroy();
        ins.Value = this;
        baseBar = Object.Get<Picture>()!;
        var bottomBar = Object["BottomBar"].Get<Picture>()!;
        topBar = Object["TopBar"].Get<Picture>()!;
        var (barWidth, barHeight) = (baseBar.Size.X, baseBar.Size.Y);
        // What the margins leave of the frame: 300 - 15 - 22 = 263 wide and 80 - 9 - 22 = 49 high.
        // Fit needs it, so it is set before Reset.
        room = new(barWidth - topBarLeftSpace - topBarRightSpace, barHeight - topBarTopSpace - topBarBottomSpace);
        tweener = (Object.Get<QPVMTweenScale>() ?? Object.Add<QPVMTweenScale>()).Init(
            Vector3.Zero,
            Vector3.One,
            PopTime,
            0
        );
        Reset();
        Fit(bottomBar, 1);
    }

    /// <summary>
    /// Sought only once: a strip that is made later does not move the bar.
    /// </summary>
    protected override void FirstFrame() => strip = Scene.First<StageStrip>();

    protected override void AfterUpdate()
    {
        // Checked each frame, since Room changes with the canvas. A strip 548 wide leaves 326 on a
        // canvas of 1200, enough for 300, but 276 on one of 1100, so the bar goes below. Without a
        // living strip it stays in the corner.
        if (strip.Alive() is not { } stages || stages.Room >= frame.X)
            baseBar.PutAt(Align.TopRight, beside);
        else
            baseBar.PutAt(Align.Top, below);
    }

    public void Reset()
    {
        // A move still running would overwrite the empty bar in the next frame.
        StopRoutines();
        // The colour is read only here, so a new progressBarColor shows after the next Reset.
        topBar.Colour = progressBarColor;
        speed = 1;
        SetPercentage(0);
        Object.Scale = Vector3.Zero;
    }

    public void Display() => tweener.Play();

    public void Hide() => tweener.PlayReverse();

    public void SetSpeed(float s) => speed = s;

    /// <summary>
    /// Takes a share, not a number up to 100: 0.5 fills half.
    /// </summary>
    public void SetPercentage(float percentage) => Fit(topBar, percentage);

    public void StartMove(float time) => Run(Move(time));

    private Routine Move(float time)
    {
        for (float t = 0; t <= time; )
        {
            // The speed is read anew each frame, so SetSpeed also works midway: at speed 2 a time
            // of 10 is over in about 5 seconds.
            t += Time.Delta * speed;
            SetPercentage(t / time);
            yield return null;
        }
    }

    /// <summary>Its left end stays where it is.</summary>
    private void Fit(Picture bar, float share)
    {
        // The middle moves left by half of what the width loses. At share 0.5 the fill is 131.5
        // wide with its middle at -69.25, so its left end is at -135, which is 15 inside the
        // frame, as at any share.
        bar.PutAt(
            Align.Middle,
            new(
                (topBarLeftSpace - topBarRightSpace - room.X * (1 - share)) / 2,
                (topBarBottomSpace - topBarTopSpace) / 2
            )
        );
        bar.Size = room with { X = room.X * share };
    }
}
