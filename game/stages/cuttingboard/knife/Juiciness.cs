namespace Kitchen.Stages.CuttingBoard;

/// <summary>Juice sprays while the knife is drawn, and splashes when a slice comes off; grated food crumbles. Each in its colour.</summary>
public sealed class Juiciness : Craft
{
    public required Particles Squirts { get; init; }
    public required Particles Sprays { get; init; }
    public required Particles Crumbs { get; init; }

    public void Squirt(SceneObject food, Vector3 at) => Play(Squirts, food, at);

    public void Spray(SceneObject food, Vector3 at) => Play(Sprays, food, at);

    public void Crumble(SceneObject food, Vector3 at) => Play(Crumbs, food, at);

    private static void Play(Particles drops, SceneObject food, Vector3 at)
    {
        if (food.Get<Juice>() is not { } juice)
            return;
        foreach (var one in drops.Object.AllBelow<Particles>())
            (one.From, one.To) = (juice.Colour, juice.Colour);
        drops.Object.WorldAt = at;
        drops.Play();
    }
}
