namespace Kitchen;

/// <summary>Juice sprays from the knife as long as it goes through the food, and splashes when a slice comes off.</summary>
public sealed partial class CuttingBoardSubController
{
    private const float Stroke = 0.09f; // of the line: so far the knife goes from one spray to the next

    public required Particles Squirts { get; init; }
    public required Particles Spray { get; init; }

    private float deepest; // how far through the knife has been, 0 to 1

    private void Squirt(SceneObject food, Vector3 at) => Play(Squirts, food, at);

    /// <summary>Each frame, while the finger is on the line.</summary>
    private void Saw(float through)
    {
        if (through < deepest + Stroke || currentIngredient.Alive() is not { } food) return;
        deepest = through;
        Play(Spray, food, Knife.Object.WorldAt);
    }

    private static void Play(Particles drops, SceneObject food, Vector3 at)
    {
        if (food.Get<Juice>() is not { } juice) return;
        foreach (var one in drops.Object.AllBelow<Particles>()) (one.From, one.To) = (juice.Colour, juice.Colour);
        drops.Object.WorldAt = at;
        drops.Play();
    }
}
