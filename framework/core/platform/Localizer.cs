using System.Collections.Frozen;

namespace Kelvo.Zanbo;

public interface ILocalization
{
    string GetLanguageString();
    bool IsLanguageSupported(string language);
}

/// <summary>Who says which language the game speaks.</summary>
public static class Localizer
{
    private static readonly PerGame<ILocalization> _current = new(() => new DefaultLocalization());

    public static ILocalization Current => _current.Value;

    public static void SetLocalier(ILocalization l)
    {
        ArgumentNullException.ThrowIfNull(l);
        _current.Value = l;
    }
}

/// <summary>The system's language, in codes that are mostly the first two letters of its English name.</summary>
public sealed class DefaultLocalization : ILocalization
{
    private static readonly FrozenDictionary<string, string> codes = new Dictionary<string, string>
    {
        ["af"] = "af",
        ["ar"] = "ar",
        ["eu"] = "ba",
        ["be"] = "be",
        ["bg"] = "bu",
        ["ca"] = "ca",
        ["cs"] = "cz",
        ["da"] = "da",
        ["nl"] = "du",
        ["en"] = "en",
        ["et"] = "en",
        ["fo"] = "fa",
        ["fi"] = "fi",
        ["fr"] = "fr",
        ["de"] = "ge",
        ["el"] = "gr",
        ["he"] = "he",
        ["hu"] = "hu",
        ["is"] = "ic",
        ["id"] = "in",
        ["it"] = "it",
        ["ja"] = "ja",
        ["ko"] = "ko",
        ["lv"] = "la",
        ["lt"] = "li",
        ["no"] = "no",
        ["nb"] = "no",
        ["nn"] = "no",
        ["pl"] = "po",
        ["pt"] = "pt",
        ["ro"] = "ro",
        ["ru"] = "ru",
        ["sr"] = "se",
        ["hr"] = "se",
        ["bs"] = "se",
        ["sk"] = "sl",
        ["sl"] = "sl",
        ["es"] = "es",
        ["sv"] = "sw",
        ["th"] = "th",
        ["tr"] = "tu",
        ["uk"] = "uk",
        ["vi"] = "vi",
        ["zh"] = "zh",
        ["zht"] = "zht",
    }.ToFrozenDictionary();

    private string[]? supportedLanguages;

    public string GetLanguageString() => GetLanguageDescribe(Game.Language, Game.Region);

    public bool IsLanguageSupported(string language)
    {
        supportedLanguages ??= (ZanboCfg.App["supported_languages"] ?? "").Split(
            ',',
            StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries
        );
        return supportedLanguages.Contains(language);
    }

    private static string GetLanguageDescribe(string language, string region) =>
        language == "zh" && region is "TW" or "HK" or "MO" ? "zht" : codes.GetValueOrDefault(language, "un");
}
