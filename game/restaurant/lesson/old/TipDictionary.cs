namespace Kitchen.Restaurant.Lesson;

/// <summary>A thing to point at, and where it is. In the game <see cref="TipsControl"/> knows its one place.</summary>
public sealed record TipDictionary(TipEnum tipType, SceneObject tipTransform);
