namespace Kitchen.Blocks.Noodles;

/// <summary>What noodles there are: their model in several tones, how many make a nest, and the radius of its innermost rounds.</summary>
public sealed record NoodleKind(string Model, string Strand, int Nest, float Inner, float Thick)
{
    private const int Tones = 3;

    public static readonly NoodleKind Spaghetti = new(
        "spaghetti",
        "spaghetti",
        Nest: 24,
        Inner: 0.044f,
        Thick: 0.0105f
    );
    public static readonly NoodleKind Wide = new(
        "wide_noodles",
        "wide_noodle",
        Nest: 22,
        Inner: 0.062f,
        Thick: 0.0065f
    );

    /// <summary>A single one, straight along its x axis. The next has another tone.</summary>
    public SceneObject Create(int number) => Art.Model($"{Model}/{Strand}_{number % Tones}");
}
