using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Shape;

/// <summary>Small pieces of dough, each of which is rolled into a ball, in any order.</summary>
public sealed class YeRongDoughRollingMultiple : Component, IGeneralOperation
{
    internal const float Grown = 1.14f; // a ball, once it rests: the next thing that the child works on

    // seconds
    private const float Rest = 1;
    private const float WayTime = 1;
    private const float NextQuivers = 0.12f;
    private const float StepBackTime = 0.8f;

    private const float Soft = 0.24f; // share of its height that a ball loses while it quivers
    private static readonly Vector3 back = new(0, 0, -0.092f);

    public SceneObject[] doughPieces { get; set; } = [];
    public required Func<SceneObject> completeYeRongPf { get; init; }
    public required SceneObject[] completePositions { get; init; }
    public Collider? boardCollider { get; set; }
    public required Vector3 rollRange { get; init; }
    public required Vector3 rotateRange { get; init; }
    public required float maxRollDistance { get; init; }
    public required float rollIntensity { get; init; }
    public SceneObject? guideLine { get; init; }
    public float guideReappearTime { get; init; } = 5; // seconds

    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }
    public SceneObject[]? completeDoughs { get; private set; }

    /// <summary>The first piece that isn't a ball yet.</summary>
    public SceneObject? Unfinished { get; private set; }

    private int completeCount;
    private float guideTimer;

    public void StartOperation()
    {
        if (IsOperating)
            return;
        IsOperating = true;
        completeDoughs = new SceneObject[doughPieces.Length];
        foreach (var piece in doughPieces)
            piece
                .Add(
                    new DoughRolling
                    {
                        boardCollider = boardCollider,
                        rollRange = rollRange,
                        rotateRange = rotateRange,
                        maxRollDistance = maxRollDistance,
                        rollIntensity = rollIntensity,
                    }
                )
                .StartOperation();
        guideLine.Alive()?.IsOn = true;
    }

    protected override void Update()
    {
        if (!IsOperating)
        {
            guideLine.Alive()?.IsOn = false;
            return;
        }
        if (completeCount == doughPieces.Length)
        {
            (IsOperating, OperationCompleted, Unfinished) = (false, true, null);
            Cheer(completeDoughs!);
            return;
        }
        Unfinished = null;
        for (int i = 0; i < doughPieces.Length; i++)
            if (doughPieces[i].Alive() is { } piece)
                Look(piece, i);
        if (guideLine != null)
            Guide(guideLine);
    }

    private void Look(SceneObject piece, int i)
    {
        var place = piece.Children[0].Children[0].WorldAt;
        if (completeDoughs![i] == null && piece.Get<DoughRolling>()!.OperationCompleted)
            Finish(piece, i, place);
        else if (Unfinished == null && completeDoughs[i] == null)
        {
            Unfinished = piece;
            guideLine.Alive()?.WorldAt = place;
        }
    }

    private void Finish(SceneObject piece, int i, Vector3 place)
    {
        var ball = Templates.Create(completeYeRongPf, completePositions[i]);
        ball.WorldAt = place;
        ball.MoveTo(completePositions[i].WorldAt, WayTime).With(delay: Rest, ended: () => completeCount++);
        ball.ScaleTo(Grown, WayTime).With(delay: Rest);
        completeDoughs![i] = ball;
        piece.Destroy();
    }

    /// <summary>All done: a wave runs along the row.</summary>
    private void Cheer(SceneObject[] balls)
    {
        for (int i = 0; i < balls.Length; i++)
        {
            var ball = balls[i];
            Tweens.Call(i * NextQuivers, () => Quiver.Start(ball, Soft), ball);
        }
    }

    /// <summary>The balls go to the back of the mat: something comes into its middle.</summary>
    public void MakeRoom()
    {
        foreach (var place in completePositions)
            place.MoveLocalTo(place.At + back, StepBackTime);
    }

    private void Guide(SceneObject guide)
    {
        if (Pointer.WentDown && IsAnyTouched())
            (guide.IsOn, guideTimer) = (false, guideReappearTime);
        if (guideTimer <= 0)
            return;
        guideTimer -= Time.Delta;
        if (guideTimer <= 0)
            guide.IsOn = true;
    }

    private bool IsAnyTouched()
    {
        foreach (var piece in doughPieces)
            if (piece.Alive()?.Get<IDoughRollable>() is { } dough && FFU.DoRaycastFromMouse(dough.doughCollider))
                return true;
        return false;
    }
}

/// <summary>A small piece of dough that gets round.</summary>
public sealed class DoughYeRong : Component, IDoughRollable, IDoughRotation
{
    public required SceneObject rotatorTrans { get; init; }

    public Collider doughCollider { get; private set; } = null!;
    public Quaternion doughRotation => rotatorTrans.WorldTurn;

    private Renderer smr = null!;

    protected override void Created() =>
        (smr, doughCollider) = (Object.GetBelow<Renderer>()!, Object.GetBelow<Collider>()!);

    public void Roll(float progress) => smr.SetShape(0, 100 * Math.Clamp(progress, 0, 1));

    public void Rotate(Vector3 eulerAngles) => rotatorTrans.WorldAngles = eulerAngles;
}
