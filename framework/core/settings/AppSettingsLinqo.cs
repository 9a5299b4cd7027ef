namespace Kelvo.Zanbo;

/// <summary>The settings for the call facade.</summary>
public static class AppSettingsLinqo
{
    public static bool HasKey(string key) => AppSettings.Current.HasKey(key);
    public static string? GetString(string key) => AppSettings.Current.GetString(key);
    public static string? GetString(string key, string? defaultValue) => AppSettings.Current.GetString(key, defaultValue);
    public static bool GetBool(string key) => AppSettings.Current.GetBool(key);
    public static bool GetBool(string key, bool defaultValue) => AppSettings.Current.GetBool(key, defaultValue);
    public static int GetInt(string key) => AppSettings.Current.GetInt(key);
    public static int GetInt(string key, int defaultValue) => AppSettings.Current.GetInt(key, defaultValue);
    public static float GetFloat(string key) => AppSettings.Current.GetFloat(key);
    public static float GetFloat(string key, float defaultValue) => AppSettings.Current.GetFloat(key, defaultValue);
    public static object? Get(string key) => AppSettings.Current.GetObject<object>(key);
    public static object? Get(string key, object? defaultValue) => AppSettings.Current.GetObject(key, defaultValue);
    public static T? Get<T>(string key) => AppSettings.Current.GetObject<T>(key);
    public static T? Get<T>(string key, T? defaultValue) => AppSettings.Current.GetObject(key, defaultValue);
    public static void Set(string key, object? value) => AppSettings.Current.SetValue(key, value);
    public static void Set<T>(string key, T value) => AppSettings.Current.SetValue(key, value);
    public static void DeleteKey(string key) => AppSettings.Current.DeleteKey(key);
    public static void ChangeProvider(Type providerType) => AppSettings.DefaultAppSettingsProviderType = providerType;

    public static void ChangePersistantProvider(Type providerType)
    {
        if (!typeof(AppSettingsPersistantProvider).IsAssignableFrom(providerType))
        {
            Log.Error("providerType不是有效的AppSettingsPersistantProvider");
            return;
        }
        try { AppSettings.PersistProvider = (AppSettingsPersistantProvider)Activator.CreateInstance(providerType)!; }
        catch (Exception error) { Log.Exception(error); }
    }
}
