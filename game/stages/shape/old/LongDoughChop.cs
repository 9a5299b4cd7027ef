using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>Cuts a long roll of dough and begins by itself. The game uses <see cref="LongDoughChopping"/>.</summary>
public sealed class LongDoughChop : Component
{
    private const float BoardReach = 10; // from the camera

    // seconds
    private const float BeginsAfter = 0.1f;
    private const float MoveTime = 0.3f;

    public required SceneObject[] doughPieces { get; init; }
    public required Collider boardCollider { get; init; }
    public required DoughCuttingGuideLine guideLine { get; init; }
    public required Vector3[] piecesMoveApartVectors { get; init; }
    public required Vector3[] guideLinePositions { get; init; }
    public required Vector3 chopTolerance { get; init; }
    public required Collider selfCollider { get; init; }

    public bool IsCutting { get; private set; }
    public bool IsOperating { get; private set; }
    public bool OperationComplete { get; private set; }

    private int cutIndex;
    private Vector3 startPt;
    private bool selfTouched;

    protected override void FirstFrame() => After(BeginsAfter, StartOperation);

    public void StartOperation()
    {
        IsOperating = true;
        UpdateGuidePosition();
    }

    private void UpdateGuidePosition()
    {
        guideLine.Reset();
        if (cutIndex < guideLinePositions.Length)
            guideLine.Object.At = guideLinePositions[cutIndex];
        else
            guideLine.Object.IsOn = false;
    }

    protected override void Update()
    {
        if (!IsOperating)
            return;
        if (Pointer.WentDown)
        {
            if (IsOverBoard(out var point))
                (startPt, IsCutting) = (point, true);
        }
        else if (Pointer.IsDown)
            selfTouched = selfTouched || FFU.DoRaycastFromMouse(selfCollider);
        if (!Pointer.WentUp)
            return;
        IsCutting = false;
        if (selfTouched && IsOverBoard(out var end))
            Cut((startPt + end) * 0.5f);
    }

    private void Cut(Vector3 middle)
    {
        var beside = Vector3.Abs(Object.Parent!.ToLocal(middle) - guideLinePositions[cutIndex]);
        if (beside.X > chopTolerance.X || beside.Y > chopTolerance.Y || beside.Z > chopTolerance.Z)
            return;
        bool isLast = cutIndex == guideLinePositions.Length - 1;
        doughPieces[isLast ? cutIndex + 1 : cutIndex].MoveLocalTo(piecesMoveApartVectors[cutIndex], MoveTime);
        cutIndex++;
        UpdateGuidePosition();
        AudioManager.Play(Sfx.Chop, AudioPlayMode.Multiple);
        if (cutIndex == guideLinePositions.Length)
            (IsOperating, OperationComplete) = (false, true);
    }

    private bool IsOverBoard(out Vector3 point)
    {
        bool isOver = Rays.First(Camera.Ray(Pointer.At), out var hit, BoardReach, 1 << boardCollider.Object.Layer);
        point = hit.Point;
        return isOver;
    }
}
