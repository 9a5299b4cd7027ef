namespace Kelvo.Product;

/// <summary>The maker's switches by name. The desktop's native program has none of what they switch, so there they are all off.</summary>
public static class SharedPreferences
{
    public static bool GetBannerState() => IsOn("banner");

    public static bool GetStartupState() => IsOn("startup_state");

    public static bool GetShutdownState() => IsOn("shutdown_state");

    public static bool GetInfixState() => IsOn("infix_state");

    public static bool GetGameReState() => IsOn("game_re_state");

    public static bool GetPushState() => IsOn("push_state");

    public static bool GetNaturalState() => IsOn("natural_state");

    public static string GetYoutubeState() => Read("youtube_state");

    // ---- off where a Chinese edition speaks another language

    public static bool GetBoxState() => !BasicEntryInternalExt.IsChineseInternational() && IsOn("box_state");

    public static bool GetIntroductionState() =>
        !BasicEntryInternalExt.IsChineseInternational() && IsOn("introduction_state");

    public static string GetWelcomReState()
    {
        if (BasicEntryInternalExt.IsChineseInternational())
            return "0";
        string state = Read("welcome_re_state");
        return Device.IsIOS && BasicEntryInternalExt.GetLanguage() != "zh" ? "2" : state;
    }

    public static string GetMVState() => BasicEntryInternalExt.IsChineseInternational() ? "0" : Read("mv_state");

    private static bool IsOn(string key) => Read(key) != "0";

    private static string Read(string key) => NativeEntry.Ins.GetStringForKey(key);
}
