namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>What the maker's server knows this game by. The template "RequestDownload" has it from the settings.</summary>
public sealed class KeyValueList : Component
{
    public const string Template = "RequestDownload";

    private static readonly PerGame<Dictionary<string, string>?> dictionary = new();

    public sealed record KeyValueItem(string key, string value);

    public List<KeyValueItem> items { get; init; } = [];

    public static string GetValue(string key, string defaultValue)
    {
        if (dictionary.Value == null)
            Templates.Create(Template);
        return dictionary.Value?.GetValueOrDefault(key) ?? defaultValue;
    }

    /// <summary>An empty value counts as none.</summary>
    public static SceneObject Create()
    {
        var thing = new SceneObject(Template);
        thing.Add(
            new KeyValueList
            {
                items =
                [
                    new(KelvoSigner.AccessKey, KelvoSigner.Setting("resource_access_key")),
                    new(KelvoSigner.SecretKey, KelvoSigner.Setting("resource_secret_key")),
                ],
            }
        );
        return thing;
    }

    protected override void Created()
    {
        var values = new Dictionary<string, string>();
        foreach (var item in items)
            values[item.key] = item.value;
        dictionary.Value = values;
    }
}
