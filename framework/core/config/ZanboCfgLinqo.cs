/*
 * Offers the configuration to the call facade as three modules. "Cfg" deals with the file as a
 * whole and has plain helpers for a section the caller holds; "Cfg.App" passes a key on to the
 * current ZanboCfg.App, and the named getters of the key classes join it through their attributes.
 * "Cfg.Editor" and "Cfg.Build" give fixed answers and never touch the file.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>The configuration for the call facade.</summary>
[LinqoModule("Cfg", "用于读取项目中config.ini的配置")]
public static class ZanboCfgLinqo
{
    /// <summary>All keys without their sections. Two of the same name are an error.</summary>
    [Linqo(typeof(ZanboCfgLinqo), LinqoPlatform.All, "获取所有配置")]
    public static Dictionary<string, string> RawContent() =>
        ZanboCfg.RawFile.Sections.Values.Prepend(ZanboCfg.RawFile.Global).SelectMany(section => section).ToDictionary();

    /// <summary>
    /// Looks for the loader again, too. If that brings no text, the configuration is empty
    /// afterwards; the former values don't stay.
    /// </summary>
    [Linqo(typeof(ZanboCfgLinqo), LinqoPlatform.All, "重新读取配置")]
    public static void Reload() => ZanboCfg.Reload();

    /// <summary>
    /// This and the next four carry no Linqo attribute and work on any section, not only [app].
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
    /// <summary>
    /// A key with nothing after its "=" counts as present, since its value is empty and not null.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "是否存在对应的key")]
    public static bool Has(string key) => ZanboCfg.App.Has(key);

    /// <summary>
    /// Case doesn't matter, so "True" works, but "1" or "yes" throws.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的bool值")]
    public static bool GetBool(string key) => ZanboCfg.App.GetBool(key);

    /// <summary>
    /// Read with the invariant culture: "0.5" works under any device language, and "0,5" throws.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的float值")]
    public static float GetFloat(string key) => ZanboCfg.App.GetFloat(key);

    /// <summary>
    /// A missing key and a written 0 look the same; ask Has to tell them apart.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的int值")]
    public static int GetInt(string key) => ZanboCfg.App.GetInt(key);

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "获取key对应的string值")]
    public static string? GetString(string key) => ZanboCfg.App.GetString(key);
}

/// <summary>The editor's section isn't part of a build.</summary>
[LinqoModule("Cfg.Editor", "读取config.ini中editor节点下的设置")]
public static class ZanboCfgEditorModuleClass
{
    /// <summary>
    /// False even if the text has an [editor] section, whose entries RawContent would still list.
    /// </summary>
    [Linqo(typeof(ZanboCfgEditorModuleClass), LinqoPlatform.All, "是否存在对应的key")]
    public static bool Has(string key) => false;

    [Linqo(typeof(ZanboCfgEditorModuleClass), LinqoPlatform.All, "获取key对应的string值")]
    public static string GetString(string key) => "";
}

/// <summary>Nor is that of the build machine.</summary>
[LinqoModule("Cfg.Build", "读取config.ini中build节点下的设置")]
public static class ZanboCfgBuildModuleClass
{
    [Linqo(typeof(ZanboCfgBuildModuleClass), LinqoPlatform.All, "是否存在对应的key")]
    public static bool Has(string key) => false;

    [Linqo(typeof(ZanboCfgBuildModuleClass), LinqoPlatform.All, "获取key对应的string值")]
    public static string GetString(string key) => "";
}
