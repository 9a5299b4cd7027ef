namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// On food that is rubbed over the grater: it slides down its face with the finger. A stroke counts at the lower mark, if the
/// food has been at the upper one before. Heights and places count within the stage.
/// </summary>
public sealed class BrushInputController : Component
{
    private const float Upright = 0.12f; // held so far above the face it also lies beside it...
    private const float Aside = 0.108f; // ...by this
    private const float Reach = 1000;

    public bool isBottomReached { get; set; } // the step takes note and clears it
    public bool isTopReached { get; set; }
    public bool isCut { get; set; }
    public float d { get; set; } // how much of it is gone
    public float h { get; set; } // above the face

    public required Grater Grater { get; init; }

    private float z => h == Upright ? d - Aside : 0;

    public void OnDrag()
    {
        if (!Grater.Face.Hit(Camera.Ray(Pointer.At), Reach, out var hit))
            return;
        var things = Grater.Object.Parent!;
        var (startPos, endPos) = (things.ToLocal(Grater.Start.WorldAt), things.ToLocal(Grater.End.WorldAt));
        var point = things.ToLocal(hit.Point);
        if (point.Y >= startPos.Y)
        {
            isTopReached = true;
            point = startPos;
        }
        else if (point.Y <= endPos.Y && !isCut)
        {
            isBottomReached |= isTopReached;
            isTopReached = false;
            point = endPos;
        }
        float depth = things.ToLocal(Object.WorldAt).Z;
        Object.WorldAt = things.ToWorld(new(point.X - z, point.Y + h - d, depth));
    }
}
