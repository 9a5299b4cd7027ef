/*
 * Reports events and opened views to the native program by calling its methods by name. The public
 * methods all end in Send, which hashes the name if asked, puts it before the other arguments and
 * keeps a failure from stopping play. The last view's name is kept per game so that it can be
 * reported again.
 */
namespace Kelvo.Product;

/// <summary>Tells the native program what is played, if it wants to know. Nothing leaves a desktop.</summary>
public static class Analytics
{
    private static readonly PerGame<string?> lastViewName = new();

    public static void Event(string eventName, string label, bool toHash = false, bool isZephra = false)
    {
        Log.Info($"{eventName} {label}");
        Send("sendEventUMeng", eventName, toHash, label, isZephra);
    }

    public static void EventBegin(string eventName, bool toHash = false, string key = "null", string value = "null") =>
        Send("onEventBegin", eventName, toHash, key, value);

    public static void EventEnd(string eventName, bool toHash = false, string key = "null", string value = "null") =>
        Send("onEventEnd", eventName, toHash, key, value);

    public static void ActivateView(string sceneName)
    {
        // Stored before sending, so a view whose report failed can still be sent again by
        // ReSubmitActivateView.
        lastViewName.Value = sceneName;
        Send("viewActivating", sceneName, toHash: false);
    }

    public static void ReSubmitActivateView()
    {
        // Before the first view there is no name, and nothing is sent.
        if (!string.IsNullOrEmpty(lastViewName.Value))
            ActivateView(lastViewName.Value);
    }

    /// <summary>Whatever is wrong with an event, play goes on.</summary>
    private static void Send(string method, string name, bool toHash, params object?[] others) =>
        Safely.Do(() => TikoAndroid.CallStatic(method, [toHash ? KVFileUtil.GetMD5Hash(name) : name, .. others]));
}
