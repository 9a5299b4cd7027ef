namespace Engine;

/// <summary>All luck of a game. With the same seed a game goes the same way again.</summary>
public static class Chance
{
    private static readonly PerGame<Random> random = new(() => new Random(Game.Current.Options.Seed));

    public static void Seed(int seed) => random.Value = new(seed);

    /// <summary>0 to n - 1; 0 where there is nothing to choose from.</summary>
    public static int Whole(int n) => n > 0 ? random.Value.Next(n) : 0;

    public static int Whole(int from, int upTo) => from + Whole(upTo - from);

    /// <summary>Both ends included.</summary>
    public static float Real(float from = 0, float to = 1) =>
        from + (to - from) * (random.Value.Next(1 << 24) / (float)((1 << 24) - 1));

    public static T Of<T>(IReadOnlyList<T> things) => things[Whole(things.Count)];
}
