using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Shape;

/// <summary>Several pieces of dough, rolled one at a time. The game uses <see cref="YeRongDoughRollingMultiple"/>.</summary>
public sealed class DoughPieceRolling : Component
{
    private const float BoardReach = 5; // from the camera
    private const float Intensity = 0.35f;
    private const float LastWay = 1; // seconds

    public required Collider boardCollider { get; init; }
    public required SceneObject[] doughPieces { get; init; }
    public required Vector3 rollRange { get; init; }
    public required float maxRollDistance { get; init; }
    public required SceneObject[] finalTransforms { get; init; }

    public bool IsOperating { get; private set; }
    public bool IsRolling => currentIndex >= 0;

    private DoughPieceData[] doughPieceDataList = [];
    private int currentIndex = -1;
    private Vector3 lastDoughPt,
        rollOffset;

    protected override void FirstFrame() => StartOperation();

    public void StartOperation()
    {
        if (IsOperating)
            return;
        IsOperating = true;
        doughPieceDataList = [.. doughPieces.Select(piece => new DoughPieceData(piece))];
        foreach (var data in doughPieceDataList)
            data.collider.IsOn = true;
    }

    protected override void Update()
    {
        if (!IsOperating)
            return;
        if (Pointer.WentDown)
            Grab();
        else if (Pointer.IsDown && IsRolling)
            Roll(doughPieceDataList[currentIndex], doughPieces[currentIndex]);
        else if (Pointer.WentUp)
            currentIndex = -1;
    }

    private void Grab()
    {
        if (!Rays.First(Camera.Ray(Pointer.At), out var hit))
            return;
        currentIndex = Array.FindIndex(doughPieceDataList, data => data.collider == hit.Collider);
        if (IsRolling)
            lastDoughPt = rollOffset = IsOverBoard(out var point) ? point : Vector3.Zero;
    }

    private void Roll(DoughPieceData data, SceneObject piece)
    {
        if (!IsOverBoard(out var point))
            return;
        if (data.rollDistance >= maxRollDistance)
        {
            currentIndex = -1;
            return;
        }
        data.rollDistance += Vector3.Distance(point, lastDoughPt) * Intensity / rollRange.Length();
        lastDoughPt = point;
        piece.At = data.originLocalPosition + point - rollOffset;
        piece.GetBelow<Renderer>()!.SetShape(0, 100 * Math.Clamp(data.rollDistance / maxRollDistance, 0, 1));
        if (data.rollDistance < maxRollDistance)
            return;
        currentIndex = -1;
        if (Array.TrueForAll(doughPieceDataList, one => one.rollDistance >= maxRollDistance))
            Finish();
    }

    private void Finish()
    {
        IsOperating = false;
        for (int i = 0; i < doughPieces.Length; i++)
            doughPieces[i].MoveTo(finalTransforms[i].WorldAt, LastWay).With(delay: LastWay);
    }

    private bool IsOverBoard(out Vector3 point)
    {
        bool isOver = FFU.DoRaycastFromMouse(boardCollider, out var hit, BoardReach, 1 << boardCollider.Object.Layer);
        point = isOver ? Vector3.Clamp(boardCollider.Object.ToLocal(hit.Point), -rollRange, rollRange) : default;
        return isOver;
    }
}

/// <summary>How far a piece is rolled.</summary>
public sealed class DoughPieceData(SceneObject piece)
{
    public Collider collider { get; } = piece.GetBelow<Collider>(withInactive: true)!;
    public float rollDistance { get; set; }
    public Vector3 originLocalPosition { get; } = piece.At;
}
