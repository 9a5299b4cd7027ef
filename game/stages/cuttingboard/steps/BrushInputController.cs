using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// On food that is rubbed over the grater: it slides down its blade as high as the finger is. A stroke counts at the lower mark,
/// if the food has been at the upper one before. Heights and places count within the stage.
/// </summary>
public sealed class BrushInputController : Component
{
    private const float Upright = 0.12f; // above the blade: food that is held so high lies beside it, too
    private const float Aside = 0.108f; // beside the blade, then
    private const float Reach = 1000;

    public bool isBottomReached { get; set; } // the step takes note and clears it
    public bool isTopReached { get; set; }
    public bool isCut { get; set; }
    public float d { get; set; } // how much of it is gone
    public float h { get; set; } // above the blade

    public required Grater Grater { get; init; }
    public Vector2 Finger { get; set; } // in pixels
    public float Grip { get; set; } // so much higher than the food is the finger

    private float z => h == Upright ? d - Aside : 0;
    private SceneObject Things => Grater.Object.Parent!;

    /// <summary>Wherever a finger comes down, there the food begins at the top.</summary>
    public void OnPress()
    {
        Grip = FindHeight() - Things.ToLocal(Grater.Start.WorldAt).Y ?? Grip;
        Object.Rise(GoToTheTop());
    }

    public void SetOn() => Object.FlyFrom(GoToTheTop());

    /// <summary>Answers where it was.</summary>
    private Vector3 GoToTheTop()
    {
        var seen = Object.WorldAt;
        SlideTo(Things.ToLocal(Grater.Start.WorldAt));
        isTopReached = true;
        return seen;
    }

    public void OnDrag()
    {
        if (FindHeight() is not { } height)
            return;
        var (startPos, endPos) = (Things.ToLocal(Grater.Start.WorldAt), Things.ToLocal(Grater.End.WorldAt));
        float at = height - Grip;
        Grip += at - Math.Clamp(at, endPos.Y, startPos.Y); // beyond the marks it slips: wherever the finger turns back, the food follows
        if (at >= startPos.Y)
            isTopReached = true;
        else if (at <= endPos.Y && !isCut)
        {
            isBottomReached |= isTopReached;
            isTopReached = false;
        }
        SlideTo(Vector3.Lerp(endPos, startPos, Math.Clamp((at - endPos.Y) / (startPos.Y - endPos.Y), 0, 1)));
    }

    private void SlideTo(Vector3 point)
    {
        float depth = Things.ToLocal(Object.WorldAt).Z;
        Object.WorldAt = Things.ToWorld(new(point.X - z, point.Y + h - d, depth));
    }

    private float? FindHeight() =>
        Grater.Face.Hit(Camera.Ray(Finger), Reach, out var hit) ? Things.ToLocal(hit.Point).Y : null;
}
