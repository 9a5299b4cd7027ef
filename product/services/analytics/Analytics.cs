namespace Kelvo.Product;

/// <summary>
/// Tells the native program what is played, if it wants to know. Nothing leaves a desktop. `toHash` sends a digest instead
/// of the event's name. Whatever fails is logged, and the game goes on.
/// </summary>
public static partial class Analytics
{
    private const string None = "null"; // as the native program wants it
    private const int OldestCounted = 6; // years

    private static readonly PerGame<string?> lastViewName = new();

    /// <summary>Where a payment came from.</summary>
    public enum PaySource
    {
        AppStore = 1,
        支付宝,
        网银,
        财付通,
        移动,
        联通,
        电信,
        Paypal,
        Source9,
        Source10,
        Source11,
        Source12,
        Source13,
        Source14,
        Source15,
        Source16,
        Source17,
        Source18,
        Source19,
        Source20,
    }

    // ---- events

    public static void Event(string eventName, bool toHash = false, bool isZephra = false) =>
        Send(toHash, "sendEventUMeng", eventName);

    public static void Event(string eventName, string label, bool toHash = false, bool isZephra = false)
    {
        Log.Info($"{eventName} {label}");
        Send(toHash, "sendEventUMeng", eventName, label, isZephra);
    }

    /// <summary>An event for each attribute.</summary>
    public static void Event(
        string eventName,
        IReadOnlyDictionary<string, string> attributes,
        bool toHash = false,
        bool isZephra = false
    ) =>
        Safely.Do(() =>
        {
            foreach (var (key, value) in attributes)
                Event(eventName, key, value, toHash, isZephra);
        });

    public static void Event(string eventName, string key, string value, bool toHash = false, bool isZephra = false) =>
        Send(toHash, "sendEventWithMap", eventName, key, value, isZephra);

    /// <summary>One event that counts `value` times.</summary>
    public static void Event(
        string eventName,
        IReadOnlyDictionary<string, string> attributes,
        int value,
        bool toHash = false
    ) => Safely.Do(() => Send(toHash, "sendEventUMeng", eventName, new Dictionary<string, string>(attributes), value));

    /// <summary>The only one whose failure reaches the caller.</summary>
    public static void EventWithDic(string eventName, IReadOnlyDictionary<string, object?> attributes)
    {
        string json = KVJson.Serialize(attributes);
        if (Device.HasHost)
            TikoAndroid.CallStatic("sendEventUMengWithJson", eventName, json);
    }

    public static void EventBegin(string eventName, bool toHash = false, string key = None, string value = None) =>
        Send(toHash, "onEventBegin", eventName, key, value);

    public static void EventBegin(string eventName, string label, bool toHash = false) =>
        EventBegin(eventName, toHash, label);

    public static void EventEnd(string eventName, bool toHash = false, string key = None, string value = None) =>
        Send(toHash, "onEventEnd", eventName, key, value);

    public static void EventEnd(string eventName, string label, bool toHash = false) =>
        EventEnd(eventName, toHash, label);

    public static void EventDuration(string eventName, string label, int milliseconds, bool toHash = false) =>
        Send(toHash, "sendDurationUMeng", eventName, label, milliseconds);

    public static void EventDuration(string eventName, int milliseconds, bool toHash = false) =>
        EventDuration(eventName, None, milliseconds, toHash);

    // ---- pages

    public static void PageBegin(string pageName) => Send("beginPage", pageName);

    public static void PageEnd(string pageName) => Send("endPage", pageName);

    public static void ActivateView(string sceneName, string? elementName = null)
    {
        if (!Device.HasHost)
            return;
        Log.Info($"页面统计：{sceneName}");
        if (!string.IsNullOrEmpty(elementName))
        {
            Send("viewActivating", sceneName, elementName);
            return;
        }
        lastViewName.Value = sceneName;
        Send("viewActivating", sceneName);
    }

    /// <summary>The game is in front again.</summary>
    public static void ReSubmitActivateView()
    {
        if (!string.IsNullOrEmpty(lastViewName.Value))
            ActivateView(lastViewName.Value);
    }

    /// <summary>The child's age in whole years, "6+岁" from seven on.</summary>
    public static string GetAgeString6() =>
        !ParentCenterData.IsBirthdaySet ? "未设置"
        : ParentCenterData.TikoAge <= OldestCounted ? $"{ParentCenterData.TikoAge}岁"
        : $"{OldestCounted}+岁";

    // ---- inside

    private static void Send(string method, params object?[] arguments) =>
        Safely.Do(() =>
        {
            if (Device.HasHost)
                TikoAndroid.CallStatic(method, arguments);
        });

    private static void Send(bool toHash, string method, string eventName, params object?[] arguments) =>
        Safely.Do(() => Send(method, [toHash ? KVFileUtil.GetMD5Hash(eventName) : eventName, .. arguments]));
}
