using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Who may know whom, read from the `using` lines and the folders.</summary>
public partial class LayerTests
{
    private static readonly string[] layers =
    [
        "Foundation",
        "Blocks",
        "Stages",
        "Dishes",
        "DishRun",
        "Restaurant",
        "Testing",
    ];

    /// <summary>These few have fixed duties that reach upwards.</summary>
    private static readonly string[] known =
    [
        "foundation/SceneLoader.cs: Blocks", // closes the iris on the way out
        "foundation/shared/GlobalIns.cs: Restaurant", // hands out the till and the orders
    ];

    private static readonly string root = Root();

    private static readonly (string Path, string Text)[] sources =
    [
        .. from folder in new[] { "engine", "framework", "product", "game" }
        from path in Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
        where !path.Contains("/obj/") && !path.Contains("/bin/")
        select (Path.GetRelativePath(root, path), File.ReadAllText(path)),
    ];

    [Fact]
    public void NobodyKnowsALayerAbove()
    {
        var upwards =
            from file in sources
            where file.Path.StartsWith("game/")
            let home = Home().Match(file.Text).Groups[1].Value
            where layers.Contains(home)
            from used in Used().Matches(file.Text).Select(one => one.Groups[1].Value).Distinct()
            where Array.IndexOf(layers, used) > Array.IndexOf(layers, home)
            select $"{file.Path["game/".Length..]}: {used}";
        Assert.Empty(upwards.Except(known));
    }

    /// <summary>What the game never starts must not look alive.</summary>
    [Fact]
    public void NobodyNamesWhatLiesInAnOldFolder()
    {
        var retired = sources
            .Where(file => file.Path.Contains("/old/"))
            .SelectMany(file =>
                Declared()
                    .Matches(file.Text)
                    .Select(one => (Name: one.Groups[1].Value, Place: Place().Match(file.Text).Value))
            )
            .ToLookup(one => one.Name, one => one.Place);
        var named =
            from file in sources
            where !file.Path.Contains("/old/")
            from word in Word().Matches(Comment().Replace(file.Text, "")).Select(one => one.Value).Distinct()
            where retired[word].Any(place => Sees(file.Text, place))
            select $"{file.Path}: {word}";
        Assert.True(!named.Any(), string.Join("\n", named));

        static bool Sees(string text, string place) =>
            $"{Place().Match(text).Value}.".StartsWith($"{place}.")
            || text.Contains($"using {place};")
            || !place.StartsWith("Kitchen."); // the framework's are known everywhere
    }

    private static string Root()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "PobbisKitchen.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }

    [GeneratedRegex(@"^namespace Kitchen\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Home();

    [GeneratedRegex(@"(?<=^namespace )[\w.]+", RegexOptions.Multiline)]
    private static partial Regex Place();

    [GeneratedRegex(@"^using (?:static |\w+ = )?Kitchen\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Used();

    [GeneratedRegex(
        @"^\s*(?:public |internal )[^(=;]*?\b(?:class|struct|interface|enum|record) (\w+)",
        RegexOptions.Multiline
    )]
    private static partial Regex Declared();

    [GeneratedRegex(@"//.*|""(?:[^""\\\n]|\\.)*""")]
    private static partial Regex Comment();

    /// <summary>Members may have the same names as old classes.</summary>
    [GeneratedRegex(@"(?<=\bnew )[A-Za-z_]\w*|(?<!\.)\b[A-Za-z_]\w*\b(?!\()")]
    private static partial Regex Word();
}
