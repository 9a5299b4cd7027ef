/*
 * Fits the settings interface onto Saved, which holds the values, so nothing is cached here and
 * Load and Save have no work to do. The generic methods choose by the type named in the call, not
 * by the value, and accept string, int, float and bool. A bool is kept as the text "True" or
 * "False" and parsed on reading. OnSave is still raised after each change for those who listen.
 */
namespace Kelvo.Zanbo;

/// <summary>Settings among the player's progress, which writes itself: texts, whole numbers, floats and bools.</summary>
public sealed class PlayerPrefsDataStorage : IAppSettingsProvider
{
    public event EventHandler? OnSave;

    public bool Load(AppSettingsPersistantProvider persist) => true;

    public bool Save(AppSettingsPersistantProvider persist) => true;

    public bool HasKey(string key) => Saved.Has(key);

    public string? GetString(string key, string? defaultValue = null) =>
        Saved.Has(key) ? Saved.Text(key) : defaultValue;

    public int GetInt(string key, int defaultValue = 0) => Saved.Whole(key, defaultValue);

    public float GetFloat(string key, float defaultValue = 0) => Saved.Real(key, defaultValue);

    /// <summary>
    /// A text under this key that is no bool makes Parse throw; the default stands in only for a
    /// missing key.
    /// </summary>
    public bool GetBool(string key, bool defaultValue = false) =>
        Saved.Has(key) ? bool.Parse(Saved.Text(key)) : defaultValue;

    public T? GetObject<T>(string key, T? defaultValue = default)
    {
        if (!Saved.Has(key))
            return defaultValue;
        // Asking for object throws here even if the key holds a number or a text.
        object? value =
            typeof(T) == typeof(string) ? GetString(key)
            : typeof(T) == typeof(int) ? GetInt(key)
            : typeof(T) == typeof(float) ? GetFloat(key)
            : typeof(T) == typeof(bool) ? GetBool(key)
            : throw Unknown();
        return (T?)value;
    }

    public void SetValue<T>(string key, T value)
    {
        // A null text is stored as "", so the key exists afterwards and GetString gives "" and not
        // its default.
        if (typeof(T) == typeof(string))
            Saved.Set(key, (string?)(object?)value ?? "");
        else if (typeof(T) == typeof(int))
            Saved.Set(key, (int)(object)value!);
        else if (typeof(T) == typeof(float))
            Saved.Set(key, (float)(object)value!);
        else if (typeof(T) == typeof(bool))
            Saved.Set(key, value!.ToString()!);
        else
            throw Unknown();
        OnSave?.Invoke(this, EventArgs.Empty);
    }

    public void DeleteKey(string key)
    {
        Saved.Remove(key);
        OnSave?.Invoke(this, EventArgs.Empty);
    }

    private static NotSupportedException Unknown() => new("PlayerPrefs不支持获取其它类型的数据");
}
