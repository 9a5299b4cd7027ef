namespace Kelvo.Zanbo;

// What the call facade reaches by name.

public static class ULogLinqo
{
    public static void Info(params object?[] objs) => ULog.Info(objs);
    public static void Debug(params object?[] objs) => ULog.Debug(objs);
    public static void Warning(params object?[] objs) => ULog.Warning(objs);
    public static void Error(params object?[] objs) => ULog.Error(objs);
    public static void Excepiton(params object?[] objs) => ULog.Exception(objs);
}

public static class ZanboCfgLinqo
{
    /// <summary>All keys without their sections. Two of the same name are an error.</summary>
    public static Dictionary<string, string> RawContent() => ZanboCfg.RawFile.Sections.Values.Prepend(ZanboCfg.RawFile.Global).SelectMany(section => section).ToDictionary();
    public static void Reload() => ZanboCfg.Reload();

    public static bool Has(ZanboCfg.ConfClass section, string key) => section.Has(key);
    public static bool GetBool(ZanboCfg.ConfClass section, string key) => section.GetBool(key);
    public static float GetFloat(ZanboCfg.ConfClass section, string key) => section.GetFloat(key);
    public static int GetInt(ZanboCfg.ConfClass section, string key) => section.GetInt(key);
    public static string? GetString(ZanboCfg.ConfClass section, string key) => section.GetString(key);
}

public static class ZanboCfgAppModuleClass
{
    public static bool Has(string key) => ZanboCfg.App.Has(key);
    public static bool GetBool(string key) => ZanboCfg.App.GetBool(key);
    public static float GetFloat(string key) => ZanboCfg.App.GetFloat(key);
    public static int GetInt(string key) => ZanboCfg.App.GetInt(key);
    public static string? GetString(string key) => ZanboCfg.App.GetString(key);
}

/// <summary>The editor's section isn't part of a build.</summary>
public static class ZanboCfgEditorModuleClass
{
    public static bool Has(string key) => false;
    public static string GetString(string key) => "";
}

/// <summary>Nor is that of the build machine.</summary>
public static class ZanboCfgBuildModuleClass
{
    public static bool Has(string key) => false;
    public static string GetString(string key) => "";
}
