namespace Kitchen.Stages.Shape;

/// <summary>A lump of dough that becomes a sheet.</summary>
public sealed class DoughMianTuan : Component, IDoughRollable
{
    private const int Rolled = 3; // the mesh's fourth shape

    public required BoxCollider changeableCollider { get; init; }
    public required Vector3 originColliderCenter { get; init; }
    public required Vector3 originColliderSize { get; init; }
    public required Vector3 finalColliderCenter { get; init; }
    public required Vector3 finalColliderSize { get; init; }

    public Collider doughCollider => changeableCollider;
    public float Progress { get; private set; }

    private Renderer smr = null!;

    protected override void Created()
    {
        smr = Object.GetBelow<Renderer>()!;
        Roll(0);
    }

    public void Roll(float progress)
    {
        Progress = Math.Clamp(progress, 0, 1);
        smr.SetShape(Rolled, 100 * Progress);
        changeableCollider.Middle = Vector3.Lerp(originColliderCenter, finalColliderCenter, Progress);
        changeableCollider.Size = Vector3.Lerp(originColliderSize, finalColliderSize, Progress);
    }
}
