using Kitchen.Blocks.Bending;

namespace Kitchen.Stages.Wok;

/// <summary>A single noodle whose curves say how it bends. The nests in the pan are whole models with shapes instead.</summary>
public sealed class KuanfenBendController : BendObject
{
    private const float Strongest = 90; // degrees, where a curve reads 1
    private const int BendFrames = 10;
    private const int StraightenFrames = 40;

    public Curve xAxisBendRotationCurve { get; set; } = new();
    public Curve yAxisBendRotationCurve { get; set; } = new();
    public Curve zAxisBendRotationCurve { get; set; } = new();

    public Vector3[] currentPositions { get; private set; } = [];
    public Vector3[] targetPositions { get; private set; } = [];

    private Running? bending;

    protected override void Created()
    {
        base.Created();
        currentPositions = new Vector3[originalVertices.Length];
        targetPositions = new Vector3[originalVertices.Length];
    }

    public override void BendImmediately()
    {
        FindTarget();
        Show(targetPositions);
    }

    public void StartBendCoroutine()
    {
        FindTarget();
        Begin(BendFrames, null);
    }

    public void RemoveBendEffects(Action callback)
    {
        originalVertices.CopyTo(targetPositions, 0);
        Begin(StraightenFrames, callback);
    }

    public void BendBasedOnCurrentPositionArray() => Show(currentPositions);

    private void FindTarget()
    {
        for (int i = 0; i < originalVertices.Length; i++)
        {
            var (from, at) = (originalVertices[i], originalVertices[i]);
            if (bendAxisFlag.X != 0)
                at = AboutX(
                    at,
                    Read(xAxisBendRotationCurve, Along(from.Z, bendReferencePoint.Z, meshDimension.Z)) * bendAxisFlag.X
                );
            if (bendAxisFlag.Y != 0)
                at = AboutY(
                    at,
                    Read(yAxisBendRotationCurve, Along(from.X, -bendReferencePoint.X, meshDimension.X)) * bendAxisFlag.Y
                );
            if (bendAxisFlag.Z != 0)
                at = AboutZ(
                    at,
                    Read(zAxisBendRotationCurve, Along(from.X, bendReferencePoint.X, meshDimension.X)) * bendAxisFlag.Z
                );
            targetPositions[i] = currentVertices[i] = at;
        }
    }

    private static float Read(Curve curve, float along) => curve.At(along + 0.5f) * Strongest;

    private void Begin(int frames, Action? callback)
    {
        bending?.Stop();
        bending = Run(Approach(frames, callback));
    }

    /// <summary>Each frame an even share of the way that is left.</summary>
    private Routine Approach(int frames, Action? callback)
    {
        for (int left = frames; left > 0; left--)
        {
            for (int i = 0; i < currentPositions.Length; i++)
                currentPositions[i] = Vector3.Lerp(mesh.Vertices[i].At, targetPositions[i], 1f / left);
            Show(currentPositions);
            yield return null;
        }
        bending = null;
        callback?.Invoke();
    }
}
