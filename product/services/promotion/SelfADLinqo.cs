/*
 * Passes calls from the facade on to the current SelfAD instance and turns its answers into the
 * facade's own data types. Without an instance the methods that return data give null, the actions
 * do nothing and IsAvaliable is false. Convert writes an answer as JSON and reads it back as the
 * other type, so a member renamed on one side only would no longer arrive.
 */
using Kelvo.Zanbo.Linqo;
using Kelvo.Zanbo.Linqo.DataConvert;

namespace Kelvo.Product.Megahub;

/// <summary>The offers for the call facade. Where a build has none, nothing is answered.</summary>
[LinqoModule("SelfAD", "合集应用自推广接口")]
public static class SelfADLinqo
{
    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "是否可用")]
    public static bool IsAvaliable() => SelfAD.Ins != null && SelfAD.IsAvailable;

    /// <summary>
    /// The result is built anew from JSON, so changing it doesn't touch what the instance holds.
    /// </summary>
    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "获取启动参数")]
    public static SelfADLaunchLnqoData? GetLaunchData() => Convert<SelfADLaunchLnqoData>(SelfAD.Ins?.GetLaunchData());

    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "获取要展示的推广")]
    public static SelfADOutputLnqoData? ShowSelfAD() => Convert<SelfADOutputLnqoData>(SelfAD.Ins?.ShowSelfAD());

    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "接受推广")]
    public static void AcceptAD() => SelfAD.Ins?.AcceptAD();

    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "拒绝推广")]
    public static void RejectAD() => SelfAD.Ins?.RejectAD();

    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "添加模块")]
    public static void AddModule(string name) => SelfAD.Ins?.AddModule(name);

    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "移除模块")]
    public static void RemoveModule(string name) => SelfAD.Ins?.RemoveModule(name);

    [Linqo(typeof(SelfADLinqo), LinqoPlatform.All, "记录游玩时间")]
    public static void RecordPlayTime() => SelfAD.Ins?.RecordPlayTime();

    /// <summary>Both sides name the same members.</summary>
    private static T? Convert<T>(object? value)
        where T : class => value == null ? null : KVJson.Deserialize(KVJson.Serialize(value))?.To<T>();
}
