namespace Kelvo.Zanbo;

/// <summary>JSON out of values and back. The reader is lenient: what can't be read is mostly null.</summary>
public static class KVJson
{
    public static string Serialize(object? value, KVJsonOptions? options = null) =>
        KVJsonSerializer.Serialize(value, options);

    /// <summary>Null for a text without a value in it.</summary>
    public static KVJsonObject? Deserialize(string? text, KVJsonOptions? options = null) =>
        string.IsNullOrWhiteSpace(text) ? null : KVJsonParser.Parse(text, noWrapperObj: false, options) as KVJsonObject;

    /// <summary>The same for a text from outside: null also where it breaks off.</summary>
    public static KVJsonObject? Read(string? text, KVJsonOptions? options = null)
    {
        try
        {
            return Deserialize(text, options);
        }
        catch (FormatException problem)
        {
            Log.Error(problem.Message);
            return null;
        }
    }

    /// <summary>Plain dictionaries, lists, texts, numbers and bools.</summary>
    public static object? DeserializeWithoutWrapper(string? text, KVJsonOptions? options = null) =>
        string.IsNullOrWhiteSpace(text) ? null : KVJsonParser.Parse(text, noWrapperObj: true, options);
}

public sealed class KVJsonOptions
{
    public enum DateTimeFormat
    {
        Unix = 0,
        UnixMilliseconds = 1,
        RFC1123 = 2,
        Sortable = 3,
        Universal = 4,
    }

    public DateTimeFormat datetimeFormat;
    public string? customDatetimeFromatString;
    public bool disableUnicodeString; // when writing: letters outside ASCII as they are
    public IEnumerable<string>? ignoredNames; // when writing: fields to leave out
}

/// <summary>Neither written nor read.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class KVJsonIgnoreAttribute : Attribute;
