using System.Text;

namespace Kelvo.Zanbo;

/// <summary>Settings as a JSON text. A value turns into what it is asked for: "5" is 5, too.</summary>
public sealed class JsonDataStorage : DictionaryBasedDataStorageProvider
{
    /// <summary>What can't be converted is logged and gives the default of its kind.</summary>
    public override T? GetObject<T>(string key, T? defaultValue = default)
        where T : default => base.GetObject<KVJsonObject>(key) is { } value ? value.To<T>() : defaultValue;

    /// <summary>It is kept as it will come out of the file. An error for what can't be written: it would keep all others from being saved.</summary>
    public override void SetValue<T>(string key, T value) =>
        base.SetValue(key, KVJson.Deserialize(KVJson.Serialize(value)));

    protected override bool Deserialize(byte[] bytes) =>
        Safely.Do(() =>
            _dataDict =
                KVJson
                    .Deserialize(Encoding.UTF8.GetString(bytes))
                    ?.AsDictionary()
                    ?.ToDictionary(member => member.Key, object? (member) => member.Value)
                ?? throw new FormatException("The settings are no JSON object.")
        );

    protected override byte[]? Serialize() => Safely.Get(() => Encoding.UTF8.GetBytes(KVJson.Serialize(_dataDict)));
}
