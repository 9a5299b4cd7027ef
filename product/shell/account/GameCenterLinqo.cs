/*
 * Opens parental checks, login state and saved games to callers of the Linqo facade. Checks go to
 * ParentVerification, the login question to PluginGameCenter, and saving and fetching to
 * PluginGameCenterExt.
 */
using Kelvo.Zanbo.Linqo;
using Kelvo.Zanbo.Linqo.DataConvert;

namespace Kelvo.Product;

/// <summary>Grown-ups' questions, accounts and saved games for the call facade.</summary>
[LinqoModule("GameCenter", "游戏中心（家长中心的拓展）")]
public static class GameCenterLinqo
{
    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "显示家长验证")]
    public static void VerifyShow(Action? onComplete, Action? onCancel) =>
        ParentVerification.Ins.Show(onComplete, onCancel);

    /// <summary>
    /// The facade's own enum is cast by number, so its values must stay in step with VerifyType.
    /// </summary>
    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "显示家长验证")]
    public static void VerifyShow(ParentCenterVerifyType type, Action? onComplete, Action? onCancel) =>
        ParentVerification.Ins.Show((VerifyType)type, onComplete, onCancel);

    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "家长验证是否正在显示")]
    public static bool VerifyIsShown() => ParentVerification.Ins.IsVerifyShow;

    /// <summary>
    /// Asks the native program afresh and does not look at the ident that saving and fetching rely
    /// on.
    /// </summary>
    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "是否已登录")]
    public static bool IsLogin() => PluginGameCenter.IsLogin;

    /// <summary>
    /// Renews the ident kept for saving and fetching.
    /// </summary>
    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "刷新登录状态")]
    public static void FefreshLoginStat() => PluginGameCenterExt.ReadLoginStat();

    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.Android, "上传游戏数据")]
    public static void UploadGameData<T>(T data, Action? onSuccess, Action<string>? onFailed) =>
        PluginGameCenterExt.UploadGameData(data, onSuccess, onFailed);

    /// <summary>
    /// The bytes travel as Base64 text, so fetch them back with FetchGameDataBinary.
    /// </summary>
    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "上传游戏数据")]
    public static void UploadGameDataBinary(byte[] data, Action? onSuccess, Action<string>? onFailed) =>
        PluginGameCenterExt.UploadGameDataBinary(data, onSuccess, onFailed);

    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.Android, "获取游戏数据")]
    public static void FetchGameData<T>(Action<T?>? onData, Action<string>? onFailed) =>
        PluginGameCenterExt.FetchGameData(onData, onFailed);

    /// <summary>
    /// Hands over null if nothing was saved or the text is not Base64.
    /// </summary>
    [Linqo(typeof(GameCenterLinqo), LinqoPlatform.All, "获取游戏数据")]
    public static void FetchGameDataBinary(Action<byte[]?>? onData, Action<string>? onFailed) =>
        PluginGameCenterExt.FetchGameDataBinary(onData, onFailed);
}
