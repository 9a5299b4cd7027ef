namespace Kitchen.Blocks.Fx;

/// <summary>Marks an object that holds particles. The game's `Effects` hang on the things that they belong to.</summary>
public sealed class ParticleManager : Component;
