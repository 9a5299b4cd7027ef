namespace Kitchen;

/// <summary>Lets flames live: they stretch and shrink a little, whatever size the game gives them.</summary>
public sealed class Flicker : Component
{
    public float Strength { get; set; } = 0.14f;

    private Vector3 size, shown;

    protected override void AfterUpdate()
    {
        if (Object.Scale != shown) size = Object.Scale; // the game has turned the fire up or down
        float t = Time.Now, lick = MathF.Sin(t * 17) * 0.5f + MathF.Sin(t * 26.3f) * 0.3f + MathF.Sin(t * 9.1f) * 0.2f;
        shown = size * new Vector3(1 - Strength * lick * 0.25f, 1 + Strength * lick, 1 - Strength * lick * 0.25f);
        Object.Scale = shown;
    }
}
