using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation;

namespace Kitchen.Blocks.Condiments;

/// <summary>A bowl of batter that a swipe to the right sends over the piping bag, where it pours by itself.</summary>
public sealed class DragCondiment6 : Component, IPressed, IDragged
{
    // seconds
    private const float FlyTime = 0.15f;
    private const float PourTime = 3.2f;
    private const float RiseTime = 1;

    public required Particles effect { get; init; }
    public required SceneObject pourPos { get; init; }
    public required SceneObject _guild { get; init; } // shows the swipe
    public float fxDelay { get; init; }

    public bool PlayWaterAnimator { get; private set; } // it has begun to pour
    public bool isDragOver { get; private set; }

    private Vector3 pourPosition;
    private float width;

    protected override void FirstFrame()
    {
        var box = Object.Children[0].Get<BoxCollider>()!;
        width = (box.Size ?? box.Bounds.Size).X;
        pourPosition = pourPos.WorldAt;
        Refusal.On(Object).Towards = Vector2.UnitX;
    }

    protected override void Update()
    {
        if (!isDragOver && Pointer.WentDown)
            Refusal.On(Object).BeginAnywhere();
    }

    void IPressed.Pressed(Touch touch) => Object.Rise();

    /// <summary>As far as it is wide, measured where it stands: whichever way the world turns, right is the child's right.</summary>
    void IDragged.Dragged(Touch touch)
    {
        var start = touch.PressedAt;
        if (isDragOver || touch.At.X <= start.X)
            return;
        float depth = Camera.ToScreen(Object.WorldAt).Z;
        var way = Camera.FromScreen(new(touch.At.X, start.Y, depth)) - Camera.FromScreen(new(start, depth));
        if (way.Length() <= width)
            return;
        isDragOver = true;
        Refusal.On(Object).Succeeded();
        _guild.IsOn = false;
        Run(Pour());
    }

    private Routine Pour()
    {
        yield return Object.MoveTo(pourPosition, FlyTime);
        this.InvokeWaitForSeconds(
            () =>
            {
                effect.Object.IsOn = true;
                effect.Play();
            },
            fxDelay
        );
        Object.Get<Animator>()?.Trigger("Play");
        PlayWaterAnimator = true;
        yield return Wait.Seconds(PourTime);
        yield return Object.MoveTo(Object.WorldAt + Vector3.UnitY, RiseTime);
        GNotify.CookRoom._pour.Send();
    }
}
