namespace Kelvo.Product;

/// <summary>The parents' centre of the native program: its pages, and whether somebody is logged in there.</summary>
public static class PluginGameCenter
{
    private static readonly PerGame<Action<string>?> userCallback = new();

    public static bool IsLogin
    {
        get
        {
            Log.Error("是否已经注册");
            return OpenProtocol.InvokeDirectly("account/isLogin") is { } answer && Safely.Get(answer.AsBool);
        }
    }

    public static void ShowParentCenter() => Launch("");

    public static void ShowUserInfo() => Launch("userInfo");

    public static void ShowContactUs() => Launch("contactUs");

    /// <summary>Hears "1" or "0" at once, and the native program's word at each change.</summary>
    public static void setUserCallback(Action<string>? callback)
    {
        userCallback.Value = callback;
        callback?.Invoke(IsLogin ? "1" : "0");
    }

    /// <summary>The text is about the player: no log gets it.</summary>
    public static void UserCallback(string text) => userCallback.Value?.Invoke(text);

    /// <summary>All of them are one page today.</summary>
    private static void Launch(string mode)
    {
        Log.Error("家长中心展示");
        OpenProtocol.Invoke("business/showParentCenter");
    }
}
