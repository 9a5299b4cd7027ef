using System.Collections;
using System.Globalization;
using System.Text;

namespace Kelvo.Zanbo;

/// <summary>Writes any value as compact JSON, in ASCII.</summary>
public sealed class KVJsonSerializer
{
    private const int Deepest = 256;
    private static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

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

    private void Write(object? value)
    {
        if (++depth > Deepest) throw new InvalidOperationException($"A value holds itself, or others more than {Deepest} times: JSON can't.");
        switch (value)
        {
            case null: builder.Append("null"); break;
            case KVJsonObject wrapped: Write(wrapped.Raw); break;
            case string text: WriteString(text); break;
            case bool isTrue: builder.Append(isTrue ? "true" : "false"); break;
            case char letter: WriteString(letter.ToString()); break;
            case DateTime date: WriteDate(date); break;
            case Enum member: builder.Append(Convert.ToInt64(member, Plain)); break;
            case float or double or decimal: WriteReal(Convert.ToDouble(value, Plain), Convert.ToString(value, Plain)!); break;
            case sbyte or byte or short or ushort or int or uint or long or ulong: builder.Append(Plain, $"{value}"); break;

            case Quaternion q: Write(new { x = q.X, y = q.Y, z = q.Z, w = q.W }); break;
            case Vector4 v: Write(new { x = v.X, y = v.Y, z = v.Z, w = v.W }); break;
            case Vector3 v: Write(new { x = v.X, y = v.Y, z = v.Z }); break;
            case Vector2 v: Write(new { x = v.X, y = v.Y }); break;
            case Area area: Write(new { x = area.Corner.X, y = area.Corner.Y, width = area.Size.X, height = area.Size.Y }); break;
            case Bounds bounds: Write(new { center = bounds.Middle, size = bounds.Size }); break;

            case IDictionary dictionary: WriteObject(KVJsonMembers.Entries(dictionary).Select(entry => (entry.Key.ToString()!, entry.Value))); break;
            case IEnumerable list: WriteArray(list); break;
            default: WriteObject(Members(value)); break;
        }
        depth--;
    }

    private void WriteString(string text)
    {
        builder.Append('"');
        foreach (char c in text)
            switch (c)
            {
                case '\b': builder.Append("\\b"); break;
                case '\t': builder.Append("\\t"); break;
                case '\n': builder.Append("\\n"); break;
                case '\f': builder.Append("\\f"); break;
                case '\r': builder.Append("\\r"); break;
                case '"' or '\\': builder.Append('\\').Append(c); break;
                case >= ' ' and <= '~': builder.Append(c); break;
                default:
                    if (options?.disableUnicodeString == true) builder.Append(c);
                    else builder.Append(Plain, $"\\u{(int)c:x4}");
                    break;
            }
        builder.Append('"');
    }

    /// <summary>Always recognisable as no whole number.</summary>
    private void WriteReal(double value, string text)
    {
        if (!double.IsFinite(value)) builder.Append("null");
        else builder.Append(text).Append(text.AsSpan().ContainsAny('.', 'E') ? "" : ".0");
    }

    private void WriteDate(DateTime date)
    {
        string? pattern = options?.customDatetimeFromatString is { Length: > 0 } custom ? custom : options?.datetimeFormat switch
        {
            KVJsonOptions.DateTimeFormat.RFC1123 => "r",
            KVJsonOptions.DateTimeFormat.Sortable => "s",
            KVJsonOptions.DateTimeFormat.Universal => "u",
            _ => null,
        };
        if (pattern != null) builder.Append('"').Append(date.ToString(pattern, Plain)).Append('"');
        else builder.Append(TimeUtil.ToTimeStamp(date) * (options?.datetimeFormat == KVJsonOptions.DateTimeFormat.UnixMilliseconds ? 1000L : 1));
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

    /// <summary>A member that can't be read is logged and left out.</summary>
    private IEnumerable<(string, object?)> Members(object record)
    {
        var type = record.GetType();
        if (type.Name.Contains("AnonymousType"))
        {
            foreach (var property in type.GetProperties()) yield return (property.Name, property.GetValue(record));
            yield break;
        }
        foreach (var field in KVJsonMembers.Fields(type))
            if (options?.ignoredNames?.Contains(field.Name) != true) yield return (field.Name, field.GetValue(record));
        foreach (var property in KVJsonMembers.Properties(type))
        {
            object? value;
            try
            {
                value = property.GetValue(record);
            }
            catch (Exception error)
            {
                ULog.Exception(error);
                continue;
            }
            yield return (property.Name, value);
        }
    }
}
