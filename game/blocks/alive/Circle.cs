namespace Kitchen.Blocks.Alive;

/// <summary>Goes round and round its upright middle, as fish do in their tank.</summary>
public sealed class Circle : Component
{
    private const float Haste = 7; // times as fast when startled
    private const float CalmsIn = 1.4f; // seconds

    public float Seconds { get; init; } = 8; // once round

    private Quaternion rest;
    private float way,
        fright; // 1: just now

    protected override void FirstFrame() => rest = Object.Turn;

    protected override void Update()
    {
        fright = Math.Max(0, fright - Time.Delta / CalmsIn);
        way = (way + Time.Delta / Seconds * (1 + (Haste - 1) * fright)) % 1;
        Object.Turn = rest * World.Turn(new(0, way * 360, 0));
    }

    public void Startle() => fright = 1;
}
