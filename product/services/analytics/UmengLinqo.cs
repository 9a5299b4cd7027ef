using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>Events, things and levels for the call facade.</summary>
[LinqoModule("Umeng", "友盟统计接口（所有接口中toHash的意思是是否转化为32位长的无意义字符串（哈希值）名称）")]
public static class UmengLinqo
{
    private const string Begin = "事件时长统计之开始事件，应与EventEnd事件配合使用";
    private const string End = "事件时长统计之结束事件，应与EventBegin事件配合使用";
    private const string PayComment =
        "游戏中真实消费（充值）的时候调用此方法，\ncash:现金消费\nsource值：1-AppStore，2-支付宝，3-网银，4-财付通，5-移动，6-联通，7-电信，8-Paypal，9及以上由umeng后台配置\n消费等值的虚拟货币";
    private const string ThingComment = "\nitem：道具id\namount：道具数量\nprice：道具单价";
    private const string SourceComment = "\nsource：1-玩家赠送，其余在umeng后台可询";

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, PayComment)]
    public static void Pay(float cash, int source, float coin) => Analytics.Pay(cash, source, coin);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "购买道具," + ThingComment)]
    public static void Buy(string item, int amount, float price) => Analytics.Buy(item, amount, price);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "使用道具," + ThingComment)]
    public static void Use(string item, int amount, float price) => Analytics.Use(item, amount, price);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "进入关卡")]
    public static void StartLevel(string level) => Analytics.StartLevel(level);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "完成关卡")]
    public static void FinishLevel(string level) => Analytics.FinishLevel(level);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "未完成关卡")]
    public static void FailLevel(string level) => Analytics.FailLevel(level);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "玩家等级变更")]
    public static void SetUserLevel(int level) => Analytics.SetUserLevel(level);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "金币来源统计，source：1-玩家赠送，其余在umeng后台可询")]
    public static void Bonus(float coin, int source) => Analytics.Bonus(coin, (BonusSource)source);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "道具来源统计" + ThingComment + SourceComment)]
    public static void Bonus(string item, int amount, float price, int source) =>
        Analytics.Bonus(item, amount, price, (BonusSource)source);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName) => Analytics.Event(eventName);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, bool toHash) => Analytics.Event(eventName, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, string label) => Analytics.Event(eventName, label);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, string label, bool toHash) => Analytics.Event(eventName, label, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, IReadOnlyDictionary<string, string> attributes) =>
        Analytics.Event(eventName, attributes);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, IReadOnlyDictionary<string, string> attributes, bool toHash) =>
        Analytics.Event(eventName, attributes, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, string key, string value) => Analytics.Event(eventName, key, value);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void Event(string eventName, string key, string value, bool toHash) =>
        Analytics.Event(eventName, key, value, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "计算（数量）事件统计")]
    public static void Event(string eventName, IReadOnlyDictionary<string, string> attributes, int value) =>
        Analytics.Event(eventName, attributes, value);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "计算（数量）事件统计")]
    public static void Event(
        string eventName,
        IReadOnlyDictionary<string, string> attributes,
        int value,
        bool toHash
    ) => Analytics.Event(eventName, attributes, value, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件统计")]
    public static void EventWithDict(string eventName, IReadOnlyDictionary<string, string> attributes) =>
        Analytics.Event(eventName, attributes);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, Begin)]
    public static void EventBegin(string eventName) => Analytics.EventBegin(eventName);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, Begin)]
    public static void EventBegin(string eventName, bool toHash) => Analytics.EventBegin(eventName, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, Begin)]
    public static void EventBegin(string eventName, string label) =>
        Analytics.EventBegin(eventName, label, toHash: false);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, Begin)]
    public static void EventBegin(string eventName, string label, bool toHash) =>
        Analytics.EventBegin(eventName, label, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, Begin)]
    public static void EventBegin(string eventName, string label, string value) =>
        Analytics.EventBegin(eventName, false, label, value);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, Begin)]
    public static void EventBgin(string eventName, string label, string value, bool toHash) =>
        Analytics.EventBegin(eventName, toHash, label, value);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, End)]
    public static void EventEnd(string eventName) => Analytics.EventEnd(eventName);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, End)]
    public static void EventEnd(string eventName, bool toHash) => Analytics.EventEnd(eventName, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, End)]
    public static void EventEnd(string eventName, string label) => Analytics.EventEnd(eventName, label, toHash: false);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, End)]
    public static void EventEnd(string eventName, string label, bool toHash) =>
        Analytics.EventEnd(eventName, label, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, End)]
    public static void EventEnd(string eventName, string key, string value) =>
        Analytics.EventEnd(eventName, false, key, value);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, End)]
    public static void EventEnd(string eventName, string key, string value, bool toHash) =>
        Analytics.EventEnd(eventName, toHash, key, value);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件时长统计")]
    public static void EventDuration(string eventName, int milliseconds) =>
        Analytics.EventDuration(eventName, milliseconds);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件时长统计")]
    public static void EventDuration(string eventName, int milliseconds, bool toHash) =>
        Analytics.EventDuration(eventName, milliseconds, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件时长统计")]
    public static void EventDuration(string eventName, string label, int milliseconds) =>
        Analytics.EventDuration(eventName, label, milliseconds);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "事件时长统计")]
    public static void EventDuration(string eventName, string label, int milliseconds, bool toHash) =>
        Analytics.EventDuration(eventName, label, milliseconds, toHash);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "页面时长统计,记录某个页面被打开多长时间与PageEnd配对使用")]
    public static void PageBegin(string pageName) => Analytics.PageBegin(pageName);

    [Linqo(typeof(UmengLinqo), LinqoPlatform.All, "页面时长统计,记录某个页面被打开多长时间与PageBegin配对使用")]
    public static void PageEnd(string pageName) => Analytics.PageEnd(pageName);
}
