using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>The maker's own records for the call facade.</summary>
[LinqoModule("Zephra", "经分统计接口")]
public static class ZephraLinqo
{
    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "事件统计")]
    public static void Event(string par0) => Analytics.onEvent4Zephra(par0);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "事件统计")]
    public static void Event(string par0, string par1) => Analytics.onEvent4Zephra(par0, par1);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "事件统计")]
    public static void Event(string par0, string par1, string par2) => Analytics.onEvent4Zephra(par0, par1, par2);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "开始事件")]
    public static void EventBegin(string par0) => Analytics.StartEvent(par0);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "开始事件")]
    public static void EventBegin(string par0, string par1) => Analytics.StartEvent(par0, par1);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "开始事件")]
    public static void EventBegin(string par0, string par1, string par2) => Analytics.StartEvent(par0, par1, par2);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "结束事件")]
    public static void EventEnd(string par0) => Analytics.EndEvent(par0);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "页面统计")]
    public static void ActivateView(string sceneName) => Analytics.ActivateView(sceneName);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "页面统计+具体点击元素")]
    public static void ActivateView(string sceneName, string elemName) => Analytics.ActivateView(sceneName, elemName);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "事件统计")]
    public static void Event(string par0, string par1, string par2, string par3) =>
        Analytics.onEvent4Zephra(par0, par1, par2, par3);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "流量跟踪复杂参数")]
    public static void TrackMap(string par0, string key, string value) => Analytics.StartTrackMap(par0, key, value);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "流量跟踪复杂参数")]
    public static void TrackMap(string par0, string par1, string key, string value) =>
        Analytics.StartTrackMap(par0, par1, key, value);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "流量跟踪")]
    public static void Track(string par0, string par1) => Analytics.StartTrack(par0, par1);

    [Linqo(typeof(ZephraLinqo), LinqoPlatform.Android, "流量跟踪")]
    public static void Track(string par0, string par1, string par2) => Analytics.StartTrack(par0, par1, par2);
}
