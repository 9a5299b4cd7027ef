using Kitchen.Blocks.Fx;

namespace Kitchen.Blocks.Hints;

/// <summary>
/// Arrows that turn the right way round over what is stirred. They come when a finger has gone half a round the wrong way, and go
/// as soon as it turns back, or a moment after it has lifted.
/// </summary>
public sealed class RoundArrow : Component
{
    // degrees
    private const float HalfARound = 180;
    private const float TurnsBack = 45;

    private const float Lingers = 2; // seconds
    private const float RoundTime = 2.6f;

    public required Func<SceneObject?> Middle { get; init; } // of what is stirred: there they lie
    public required float Size { get; init; }
    public float Height { get; init; }
    public bool IsAnticlockwise { get; init; }

    private SceneObject? arrows;
    private Vector2 last;
    private float wrong, // degrees that a finger has gone the wrong way
        idle;

    /// <summary>The arrows alone.</summary>
    public static SceneObject Create(float size, bool isAnticlockwise = false)
    {
        var arrows = new SceneObject("round arrow");
        var picture = arrows.Add(new SceneObject("picture") { Scale = new(isAnticlockwise ? size : -size, 1, size) });
        picture.Add(FlatPicture.Create("icons/ui/round_arrow"));
        int way = isAnticlockwise ? -1 : 1;
        arrows.Add(ClipPlayer.Round(RoundTime, part => picture.Turn = World.Turn(new(0, way * 360 * part, 0))));
        return arrows;
    }

    protected override void Update()
    {
        if (Middle().Alive() is not { } middle)
            return;
        if (Pointer.WentDown)
            (last, wrong) = (Pointer.At, 0);
        if (Pointer.IsDown)
            Watch(Camera.ToScreen(middle.WorldAt).AsVector2());
        idle = Pointer.IsDown ? 0 : idle + Time.Delta;
        if (arrows.Alive() == null)
        {
            if (wrong < HalfARound || idle > 0)
                return;
            arrows = middle.Add(Create(Size, IsAnticlockwise));
            arrows.At = new(0, Height, 0);
        }
        else if (wrong < HalfARound - TurnsBack || idle > Lingers)
            Leave();
    }

    protected override void SwitchedOff() => Leave();

    private void Watch(Vector2 middle)
    {
        float step = World.AngleFrom(last - middle, Pointer.At - middle);
        last = Pointer.At;
        wrong = Math.Clamp(wrong + (IsAnticlockwise ? -step : step), 0, HalfARound);
    }

    private void Leave()
    {
        arrows.Alive()?.Destroy();
        (arrows, wrong) = (null, 0);
    }
}
