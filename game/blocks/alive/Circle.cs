namespace Kitchen.Blocks.Alive;

/// <summary>Goes round and round its upright middle, as fish do in their tank.</summary>
public sealed class Circle : Component
{
    public float Seconds { get; init; } = 8; // once round

    private Quaternion rest;

    protected override void FirstFrame() => rest = Object.Turn;

    protected override void Update() => Object.Turn = rest * World.Turn(new(0, Time.Now / Seconds % 1 * 360, 0));
}
