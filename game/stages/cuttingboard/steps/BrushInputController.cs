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

    private SceneObject things = null!,
        grater = null!;
    private Vector3 startPos,
        endPos;

    private float z => h == Upright ? d - Aside : 0;

    protected override void FirstFrame() => FindGrater();

    private void FindGrater()
    {
        things = Object.Parent!.Parent!;
        grater = things["CaSiQi(Clone)"];
        (startPos, endPos) = (things.ToLocal(grater["start"].WorldAt), things.ToLocal(grater["end"].WorldAt));
    }

    public void OnDrag()
    {
        if (things == null)
            FindGrater(); // cut off a moment ago
        if (!grater["collider"].Get<Collider>()!.Hit(Camera.Ray(Pointer.At), Reach, out var hit))
            return;
        var point = things!.ToLocal(hit.Point);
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
