using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A long roll of dough that swipes cut into pieces, one after the other.</summary>
public sealed class LongDoughChopping : Component, IGeneralOperation
{
    private const float BoardReach = 10; // from the camera
    private const float MoveTime = 0.3f; // seconds

    public required SceneObject[] doughPieces { get; init; } // one more than there are cuts
    public Collider? boardCollider { get; set; }
    public required DoughCuttingGuideLine guideLine { get; init; }
    public required Vector3[] piecesMoveApartVectors { get; init; } // where the piece of each cut goes
    public required Vector3[] guideLinePositions { get; init; } // the cuts
    public required Vector3 chopTolerance { get; init; }
    public required Collider selfCollider { get; init; }
    public required FallingKnife Knife { get; init; }

    public bool IsCutting { get; private set; }
    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }

    /// <summary>That is to be cut off now.</summary>
    public SceneObject? NextPiece => IsOperating && cutIndex < guideLinePositions.Length ? doughPieces[cutIndex] : null;

    private int cutIndex;
    private Vector3 startPt,
        endPt;
    private bool selfTouched;
    private Tween? movingTween;

    protected override void Created() => guideLine.Object.IsOn = false;

    public void StartOperation()
    {
        IsOperating = true;
        Pointer.BeginAnew(); // some chop already
        UpdateGuidePosition();
    }

    public void UpdateGuidePosition()
    {
        guideLine.Reset();
        guideLine.Object.IsOn = cutIndex < guideLinePositions.Length;
        if (guideLine.Object.IsOn)
            guideLine.Object.At = guideLinePositions[cutIndex];
    }

    protected override void Update()
    {
        if (!IsOperating)
            return;
        if (Pointer.WentDown)
        {
            Refusal.On(Object).Begin();
            if (IsOverBoard(out var point))
                (startPt, IsCutting) = (point, true);
        }
        else if (Pointer.IsDown)
            selfTouched = selfTouched || FFU.DoRaycastFromMouse(selfCollider);
        if (Pointer.WentUp)
            EndSwipe();
        if (cutIndex < guideLinePositions.Length || movingTween is { HasEnded: false })
            return;
        (IsOperating, OperationCompleted) = (false, true);
    }

    private void EndSwipe()
    {
        IsCutting = false;
        if (cutIndex >= guideLinePositions.Length || !IsOverBoard(out endPt))
            return;
        var cut = guideLinePositions[cutIndex];
        var (from, to) = (Object.Parent!.ToLocal(startPt) - cut, Object.Parent.ToLocal(endPt) - cut);
        selfTouched |= from.Z * to.Z < 0; // a quick finger is across before a slow computer has looked
        if (!selfTouched)
            return;
        var beside = (from + to) * 0.5f;
        Log.Info(FFU.ToPreciseString(beside));
        beside = Vector3.Abs(beside);
        if (beside.X > chopTolerance.X || beside.Y > chopTolerance.Y || beside.Z > chopTolerance.Z)
            return;
        Refusal.On(Object).Succeeded();
        AudioManager.Play(Sfx.Chop, AudioPlayMode.Multiple);
        Knife.Fall(cut.X);
        bool isLast = cutIndex == guideLinePositions.Length - 1;
        movingTween = doughPieces[isLast ? cutIndex + 1 : cutIndex]
            .MoveLocalTo(piecesMoveApartVectors[cutIndex], MoveTime);
        cutIndex++;
        UpdateGuidePosition();
    }

    private bool IsOverBoard(out Vector3 point)
    {
        bool isOver = Rays.First(Camera.Ray(Pointer.At), out var hit, BoardReach, 1 << boardCollider!.Object.Layer);
        point = hit.Point;
        return isOver;
    }
}

/// <summary>An arrow that runs along the next cut, again and again.</summary>
public sealed class DoughCuttingGuideLine : Component
{
    public required SceneObject arrow { get; init; }
    public required SceneObject originTrans { get; init; }
    public required SceneObject targetTrans { get; init; }
    public required float moveDuration { get; init; } // seconds

    private float time;

    public void Reset()
    {
        time = 0;
        arrow.WorldAt = originTrans.WorldAt;
    }

    protected override void Update()
    {
        time += Time.Delta;
        arrow.WorldAt = Vector3.Lerp(originTrans.WorldAt, targetTrans.WorldAt, time % moveDuration / moveDuration);
    }
}
