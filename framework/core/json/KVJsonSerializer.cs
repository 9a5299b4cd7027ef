using System.Collections;
using System.Globalization;
using System.Text;
using Kelvo.Zanbo.KVJsonCustomSerializers;

namespace Kelvo.Zanbo;

/// <summary>Writes any value as compact JSON, in ASCII.</summary>
public sealed class KVJsonSerializer
{
    private const int Deepest = 256;
    private static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>The engine's own kinds.</summary>
    private static readonly IKVJsonCustomSerializer[] CustomSerializers =
    [
        new QuaternionSerializer(),
        new Vector4Serializer(),
        new Vector3Serializer(),
        new Vector3IntSerializer(),
        new Vector2Serializer(),
        new Vector2IntSerializer(),
        new RectSerializer(),
        new RectIntSerializer(),
        new BoundsSerializer(),
        new BoundsIntSerializer(),
    ];

    private readonly StringBuilder builder = new();
    private readonly KVJsonOptions? options;
    private int depth;

    private KVJsonSerializer(KVJsonOptions? options) => this.options = options;

    public static string Serialize(object? value, KVJsonOptions? options)
    {
        var serializer = new KVJsonSerializer(options);
        serializer.Write(value);
        return serializer.builder.ToString();
    }

    internal static IKVJsonCustomSerializer? CustomFor(Type type) =>
        Array.Find(CustomSerializers, one => one.TargetType == type);

    private void Write(object? value)
    {
        if (++depth > Deepest)
            throw new InvalidOperationException(
                $"A value holds itself, or others more than {Deepest} times: JSON can't."
            );
        switch (value)
        {
            case null:
                builder.Append("null");
                break;
            case KVJsonObject wrapped:
                Write(wrapped.Raw);
                break;
            case string text:
                WriteString(text);
                break;
            case bool isTrue:
                builder.Append(isTrue ? "true" : "false");
                break;
            case char letter:
                WriteString(letter.ToString());
                break;
            case DateTime date:
                WriteDate(date);
                break;
            case Enum member:
                builder.Append(Convert.ToInt64(member, Plain));
                break;
            case float real:
                WriteReal(real, Shortest(real, "G7", "G9"));
                break;
            case double or decimal:
                WriteReal(Convert.ToDouble(value, Plain), Shortest(Convert.ToDouble(value, Plain), "G15", "G17"));
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong:
                builder.Append(Plain, $"{value}");
                break;
            case IDictionary dictionary:
                WriteObject(KVJsonMembers.Entries(dictionary).Select(entry => (entry.Key.ToString()!, entry.Value)));
                break;
            case IEnumerable list:
                WriteArray(list);
                break;
            default:
                if (CustomFor(value.GetType()) is { } custom)
                    builder.Append(custom.Serialize(value));
                else
                    WriteObject(Members(value).Select(member => (member.Key, member.Value)));
                break;
        }
        depth--;
    }

    private void WriteString(string text)
    {
        builder.Append('"');
        foreach (char c in text)
            switch (c)
            {
                case '\b':
                    builder.Append("\\b");
                    break;
                case '\t':
                    builder.Append("\\t");
                    break;
                case '\n':
                    builder.Append("\\n");
                    break;
                case '\f':
                    builder.Append("\\f");
                    break;
                case '\r':
                    builder.Append("\\r");
                    break;
                case '"' or '\\':
                    builder.Append('\\').Append(c);
                    break;
                case >= ' ' and <= '~':
                    builder.Append(c);
                    break;
                default:
                    if (options?.disableUnicodeString == true)
                        builder.Append(c);
                    else
                        builder.Append(Plain, $"\\u{(int)c:x4}");
                    break;
            }
        builder.Append('"');
    }

    /// <summary>With fewer digits if they give the same number.</summary>
    private static string Shortest<T>(T value, string few, string many)
        where T : IFloatingPoint<T> =>
        value.ToString(few, Plain) is var text && T.Parse(text, Plain) == value ? text : value.ToString(many, Plain);

    /// <summary>Always recognisable as no whole number.</summary>
    private void WriteReal(double value, string text)
    {
        if (!double.IsFinite(value))
            builder.Append("null");
        else
            builder.Append(text).Append(text.AsSpan().ContainsAny('.', 'E') ? "" : ".0");
    }

    private void WriteDate(DateTime date)
    {
        string? pattern = options?.customDatetimeFromatString is { Length: > 0 } custom
            ? custom
            : options?.datetimeFormat switch
            {
                KVJsonOptions.DateTimeFormat.RFC1123 => "r",
                KVJsonOptions.DateTimeFormat.Sortable => "s",
                KVJsonOptions.DateTimeFormat.Universal => "u",
                _ => null,
            };
        if (pattern != null)
            builder.Append('"').Append(date.ToString(pattern, Plain)).Append('"');
        else
            builder.Append(
                TimeUtil.ToTimeStamp(date)
                    * (options?.datetimeFormat == KVJsonOptions.DateTimeFormat.UnixMilliseconds ? 1000L : 1)
            );
    }

    private void WriteArray(IEnumerable list)
    {
        builder.Append('[');
        string comma = "";
        foreach (object? element in list)
        {
            builder.Append(comma);
            Write(element);
            comma = ",";
        }
        builder.Append(']');
    }

    private void WriteObject(IEnumerable<(string Name, object? Value)> members)
    {
        builder.Append('{');
        string comma = "";
        foreach (var (name, value) in members)
        {
            builder.Append(comma);
            WriteString(name);
            builder.Append(':');
            Write(value);
            comma = ",";
        }
        builder.Append('}');
    }

    /// <summary>What can't be read, or bears the name of one before it, is logged and left out.</summary>
    private OrderedDictionary<string, object?> Members(object record)
    {
        var members = new OrderedDictionary<string, object?>();
        var type = record.GetType();
        bool isAnonymous = type.Name.Contains("AnonymousType");
        foreach (var field in KVJsonMembers.Fields(type))
            if (options?.ignoredNames?.Contains(field.Name) != true)
                Add(field.Name, () => field.GetValue(record));
        foreach (var property in isAnonymous ? type.GetProperties() : KVJsonMembers.Properties(type))
            Add(property.Name, () => property.GetValue(record));
        return members;

        void Add(string name, Func<object?> read) => Safely.Do(() => members.Add(name, read()));
    }
}
