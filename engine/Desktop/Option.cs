using System.Text;

namespace Engine;

/// <summary>Something that may follow the program's name, as `--name`. `Example`: of the value behind it, null if it needs none.</summary>
public sealed record Option(string Name, string? Example, string Does)
{
    private static readonly Option[] ours =
    [
        new("window", "1280x720", "in a window of this size instead of the full screen"),
        new("folder", "anna", "another player's progress: a name, or the folder where it lies"),
        new("language", "en", "the language that is spoken: en or zh"),
        new("plain", null, "drawn more simply, for slow computers"),
        new("full", null, "drawn with everything"),
        new("help", null, "this list"),
        new("developer", null, "with keys and lists for whoever works on the game"),
        new("scene", "餐厅", "begins there"),
        new("region", "GB", "as if the computer stood there"),
        new("channel", "A000", "as the edition of this name"),
        new("identifier", "pobbi.ar", "as the application of this name"),
        new("hurry", "10", "so many frames are a second of the game, and none waits"),
        new("stopwatch", "scene", "ends with the first picture and says how long it took"),
    ];

    /// <summary>What is wrong with the words, in one sentence; null if nothing is.</summary>
    internal static string? Complaint(string[] words, Option[] others)
    {
        for (int i = 0; i < words.Length; i++)
        {
            string word = words[i];
            if (!word.StartsWith("--") || All(others).FirstOrDefault(one => one.Name == word[2..]) is not { } option)
                return $"Nobody knows what \"{word}\" means.";
            if (option.Example == null)
                continue;
            if (++i == words.Length || words[i].Trim() == "" || words[i].StartsWith("--"))
                return $"{word} needs something behind it, such as {option.Example}.";
            if (option.Name == "window" && Launch.Size(words[i]) == null)
                return $"\"{words[i]}\" is no size for a window: write {option.Example}.";
            if (float.TryParse(option.Example, out _) && !(float.TryParse(words[i], out float number) && number > 0))
                return $"\"{words[i]}\" is no number for {word}: write {option.Example}.";
        }
        return null;
    }

    internal static string Usage(Option[] others)
    {
        var text = new StringBuilder("What may follow the name of the game:\n");
        foreach (var (name, example, does) in All(others))
            text.Append($"  {$"--{name} {example}", -24}{does}\n");
        return text.ToString().TrimEnd();
    }

    private static IEnumerable<Option> All(Option[] others) => ours.Concat(others);
}
