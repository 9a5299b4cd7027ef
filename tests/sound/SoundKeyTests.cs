using System.Text.RegularExpressions;
using Kelvo.Zanbo.AssetBundleManager;
using Kelvo.Zanbo.Internal;
using Tarnix;

namespace Tests.Sounds;

public partial class SoundKeyTests
{
    private static readonly string root = Path.GetDirectoryName(Files.Resources.Root)!;

    /// <summary>"CJ04_10" is an effect, "02014" a line; in the code sometimes with its whole path.</summary>
    [GeneratedRegex(@"""(?:audio/(?:sfx|voice/\$)/)?([A-Z]+\d*_\d\d(?:_\d\d)?|\d{4,5})""")]
    private static partial Regex InCode();

    [GeneratedRegex(@"^\| (\w*\d\w*) \|", RegexOptions.Multiline)]
    private static partial Regex InList();

    /// <summary>Whatever the game plays or `sound/KEYS.md` promises.</summary>
    private static IEnumerable<string> Keys()
    {
        var files = new[] { "game", "product", "resources/Kitchen" }.SelectMany(folder =>
            Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories)
        );
        var inCode = files
            .Where(file => (file.EndsWith(".cs") && !file.EndsWith("AUDIO.cs")) || file.EndsWith(".xml"))
            .SelectMany(file => InCode().Matches(File.ReadAllText(file)));
        return inCode
            .Concat(InList().Matches(File.ReadAllText(Path.Combine(root, "sound/KEYS.md"))))
            .Select(match => match.Groups[1].Value)
            .Distinct()
            .Order();
    }

    [Theory]
    [InlineData("en")]
    [InlineData("zh")]
    public void EveryKeyHasItsSound(string language)
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Settings = new Dictionary<string, string> { ["language"] = language, ["channel"] = "A000" },
            }
        ); // where English doesn't stand in
        new AudioMasterInitializer().Initialize();
        new AssetBundleManagerInitializer().Initialize();
        var keys = Keys().ToList();
        Assert.True(keys.Count > 100);
        string[] silent =
        [
            .. keys.Where(key =>
                AudioManager.GetAudioClip((char.IsDigit(key[0]) ? "audio/voice/$/" : "audio/sfx/") + key) == null
            ),
        ];
        Assert.Empty(silent);
    }
}
