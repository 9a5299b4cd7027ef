using System.Formats.Nrbf;

namespace Kelvo.Zanbo;

/// <summary>
/// Values by key in the binary form MS-NRBF, as a `Dictionary` of texts to objects. Only texts, numbers, bools, arrays of
/// bytes and null go in and come out, so a file can't bring anything else to life.
/// </summary>
public static class BinaryUtility
{
    public static bool CanHold(object? value) => value is null or string or byte[] || NrbfWriter.KindOf(value) != null;

    /// <summary>Null, and an entry in the log, for what can't be written.</summary>
    public static byte[]? SerializeBinary(IReadOnlyDictionary<string, object?> values) =>
        Safely.Get(() => NrbfWriter.Write(values));

    public static void SerializeBinary(string path, IReadOnlyDictionary<string, object?> values)
    {
        if (SerializeBinary(values) is { } bytes)
            KVFileUtil.WriteAllBytes(path, bytes);
    }

    /// <summary>Null, and an entry in the log, for what can't be read or is no <typeparamref name="T"/>.</summary>
    public static T? DeserializeBinary<T>(byte[] bytes)
        where T : class => Safely.Get(() => (T)(object)Read(bytes));

    public static T? DeserializeBinary<T>(string path)
        where T : class => File.Exists(path) ? DeserializeBinary<T>(File.ReadAllBytes(path)) : null;

    private static Dictionary<string, object?> Read(byte[] bytes)
    {
        var root = NrbfDecoder.DecodeClassRecord(new MemoryStream(bytes));
        if (!root.TypeNameMatches(typeof(Dictionary<string, object>)))
            throw new InvalidDataException($"The file holds a {root.TypeName.FullName}.");
        var values = new Dictionary<string, object?>();
        if (!root.HasMember("KeyValuePairs"))
            return values;
        foreach (var record in ((SZArrayRecord<SerializationRecord>)root.GetArrayRecord("KeyValuePairs")!).GetArray())
        {
            var pair = (ClassRecord)record!;
            object? value = pair.GetRawValue("value");
            if (value is SZArrayRecord<byte> array)
                value = array.GetArray();
            values[pair.GetString("key")!] = CanHold(value)
                ? value
                : throw new InvalidDataException($"The file holds a {value!.GetType().Name}.");
        }
        return values;
    }
}
