using System.Text.RegularExpressions;
using Kelvo.Zanbo.AssetBundleManager;
using Kelvo.Zanbo.Internal;
using Kitchen.Foundation.Sound;
using Tarnix;

namespace Tests.Hearing;

public partial class SoundKeyTests
{
    private const string NoName = "-"; // told by its file alone

    private static readonly string root = Path.GetDirectoryName(Files.Resources.Root)!;
    private static readonly (string Key, string Name)[] effects = Rows("effects.tsv"),
        lines = Rows("lines.tsv");

    [Theory]
    [InlineData("en")]
    [InlineData("zh")]
    public void EveryRowHasItsSound(string language)
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Settings = new Dictionary<string, string> { ["language"] = language, ["channel"] = "A000" },
            }
        ); // where English doesn't stand in
        new AudioMasterInitializer().Initialize();
        new AssetBundleManagerInitializer().Initialize();
        string[] silent =
        [
            .. from row in effects where AudioManager.GetAudioClip(Effect(row.Key)) == null select row.Key,
            .. from row in lines where !IsThere(row) select row.Key,
        ];
        Assert.Empty(silent);

        bool IsThere((string Key, string Name) line) =>
            line.Name == NoName
                ? File.Exists(Path.Combine(root, "resources/DownloadTipSound", language, line.Key + ".ogg"))
                : AudioManager.GetAudioClip(Sounds.WholeKey(line.Key)) != null;
    }

    /// <summary>Otherwise a table has changed, and `sound/make` hasn't run since.</summary>
    [Fact]
    public void TheCodeHasTheNamesOfTheTables()
    {
        Assert.Equal(Sorted(effects.Select(row => (Effect(row.Key), row.Name))), Names(typeof(Sfx)));
        Assert.Equal(Sorted(lines.Where(row => row.Name != NoName)), Names(typeof(Lines)));
    }

    /// <summary>The procedure files name lines by their keys, and so could code that goes round the names.</summary>
    [Fact]
    public void EveryKeyInATextHasARow()
    {
        var texts =
            from folder in new[] { "game", "product", "resources/Kitchen" }
            from file in Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories)
            where file.EndsWith(".xml") || (file.EndsWith(".cs") && !file.EndsWith("AUDIO.cs"))
            from match in InText().Matches(File.ReadAllText(file))
            select match.Groups[1].Value;
        var used = texts.ToHashSet();
        Assert.True(used.Count > 100);
        Assert.Empty(used.Except(effects.Concat(lines).Select(row => row.Key)));
    }

    /// <summary>"CJ04_10" is an effect, "02014" a line; sometimes with its whole path.</summary>
    [GeneratedRegex(@"""(?:audio/(?:sfx|voice/\$)/)?([A-Z]+\d*_\d\d(?:_\d\d)?|\d{4,5})""")]
    private static partial Regex InText();

    private static (string Key, string Name)[] Rows(string table) =>
        [
            .. from row in File.ReadLines(Path.Combine(root, "sound", table))
            where row != "" && !row.StartsWith("# ")
            let cells = row.Split('\t')
            select (cells[0], cells[1]),
        ];

    private static string Effect(string key) => "audio/sfx/" + key;

    private static (string Key, string Name)[] Names(Type constants) =>
        Sorted(constants.GetFields().Select(one => ((string)one.GetRawConstantValue()!, one.Name)));

    private static (string Key, string Name)[] Sorted(IEnumerable<(string Key, string Name)> rows) => [.. rows.Order()];
}
