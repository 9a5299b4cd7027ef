/*
 * Hands pictures and words to the native Android program on its UI thread and brings the outcome
 * back through listener objects. DirectShare names one platform, while OpenShareWithImagePath
 * gives a list to choose from. Both wrap the caller's callback, or DefaultShareCallbak if there is
 * none, in an AndroidShareListener, which turns the native numbers back into a Platform. The login
 * methods at the end contact no platform: they log an error, answer false or do nothing.
 */
namespace Kelvo.Product;

/// <summary>Shows a picture and a few words to others, by the native program. Its answers may come on any thread.</summary>
public static class Social
{
    public const int SUCCESS = 200;
    private const string NoKey = "请设置appkey";

    /// <summary>
    /// These numbers go to the native program and come back by a cast, and SocialLinqo casts to
    /// them as well. Changing one here alone would make the sides mean different platforms.
    /// </summary>
    public enum Platform
    {
        SINA = 1,
        WEIXIN = 22,
        WEIXIN_CIRCLE = 23,
        QQ = 24,
        QZONE = 6,
        FACEBOOK = 10,
        TWITTER = 11,
    }

    /// <summary>
    /// Inside this class the name Action means this delegate and not System.Action, so Run takes
    /// this type. A lambda without parameters fits it all the same.
    /// </summary>
    public delegate void Action();
    public delegate void ShareDelegate(Platform platform, int stCode, string errorMsg);
    public delegate void AuthDelegate(Platform platform, int stCode, Dictionary<string, string> data);
    public delegate void ShareBoardDismissDelegate();

    public static void DirectShare(
        Platform platform,
        string text,
        string imagePath,
        string title,
        string targeturl = "",
        ShareDelegate? callback = null
    )
    {
        Log.Info(
            $"platform = {platform}, text = {text}, imagePath = {imagePath}, title = {title}, targeturl = {targeturl}"
        );
        // Without a host the call ends after the log entry and the callback is not called, so
        // callers must not depend on an answer.
        if (Device.HasHost)
            Run(() =>
                TikoAndroid.DirectShare(
                    text,
                    imagePath,
                    title,
                    targeturl,
                    (int)platform,
                    new AndroidShareListener(callback ?? DefaultShareCallbak)
                )
            );
    }

    /// <summary>The child chooses among the platforms.</summary>
    public static void OpenShareWithImagePath(
        IReadOnlyList<Platform>? platforms,
        string text,
        string imagePath,
        string title,
        string targeturl,
        ShareDelegate? callback = null
    )
    {
        // A null list is logged and dropped without a callback. An empty list passes this check
        // and goes to the native program as an empty array.
        if (platforms == null)
        {
            Log.Error("平台不能为空");
            return;
        }
        int[] numbers = [.. platforms.Select(platform => (int)platform)];
        if (Device.HasHost)
            Run(() =>
                TikoAndroid.OpenShareWithImagePath(
                    numbers,
                    text,
                    imagePath,
                    title,
                    targeturl,
                    new AndroidShareListener(callback ?? DefaultShareCallbak)
                )
            );
    }

    /// <summary>
    /// Stands in where the caller gave no callback. Code 200 only leaves a log entry; with any
    /// other code the child sees errorMsg in an alert.
    /// </summary>
    public static void DefaultShareCallbak(Platform platform, int stCode, string errorMsg)
    {
        Log.Info($"DefaultShareCallbak platform={platform} stCode={stCode} errorMsg={errorMsg}");
        if (stCode == SUCCESS)
            Log.Info("分享成功");
        else
            AlertView.ShowAlert("", errorMsg, "确定", "");
    }

    public static void Run(Action action) =>
        Activity.RunOnUiThread(() =>
        {
            // The try is inside the lambda because the action may run after Run has returned,
            // where a catch around the outer call would miss it. A failure is only logged, so the
            // caller of a share doesn't hear of it.
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Error(error.Message);
            }
        });

    // ---- logins at those platforms: the maker has no key for them, so nobody is asked

    [Obsolete(NoKey)]
    public static void Authorize(Platform platform, AuthDelegate? callback) => SetPlatforms([platform]);

    [Obsolete(NoKey)]
    public static void DeleteAuthorization(Platform platform, AuthDelegate? callback) => Log.Error(NoKey);

    [Obsolete(NoKey)]
    public static bool IsAuthorized(Platform platform) => false;

    /// <summary>
    /// Authorize ends here, too, so a login attempt leaves this log entry and its callback is not
    /// called.
    /// </summary>
    [Obsolete(NoKey)]
    public static void SetPlatforms(IReadOnlyList<Platform> platforms) => Log.Error(NoKey);

    [Obsolete(NoKey)]
    public static void setDismissDelegate(ShareBoardDismissDelegate? callback) { }

    [Obsolete(NoKey)]
    public static void AuthCallback(int platform, int stCode, string key, string value) { }

    [Obsolete(NoKey)]
    public static void ShareCallback(int platform, int stCode, string errorMsg) { }

    [Obsolete(NoKey)]
    public static void ShareBoardCallback() { }
}

/// <summary>What the native program calls when something was shared, or not.</summary>
public sealed class AndroidShareListener(Social.ShareDelegate? callback)
{
    /// <summary>
    /// The cast doesn't check the number, so a platform unknown to the enum arrives as a value
    /// without a name.
    /// </summary>
    public void onShare(int platform, int stCode, string errorMsg) =>
        callback?.Invoke((Social.Platform)platform, stCode, errorMsg);
}

public sealed class AndroidAuthListener(Social.AuthDelegate? callback)
{
    /// <summary>Names and values, each with commas between.</summary>
    public void onAuth(int platform, int stCode, string key, string value)
    {
        var data = new Dictionary<string, string>();
        // "uid,token" with "7,abc" gives uid = 7 and token = abc. Zip stops at the shorter list,
        // so a name without a partner is dropped, and a repeated name keeps its last value.
        foreach (var (name, one) in key.Split(',').Zip(value.Split(',')))
            data[name] = one;
        callback?.Invoke((Social.Platform)platform, stCode, data);
    }
}

public sealed class AndroidDismissListener(Social.ShareBoardDismissDelegate? callback)
{
    public void onDismiss() => callback?.Invoke();
}
