/*
 * Holds settings in a dictionary in memory and moves them to and from files as a whole. SetValue
 * and DeleteKey change the dictionary and raise OnSave; AppSettings answers that event by calling
 * Save, which serializes the dictionary and hands the bytes to the persistence provider. Load goes
 * the other way and lets Deserialize replace the dictionary. One lock guards these steps, and it
 * can be taken again by the thread that holds it, which the save inside the event relies on.
 */
namespace Kelvo.Zanbo;

public interface IAppSettingsProvider
{
    /// <summary>
    /// An implementation has to raise this after a change, as AppSettings saves on nothing else.
    /// </summary>
    event EventHandler OnSave;
    bool Load(AppSettingsPersistantProvider persist);
    bool HasKey(string key);
    string? GetString(string key, string? defaultValue = null);
    bool GetBool(string key, bool defaultValue = false);
    int GetInt(string key, int defaultValue = 0);
    float GetFloat(string key, float defaultValue = 0);
    T? GetObject<T>(string key, T? defaultValue = default);
    void SetValue<T>(string key, T value);
    void DeleteKey(string key);
    bool Save(AppSettingsPersistantProvider persist);
}

/// <summary>Values by key in memory; a derived class turns all of them into a file's content and back.</summary>
public abstract class DictionaryBasedDataStorageProvider : IAppSettingsProvider
{
    private readonly Lock gate = new();
    private readonly AppSettingsPersistantProvider? _provider;
    /// <summary>
    /// Load and Save call Deserialize and Serialize with the lock held, so a derived class may
    /// touch this there without a lock of its own.
    /// </summary>
    protected Dictionary<string, object?> _dataDict = [];

    protected DictionaryBasedDataStorageProvider() { }

    /// <summary>Filled at once from there.</summary>
    protected DictionaryBasedDataStorageProvider(AppSettingsPersistantProvider provider)
    {
        _provider = provider;
        // Runs before the constructor body of the derived class, so its Deserialize can count on
        // field initializers but not on that body.
        Load(provider);
    }

    public event EventHandler? OnSave;

    /// <summary>
    /// False sends Load on to the next source, so the dictionary should change only once the bytes
    /// are decoded.
    /// </summary>
    protected abstract bool Deserialize(byte[] bytes);
    protected abstract byte[]? Serialize();

    public bool Load() => _provider != null && Load(_provider);

    public bool Save() => _provider != null && Save(_provider);

    public virtual bool Load(AppSettingsPersistantProvider persist)
    {
        // Stops at the first success. With paths A and B the order is A, backup of A, B, backup of
        // B.
        lock (gate)
            return persist.FilePaths.Any(path => Read(path, false) || Read(path, true));

        // An empty file counts as unreadable, so the backup gets its turn.
        bool Read(string path, bool fromBackUp) =>
            persist.Load(path, fromBackUp) is { Length: > 0 } bytes && Deserialize(bytes);
    }

    public virtual bool Save(AppSettingsPersistantProvider persist)
    {
        // Null from Serialize leaves the files untouched; otherwise the first path that takes the
        // bytes ends the search.
        lock (gate)
            return Serialize() is { } bytes && persist.FilePaths.Any(path => persist.Save(path, bytes));
    }

    public virtual bool HasKey(string key)
    {
        lock (gate)
            return _dataDict.ContainsKey(key);
    }

    /// <summary>
    /// The typed getters go through the virtual GetObject, so a derived class changes them together
    /// by overriding that one.
    /// </summary>
    public virtual string? GetString(string key, string? defaultValue = null) => GetObject(key, defaultValue);

    public virtual bool GetBool(string key, bool defaultValue = false) => GetObject(key, defaultValue);

    public virtual int GetInt(string key, int defaultValue = 0) => GetObject(key, defaultValue);

    public virtual float GetFloat(string key, float defaultValue = 0) => GetObject(key, defaultValue);

    /// <summary>An error if the value is of another kind.</summary>
    public virtual T? GetObject<T>(string key, T? defaultValue = default)
    {
        // The cast only unboxes and doesn't convert: an int 5 asked for as a float throws. A
        // stored null comes back as null, not as the default.
        lock (gate)
            return _dataDict.TryGetValue(key, out object? value) ? (T?)value : defaultValue;
    }

    public virtual void SetValue<T>(string key, T value)
    {
        lock (gate)
        {
            _dataDict[key] = value;
            // Raised inside the lock, so no other thread can change the values between this change
            // and its save.
            OnSave?.Invoke(this, EventArgs.Empty);
        }
    }

    public virtual void DeleteKey(string key)
    {
        lock (gate)
        {
            // A missing key is no error, and the save still follows.
            _dataDict.Remove(key);
            OnSave?.Invoke(this, EventArgs.Empty);
        }
    }
}

public sealed class BinaryDataStorage : DictionaryBasedDataStorageProvider
{
    /// <summary>An error for what the file can't hold: one such value would keep all others from being saved.</summary>
    public override void SetValue<T>(string key, T value)
    {
        // Checked before the base stores anything, so a refused value leaves both memory and file
        // as they were.
        if (!BinaryUtility.CanHold(value))
            throw new ArgumentException(
                $"A {typeof(T).Name} can't be stored: make it a text, a number, a bool or bytes.",
                nameof(value)
            );
        base.SetValue(key, value);
    }

    protected override bool Deserialize(byte[] bytes)
    {
        if (BinaryUtility.DeserializeBinary<Dictionary<string, object?>>(bytes) is not { } values)
            return false;
        _dataDict = values;
        return true;
    }

    protected override byte[]? Serialize() => BinaryUtility.SerializeBinary(_dataDict);
}
