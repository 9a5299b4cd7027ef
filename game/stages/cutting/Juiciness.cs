/*
 * Sprays drops in the food's own juice colour at the place of a cut; food without a Juice
 * component gives none.
 */
namespace Kitchen.Stages.CuttingBoard;

/// <summary>Juice splashes when a slice comes off.</summary>
public sealed partial class CuttingBoardSubController
{
    public required Particles Squirts { get; init; }

    private void Squirt(SceneObject food, Vector3 at) => Play(Squirts, food, at);

    private static void Play(Particles drops, SceneObject food, Vector3 at)
    {
        if (food.Get<Juice>() is not { } juice)
            return;
        // Different foods share these particles, so every emitter is recoloured before playing.
        foreach (var one in drops.Object.AllBelow<Particles>())
            (one.From, one.To) = (juice.Colour, juice.Colour);
        drops.Object.WorldAt = at;
        drops.Play();
    }
}
