namespace Kitchen.Blocks.Scatter;

/// <summary>Gives a body a push of chance strength every second. In the game only the child's finger pushes food.</summary>
public sealed class RandomForce : Component
{
    private const float Pause = 1; // seconds

    public Vector3 forceMultiplier { get; set; }
    public Vector3 forceMinBound { get; set; }
    public Vector3 forceMaxBound { get; set; }

    public Vector3 targetForce { get; private set; } // the last one

    private Body rigidBody = null!;

    protected override void Created() => rigidBody = Object.Get<Body>()!;

    protected override void FirstFrame() => RandomForceSimulation();

    public void RandomForceSimulation() => Every(Pause, ApplyRandomForce);

    public void ApplyRandomForce()
    {
        var (low, high) = (forceMinBound, forceMaxBound);
        targetForce =
            new Vector3(Chance.Real(low.X, high.X), Chance.Real(low.Y, high.Y), Chance.Real(low.Z, high.Z))
            * forceMultiplier;
        rigidBody.Push(targetForce);
    }
}
