namespace Kitchen.Blocks.Hints;

/// <summary>Touch me! A thing swells a little now and then, as long as nobody touches anything.</summary>
public sealed class Beckon : Component
{
    private const float Period = 1.5f; // seconds
    private const float SwellTime = 0.5f; // seconds
    private const float Swell = 0.07f; // share of its size

    public required SceneObject Thing { get; init; }

    private Vector3 size;
    private float time;

    protected override void SwitchedOn() => (size, time) = (Thing.Scale, 0);

    protected override void SwitchedOff() => Thing.Alive()?.Scale = size;

    protected override void Update()
    {
        time = Pointer.IsDown ? 0 : (time + Time.Delta) % Period;
        float part = Math.Max(time - Period + SwellTime, 0) / SwellTime;
        Thing.Scale = size * (1 + Swell * MathF.Sin(part * MathF.PI));
    }
}
