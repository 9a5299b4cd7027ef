namespace Kelvo.Product;

/// <summary>The language of the whole game: the player's, if the game speaks it, else English, else Chinese.</summary>
public sealed class TikoLocalizer : ILocalization
{
    private readonly DefaultLocalization defaultLocalizer = new();

    /// <summary>Null where the build names none: then the game speaks whatever the player does.</summary>
    private string[]? supportedLanguages =>
        field ??= ZanboCfg.App["supported_languages"] is { Length: > 0 } list
            ? [.. list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(one => Code(one.Trim()))]
            : null;

    public TikoLocalizer() => Log.Info($"=====App Language: {GetLanguageString()}");

    public string GetLanguageString()
    {
        if (BasicEntryInternalExt.IsSimplifiedChineseOnly())
            return "zh";
        bool isPhone = BasicEntry.Ins.IsAndroidPlatform;
        if (!isPhone && BasicEntry.Ins.IsArabicApp())
            return "ar";
        string language = Code(TikoAndroid.CallStatic<string>("getLanguage") ?? defaultLocalizer.GetLanguageString());
        if (!isPhone && language == "ar" && supportedLanguages == null)
            return "en"; // Arabic has an edition of its own
        return IsLanguageSupported(language) ? language
            : IsLanguageSupported("en") ? "en"
            : "zh";
    }

    public bool IsLanguageSupported(string language) => supportedLanguages?.Contains(language) ?? language != "";

    private static string Code(string language) => language == "id" ? "in" : language;
}
