using System.Globalization;

namespace Kitchen.Foundation.Saving;

/// <summary>
/// Values of all simple kinds by key, kept in a file that its owner names, loads and saves. The game's own progress is in
/// `Saved`.
/// </summary>
public static class StreamPrefs
{
    private const string Defaults = "primitive"; // a packaged text, for whoever has no file yet

    private static readonly PerGame<Dictionary<string, object?>> store = new(() => []);
    private static readonly PerGame<string> file = new(() => "");

    public static string path => file.Value;

    private static Dictionary<string, object?> _dictionary => store.Value;

    // ---- the file

    /// <summary>False if it is loaded already: then nothing has changed.</summary>
    public static bool Load(string path, bool reload = false)
    {
        if (path == file.Value && !reload)
            return false;
        file.Value = path;
        if (File.Exists(path))
            store.Value = BinaryUtility.DeserializeBinary<Dictionary<string, object?>>(path) ?? [];
        else if (Assets.Bytes(Defaults) is { } defaults)
            store.Value = (XmlUtility.DeserializeXml<StreamPrefsPair[]>(defaults) ?? []).ToDictionary(
                pair => pair.Key,
                pair => Simple(pair.Value)
            );
        return true;
    }

    public static void Save()
    {
        if (Game.IsForDevelopers)
            Log.Info("保存数据");
        BinaryUtility.SerializeBinary(path, _dictionary);
    }

    // ---- keys

    public static List<string> Keys => [.. _dictionary.Keys];

    public static int GetKeyCount() => _dictionary.Count;

    public static bool HasKey(string key) => _dictionary.ContainsKey(key);

    public static void DeleteKey(string key) => _dictionary.Remove(key);

    public static void DeleteAll() => _dictionary.Clear();

    /// <summary>Another name for a value, which begins anew unless `keepData`.</summary>
    public static void ReplaceKey<T>(string oldKey, string newKey, T newValue, bool keepData = true)
    {
        if (oldKey == newKey || !HasKey(oldKey))
            return;
        SetObject(newKey, keepData ? GetObject(oldKey, newValue) : newValue);
        DeleteKey(oldKey);
    }

    // ---- read: the default is for a missing key. A value of another kind is an error.

    public static bool GetBool(string key, bool otherwise) => GetObject(key, otherwise);

    public static byte GetByte(string key, byte otherwise) => GetObject(key, otherwise);

    public static sbyte GetSByte(string key, sbyte otherwise) => GetObject(key, otherwise);

    public static char GetChar(string key, char otherwise) => GetObject(key, otherwise);

    public static short GetInt16(string key, short otherwise) => GetObject(key, otherwise);

    public static ushort GetUInt16(string key, ushort otherwise) => GetObject(key, otherwise);

    public static int GetInt32(string key, int otherwise) => GetObject(key, otherwise);

    public static uint GetUInt32(string key, uint otherwise) => GetObject(key, otherwise);

    public static long GetInt64(string key, long otherwise) => GetObject(key, otherwise);

    public static ulong GetUInt64(string key, ulong otherwise) => GetObject(key, otherwise);

    public static float GetFloat(string key, float otherwise) => GetObject(key, otherwise);

    public static double GetDouble(string key, double otherwise) => GetObject(key, otherwise);

    public static decimal GetDecimal(string key, decimal otherwise) => GetObject(key, otherwise);

    public static string? GetString(string key, string? otherwise) => GetObject(key, otherwise);

    public static byte[]? GetBytes(string key, byte[]? otherwise) => GetObject(key, otherwise);

    public static T? GetObject<T>(string key, T? otherwise) =>
        _dictionary.TryGetValue(key, out object? value) ? (T?)value : otherwise;

    /// <summary>Also the default if the text is no name of a value.</summary>
    public static T GetEnum<T>(string key, T otherwise)
        where T : struct, Enum =>
        _dictionary.GetValueOrDefault(key) is string name && Enum.GetNames<T>().Contains(name)
            ? Enum.Parse<T>(name)
            : otherwise;

    /// <summary>The smallest date if the text is none.</summary>
    public static DateTime GetDateTime(string key, DateTime otherwise)
    {
        if (!_dictionary.TryGetValue(key, out object? value))
            return otherwise;
        return DateTime.TryParse(value as string, CultureInfo.CurrentCulture, out var date) ? date : DateTime.MinValue;
    }

    // ---- write

    public static void SetBool(string key, bool value) => SetObject(key, value);

    public static void SetByte(string key, byte value) => SetObject(key, value);

    public static void SetSByte(string key, sbyte value) => SetObject(key, value);

    public static void SetChar(string key, char value) => SetObject(key, value);

    public static void SetInt16(string key, short value) => SetObject(key, value);

    public static void SetUInt16(string key, ushort value) => SetObject(key, value);

    public static void SetInt32(string key, int value) => SetObject(key, value);

    public static void SetUInt32(string key, uint value) => SetObject(key, value);

    public static void SetInt64(string key, long value) => SetObject(key, value);

    public static void SetUInt64(string key, ulong value) => SetObject(key, value);

    public static void SetFloat(string key, float value) => SetObject(key, value);

    public static void SetDouble(string key, double value) => SetObject(key, value);

    public static void SetDecimal(string key, decimal value) => SetObject(key, value);

    public static void SetString(string key, string? value) => SetObject(key, value);

    public static void SetBytes(string key, byte[]? value) => SetObject(key, value);

    public static void SetObject<T>(string key, T? value) => _dictionary[key] = Simple(value);

    public static void SetEnum<T>(string key, T value)
        where T : struct, Enum => SetObject(key, value.ToString());

    public static void SetDateTime(string key, DateTime value) =>
        SetObject(key, value.ToString(CultureInfo.CurrentCulture));

    /// <summary>Nothing else goes into the file, so nothing else can come out of it.</summary>
    private static object? Simple(object? value) =>
        BinaryUtility.CanHold(value)
            ? value
            : throw new ArgumentException(
                $"A {value!.GetType().Name} can't be stored: take texts, numbers, bools and bytes."
            );
}
