namespace Kelvo.Product;

/// <summary>The maker's switches by name. A desktop has none of what they switch, so there they are all off.</summary>
public static class SharedPreferences
{
    public static bool GetBannerState() => IsOn("banner");

    public static bool GetStartupState() => IsOn("startup_state");

    public static bool GetShutdownState() => IsOn("shutdown_state");

    public static bool GetInfixState() => IsOn("infix_state");

    public static bool GetGameReState() => IsOn("game_re_state");

    public static bool GetPushState() => IsOn("push_state");

    public static bool GetNaturalState() => IsOn("natural_state");

    public static string GetYoutubeState() => TikoAndroid.GetStringForKey("youtube_state");

    // ---- off where a Chinese edition speaks another language

    public static bool GetBoxState() => !BasicEntryInternalExt.IsChineseInternational() && IsOn("box_state");

    public static bool GetIntroductionState() =>
        !BasicEntryInternalExt.IsChineseInternational() && IsOn("introduction_state");

    public static string GetWelcomReState() =>
        BasicEntryInternalExt.IsChineseInternational() ? "0" : TikoAndroid.GetStringForKey("welcome_re_state");

    public static string GetMVState() =>
        BasicEntryInternalExt.IsChineseInternational() ? "0" : TikoAndroid.GetStringForKey("mv_state");

    private static bool IsOn(string key) => TikoAndroid.GetStringForKey(key) != "0";
}
