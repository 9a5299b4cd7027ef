/*
 * Offers threads, JSON, logging and settings to the call facade as modules of static methods.
 * LinqoModule gives a module its name, such as "Cfg.App", and each Linqo attribute names the class
 * it belongs to, the platforms and a description. The methods hold next to no logic and pass their
 * arguments to ThreadHelper, KVJson, ULog or ZanboCfg. As they are reached by name, a rename here
 * also changes what callers have to ask for.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

// What the call facade reaches by name.

[LinqoModule("Global", "全局接口，一般包含常用及杂项内容")]
public static class GlobalModule
{
    /// <summary>
    /// For callers that must know whether they may touch things bound to the main thread; the
    /// answer holds for the thread that makes the call.
    /// </summary>
    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "是否在主线程中")]
    public static bool IsInMainThread() => ThreadHelper.IsMainThread();

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "转换为json字符串")]
    public static string ToJson(object? value) => KVJson.Serialize(value);

    /// <summary>
    /// The result can be null, so callers have to check it before they read from it.
    /// </summary>
    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "解析json字符串")]
    public static KVJsonObject? FromJson(string text) => KVJson.Deserialize(text);

    /// <summary>
    /// Parses first and converts second. If parsing gives null, nothing is converted and the
    /// default of T comes back: null for a class, 0 for an int, which looks the same as a real 0 in
    /// the text.
    /// </summary>
    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "解析json字符串并转换为指定类型")]
    public static T? FromJson<T>(string text) => KVJson.Deserialize(text) is { } value ? value.To<T>() : default;
}

/// <summary>
/// Each method hands its whole argument array to the ULog method of the matching level, so
/// formatting and filtering are decided there.
/// </summary>
[LinqoModule("Log", "zanbo框架提供的多功能log类，推荐直接使用ULog类，可以少打一些字，性能方面也更好一些。")]
public static class ULogLinqo
{
    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出普通log")]
    public static void Info(params object?[] objs) => ULog.Info(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出调试log")]
    public static void Debug(params object?[] objs) => ULog.Debug(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出警告log")]
    public static void Warning(params object?[] objs) => ULog.Warning(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出错误log")]
    public static void Error(params object?[] objs) => ULog.Error(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出异常log")]
    public static void Excepiton(params object?[] objs) => ULog.Exception(objs);
}

[LinqoModule("Cfg", "用于读取项目中config.ini的配置")]
public static class ZanboCfgLinqo
{
    /// <summary>All keys without their sections. Two of the same name are an error.</summary>
    [Linqo(typeof(ZanboCfgLinqo), LinqoPlatform.All, "获取所有配置")]
    public static Dictionary<string, string> RawContent() => ZanboCfg.RawFile.Sections.Values.Prepend(ZanboCfg.RawFile.Global).SelectMany(section => section).ToDictionary();

    /// <summary>
    /// RawContent builds a new dictionary at each call, so one fetched before a reload keeps the
    /// old values and has to be fetched again.
    /// </summary>
    [Linqo(typeof(ZanboCfgLinqo), LinqoPlatform.All, "重新读取配置")]
    public static void Reload() => ZanboCfg.Reload();

    /// <summary>
    /// This and the four getters below carry no Linqo attribute and take the section as an
    /// argument, where Cfg.App's methods are bound to ZanboCfg.App.
    /// </summary>
    public static bool Has(ZanboCfg.ConfClass section, string key) => section.Has(key);
    public static bool GetBool(ZanboCfg.ConfClass section, string key) => section.GetBool(key);
    public static float GetFloat(ZanboCfg.ConfClass section, string key) => section.GetFloat(key);
    public static int GetInt(ZanboCfg.ConfClass section, string key) => section.GetInt(key);
    public static string? GetString(ZanboCfg.ConfClass section, string key) => section.GetString(key);
}

[LinqoModule("Cfg.App", "读取config.ini中app节点下的设置")]
public static class ZanboCfgAppModuleClass
{
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "是否存在对应的key")]
    public static bool Has(string key) => ZanboCfg.App.Has(key);

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的bool值")]
    public static bool GetBool(string key) => ZanboCfg.App.GetBool(key);

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的float值")]
    public static float GetFloat(string key) => ZanboCfg.App.GetFloat(key);

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的int值")]
    public static int GetInt(string key) => ZanboCfg.App.GetInt(key);

    /// <summary>
    /// May be null, unlike the getters for numbers and bools; Has tells whether the key is there.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的string值")]
    public static string? GetString(string key) => ZanboCfg.App.GetString(key);
}

/// <summary>The editor's section isn't part of a build.</summary>
[LinqoModule("Cfg.Editor", "读取config.ini中editor节点下的设置")]
public static class ZanboCfgEditorModuleClass
{
    [Linqo(typeof(ZanboCfgEditorModuleClass), LinqoPlatform.All, "是否存在对应的key")]
    public static bool Has(string key) => false;

    /// <summary>
    /// The key isn't looked at, and the same constant comes back for each one. Has is what tells a
    /// caller that there is no such setting.
    /// </summary>
    [Linqo(typeof(ZanboCfgEditorModuleClass), LinqoPlatform.All, "获取key对应的string值")]
    public static string GetString(string key) => "";
}

/// <summary>Nor is that of the build machine.</summary>
[LinqoModule("Cfg.Build", "读取config.ini中build节点下的设置")]
public static class ZanboCfgBuildModuleClass
{
    [Linqo(typeof(ZanboCfgBuildModuleClass), LinqoPlatform.All, "是否存在对应的key")]
    public static bool Has(string key) => false;

    /// <summary>
    /// Ignores the key just as the editor's module does, so code that reads these settings still
    /// runs in a build.
    /// </summary>
    [Linqo(typeof(ZanboCfgBuildModuleClass), LinqoPlatform.All, "获取key对应的string值")]
    public static string GetString(string key) => "";
}
