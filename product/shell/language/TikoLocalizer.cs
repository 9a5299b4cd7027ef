namespace Kelvo.Product;

/// <summary>The language of the whole game: the player's, if the game speaks it, else English, else Chinese.</summary>
public sealed class TikoLocalizer : ILocalization
{
    private readonly DefaultLocalization defaultLocalizer = new();
    private string[]? supportedLanguages;

    public TikoLocalizer() => Log.Info($"=====App Language: {GetLanguageString()}");

    public string GetLanguageString()
    {
        if (BasicEntryInternalExt.IsSimplifiedChineseOnly())
            return "zh";
        if (BasicEntry.Ins.IsArabicApp())
            return "ar";
        string language = Code(TikoAndroid.CallStatic<string>("getLanguage") ?? defaultLocalizer.GetLanguageString());
        return IsLanguageSupported(language) ? language
            : IsLanguageSupported("en") ? "en"
            : "zh";
    }

    public bool IsLanguageSupported(string language)
    {
        if (supportedLanguages == null)
        {
            string? list = ZanboCfg.App["supported_languages"];
            if (string.IsNullOrEmpty(list))
                return language != "";
            supportedLanguages =
            [
                .. list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(one => Code(one.Trim())),
            ];
        }
        return supportedLanguages.Contains(language);
    }

    private static string Code(string language) => language == "id" ? "in" : language;
}
