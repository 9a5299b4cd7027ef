namespace Kitchen.Foundation.Shared;

/// <summary>Saves numbers and texts and remembers their keys, so that all of them can be forgotten together. The game uses `Saved`.</summary>
public sealed class PrefsDataManage
{
    private static readonly PerGame<PrefsDataManage> instance = new(() => new());

    public static PrefsDataManage Instance => instance.Value;

    /// <summary>A key stands here as often as it was set.</summary>
    public List<string> keyList { get; } = [];

    public void SetKey(string key, int value) => Saved.Set(Remember(key), value);

    public void SetKey(string key, float value) => Saved.Set(Remember(key), value);

    public void SetKey(string key, string value) => Saved.Set(Remember(key), value);

    public bool isHasKey(string key) => Saved.Has(key);

    public int GetInt(string key) => Saved.Whole(key);

    public float GetFloat(string key) => Saved.Real(key);

    public string GetString(string key) => Saved.Text(key);

    public void DeleteKey(string key)
    {
        keyList.RemoveAll(one => one == key);
        Saved.Remove(key);
    }

    public void DeleteAll()
    {
        foreach (string key in keyList)
            Saved.Remove(key);
        keyList.Clear();
    }

    private string Remember(string key)
    {
        keyList.Add(key);
        return key;
    }
}
