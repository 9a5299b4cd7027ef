namespace Kitchen.Stages.Barbecue;

/// <summary>Flames that lick.</summary>
internal sealed class Flickers : Component
{
    private const float Speed = 9; // radians a second

    private Renderer seen = null!;

    protected override void FirstFrame() => seen = Object.Get<Renderer>()!;

    protected override void Update() =>
        seen.SetShape("flicker", 50 + 35 * MathF.Sin(Time.Now * Speed) + 15 * MathF.Sin(Time.Now * Speed * 2.3f));
}
