using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Barbecue;

/// <summary>Where the hand shows a swipe: over one skewer after the other.</summary>
internal sealed class NextToTurn : Component
{
    private const float Stays = 2.5f; // seconds
    private static readonly Vector3 middle = new(0, 0, -0.085f); // of the food on a skewer

    public required SceneObject Skewers { get; init; }

    private float time;

    protected override void Update()
    {
        if (Skewers.Children.Count == 0)
            return;
        time += Time.Delta;
        Object.WorldAt = Skewers.Children[(int)(time / Stays) % Skewers.Children.Count].ToWorld(middle);
    }
}

/// <summary>The hand takes the brush to food that has no sauce yet.</summary>
internal sealed class BrushHint : Component
{
    private static readonly Vector3 handle = new(0, 0.22f, 0);

    public required SceneObject Brush { get; init; }
    public required Func<SceneObject?> Next { get; init; }
    public required string Voice { get; init; }

    private SceneObject? shown,
        prompt;

    protected override void Update()
    {
        if (Pointer.IsDown || Next() is not { } next || next == shown)
            return;
        prompt.Alive()?.Destroy();
        shown = next;
        prompt = Scene.Add(Prompt.Create(Glove.Carry(Brush, next.WorldAt, handle), Voice, speaks: false));
    }

    protected override void SwitchedOff() => prompt.Alive()?.Destroy();
}

/// <summary>Flames that lick.</summary>
internal sealed class Flickers : Component
{
    private const float Speed = 9; // radians a second

    private Renderer seen = null!;

    protected override void FirstFrame() => seen = Object.Get<Renderer>()!;

    protected override void Update() =>
        seen.SetShape("flicker", 50 + 35 * MathF.Sin(Time.Now * Speed) + 15 * MathF.Sin(Time.Now * Speed * 2.3f));
}
