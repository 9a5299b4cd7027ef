/*
 * Passes calls from the facade on to AppSettings.Current, the provider that is opened and loaded
 * on first use and then kept. The getters and setters hold no state and add no checks, so
 * defaults, conversions and errors are those of the chosen provider. ChangeProvider has to run
 * before that first use. ChangePersistantProvider should precede it too if the settings are to be
 * loaded from the new place.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>The settings for the call facade.</summary>
[LinqoModule("AppSettings", "游戏设置（数据）持久化类")]
public static class AppSettingsLinqo
{
    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取对应的Key是否存在")]
    public static bool HasKey(string key) => AppSettings.Current.HasKey(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的string值")]
    public static string? GetString(string key) => AppSettings.Current.GetString(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的string值")]
    public static string? GetString(string key, string? defaultValue) =>
        AppSettings.Current.GetString(key, defaultValue);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的bool值")]
    public static bool GetBool(string key) => AppSettings.Current.GetBool(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的bool值")]
    public static bool GetBool(string key, bool defaultValue) => AppSettings.Current.GetBool(key, defaultValue);

    /// <summary>
    /// Gives 0 both for a missing key and for a stored 0; HasKey tells them apart.
    /// </summary>
    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的int值")]
    public static int GetInt(string key) => AppSettings.Current.GetInt(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的int值")]
    public static int GetInt(string key, int defaultValue) => AppSettings.Current.GetInt(key, defaultValue);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的float值")]
    public static float GetFloat(string key) => AppSettings.Current.GetFloat(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的float值")]
    public static float GetFloat(string key, float defaultValue) => AppSettings.Current.GetFloat(key, defaultValue);

    /// <summary>
    /// Asks for the type object, which PlayerPrefsDataStorage refuses with an error once the key
    /// exists; the dictionary-based binary storage returns the value as it lies.
    /// </summary>
    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的值")]
    public static object? Get(string key) => AppSettings.Current.GetObject<object>(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的值")]
    public static object? Get(string key, object? defaultValue) => AppSettings.Current.GetObject(key, defaultValue);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的值")]
    public static T? Get<T>(string key) => AppSettings.Current.GetObject<T>(key);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "获取key对应的值")]
    public static T? Get<T>(string key, T? defaultValue) => AppSettings.Current.GetObject(key, defaultValue);

    /// <summary>
    /// The provider sees object as the type, whatever the value is. PlayerPrefsDataStorage decides
    /// by that type and throws, so a typed value should go through the generic Set.
    /// </summary>
    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "设置key对应的值")]
    public static void Set(string key, object? value) => AppSettings.Current.SetValue(key, value);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "设置key对应的值")]
    public static void Set<T>(string key, T value) => AppSettings.Current.SetValue(key, value);

    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "删除key及其对应的值")]
    public static void DeleteKey(string key) => AppSettings.Current.DeleteKey(key);

    /// <summary>
    /// The type isn't checked here. A wrong one shows as an InvalidCastException when
    /// AppSettings.Current is first asked for.
    /// </summary>
    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "更改序列化Provider，默认是二进制Provider")]
    public static void ChangeProvider(Type providerType) => AppSettings.DefaultAppSettingsProviderType = providerType;

    /// <summary>
    /// Saving looks the provider up anew each time, so a late change redirects later saves but
    /// loads nothing again.
    /// </summary>
    [Linqo(typeof(AppSettingsLinqo), LinqoPlatform.All, "更改持久化Provider，默认文件位于持久化数据目录")]
    public static void ChangePersistantProvider(Type providerType)
    {
        // The base class itself passes as well; null does not and ends in the log.
        if (!typeof(AppSettingsPersistantProvider).IsAssignableFrom(providerType))
        {
            Log.Error("providerType不是有效的AppSettingsPersistantProvider");
            return;
        }
        // Creation needs a public constructor without parameters. If it fails, the assignment
        // isn't reached and the former provider stays.
        Safely.Do(() =>
            AppSettings.PersistProvider = (AppSettingsPersistantProvider)Activator.CreateInstance(providerType)!
        );
    }
}
