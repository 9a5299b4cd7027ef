namespace Kelvo.Product;

/// <summary>
/// Shops, films, advertisements, sharing, accounts. None of them is here: whoever waits for one to close hears at once that
/// it has. Any other question gets no answer.
/// </summary>
public sealed partial class DesktopHost
{
    private const int NotShared = 0;

    private void DeclineTheRest()
    {
        foreach (string film in new[] { "playVideoList", "openWebNavigator" })
            methods[(Main, film)] = _ => TellSoon("onOnlineMVPlayerClose");
        foreach (string film in new[] { "playLocalVideo", "playBoxMovie" })
            methods[(Main, film)] = _ => TellSoon("PLAY_MOVIE_CALLBACK", "0");
        foreach (string shop in new[] { "launchMarket", "launchSamsungMarket" })
            methods[(Plugins, shop)] = _ => TellSoon("productViewControllerDidFinish");
        methods[(Main, "showParentCenter")] = _ => TellSoon("resume");
        commands["business/showParentCenter"] = _ => TellSoon("resume");

        methods[(Main, "directShare")] = given => Decline(given[^1], (int)given[4]!);
        methods[(Main, "openShareWithImagePath")] = given => Decline(given[^1], ((int[])given[0]!).FirstOrDefault());

        commands["business/showInspireVideo"] = _ =>
        {
            TellSoon("REWARD_INCENTIVE_VIDEO_BACK", "0");
            return TellSoon("REWARD_CALLBACK_CLOSE_NAME");
        };

        // an account, for whoever runs a server of their own
        commands["account/isLogin"] = _ => Identity != null;
        commands["account/getUserInfo"] = _ => Identity is { } ident ? KVJson.Serialize(new { ident }) : null;
    }

    private static string? Identity => Game.Setting("account_ident") is { Length: > 0 } ident ? ident : null;

    private static object? Decline(object? listener, int platform)
    {
        string reason = BasicEntryInternalExt.IsLanguageKindofChinese()
            ? "这里不能分享。"
            : "Nothing can be shared from here.";
        (listener as AndroidShareListener)?.onShare(platform, NotShared, reason);
        return null;
    }
}
