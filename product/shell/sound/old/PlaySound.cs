namespace Kelvo.Product;

/// <summary>Marks an object that has a sound of its own. In the game that is a <see cref="SoundSource"/>.</summary>
public sealed class PlaySound : Component;
