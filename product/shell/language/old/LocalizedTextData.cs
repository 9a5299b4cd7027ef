namespace Kelvo.Product;

/// <summary>Texts of one language by key: a table for `Assets.Add`. In the game nobody has to read.</summary>
public sealed class LocalizedTextData(params (string key, string val)[] contents)
{
    public string this[string key] => RawText(key);

    public string RawText(string key)
    {
        foreach (var (name, val) in contents)
            if (name == key)
                return val;
        throw new ArgumentException($"content not found by key: {key}");
    }
}
