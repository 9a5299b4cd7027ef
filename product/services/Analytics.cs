namespace Kelvo.Product;

/// <summary>Tells the native program what is played, if it wants to know. Nothing leaves a desktop.</summary>
public static class Analytics
{
    private static readonly PerGame<string?> lastViewName = new();

    public static void Event(string eventName, string label, bool toHash = false, bool isZephra = false)
    {
        Log.Info($"{eventName} {label}");
        Send("sendEventUMeng", Name(eventName, toHash), label, isZephra);
    }

    public static void EventBegin(string eventName, bool toHash = false, string key = "null", string value = "null") =>
        Send("onEventBegin", Name(eventName, toHash), key, value);

    public static void EventEnd(string eventName, bool toHash = false, string key = "null", string value = "null") =>
        Send("onEventEnd", Name(eventName, toHash), key, value);

    public static void ActivateView(string sceneName)
    {
        lastViewName.Value = sceneName;
        Send("viewActivating", sceneName);
    }

    public static void ReSubmitActivateView()
    {
        if (!string.IsNullOrEmpty(lastViewName.Value))
            ActivateView(lastViewName.Value);
    }

    private static string Name(string name, bool toHash) =>
        toHash ? KVFileUtil.GetMD5Hash(System.Text.Encoding.UTF8.GetBytes(name)) : name;

    private static void Send(string method, params object?[] arguments) =>
        Safely.Do(() => TikoAndroid.CallStatic(method, arguments));
}
