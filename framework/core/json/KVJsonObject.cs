/*
 * Wraps one parsed JSON value and converts it on request. To(Type) is the centre: it picks a
 * conversion by the target type and calls itself for elements, entries and members, so nested data
 * is converted on the way down. To<T> wraps it in Safely, which turns errors into a logged
 * default. KVJsonMembers decides which fields and properties of a record take part.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Kelvo.Zanbo;

/// <summary>
/// One JSON value: a text, a number, a bool, null, a list or a dictionary of such. It turns into what is asked of it, down
/// to whole records.
/// </summary>
public sealed class KVJsonObject(object? value, KVJsonOptions? options = null)
{
    /// <summary>
    /// Keeps the decimal point a point, whatever the language of the machine.
    /// </summary>
    private static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    private readonly object? _obj = value;
    private readonly KVJsonOptions? _options = options;

    public object? Raw => _obj;
    public bool IsList => _obj is IEnumerable;
    public bool IsDictionary => _obj is IDictionary;

    public override int GetHashCode() => _obj?.GetHashCode() ?? 0;

    public override string? ToString() => _obj?.ToString();

    // ---- simple values; an error for what can't be converted

    public bool AsBool() => (bool)Convert(typeof(bool))!;

    /// <summary>
    /// Null gives 0, since Convert creates the type's default for it; a text such as "abc" throws.
    /// </summary>
    public int AsInt() => (int)Convert(typeof(int))!;

    public float AsFloat() => (float)Convert(typeof(float))!;

    public string? AsString() =>
        _obj switch
        {
            null => null,
            double real => real.ToString("G15", Plain),
            _ => System.Convert.ToString(_obj, Plain),
        };

    // ---- many values

    public List<KVJsonObject?>? AsList() => _obj as List<KVJsonObject?>;

    /// <summary>
    /// Throws if the value is no list, where the version without a type gives null. Elements that
    /// can't be converted become default one by one, because As goes through To&lt;T&gt;.
    /// </summary>
    public List<T?> AsList<T>() => [.. Elements.Select(As<T>)];

    public KVJsonObject?[] AsArray() => [.. Elements];

    public T?[] AsArray<T>() => [.. Elements.Select(As<T>)];

    public object?[] AsArray(Type type) => [.. Elements.Select(element => element?.To(type))];

    public Dictionary<string, KVJsonObject?>? AsDictionary() => _obj as Dictionary<string, KVJsonObject?>;

    public Dictionary<string, T?> AsDictionary<T>() =>
        Members.ToDictionary(member => member.Key, member => As<T>(member.Value));

    private List<KVJsonObject?> Elements => AsList() ?? throw new InvalidCastException("This JSON value is no list.");
    private Dictionary<string, KVJsonObject?> Members =>
        AsDictionary() ?? throw new InvalidCastException("This JSON value is no object.");

    private static T? As<T>(KVJsonObject? element) => element == null ? default : element.To<T>();

    /// <summary>The same without any <see cref="KVJsonObject"/>.</summary>
    public object? Unwrap() =>
        _obj switch
        {
            IDictionary dictionary => KVJsonMembers
                .Entries(dictionary)
                .ToDictionary(entry => entry.Key.ToString()!, entry => Bare(entry.Value)),
            IEnumerable list and not string => list.Cast<object?>().Select(Bare).ToList(),
            _ => _obj,
        };

    /// <summary>
    /// Calls back into Unwrap for wrapped values, so the two descend together to the leaves.
    /// </summary>
    private static object? Bare(object? value) => value is KVJsonObject wrapped ? wrapped.Unwrap() : value;

    // ---- anything

    /// <summary>What can't be converted is logged and gives the default.</summary>
    public T? To<T>() => Safely.Get(() => To(typeof(T)) is { } value ? (T)value : default);

    /// <summary>Null where the shape doesn't fit, an error where a value doesn't.</summary>
    public object? To(Type type)
    {
        // Enum.Parse takes names in their exact case and also digits, so both "Sortable" and 3
        // work for DateTimeFormat.
        if (type.IsEnum)
            return Enum.Parse(type, AsString() ?? throw new InvalidCastException($"Nothing is no {type.Name}."));
        if (type == typeof(string))
            return AsString();
        if (type == typeof(DateTime))
            return ToDate();
        // Decimal is named separately because IsPrimitive is false for it.
        if (type.IsPrimitive || type == typeof(decimal))
            return Convert(type);
        if (type == typeof(KVJsonObject))
            return new KVJsonObject(_obj);
        if (type == typeof(object))
            return Unwrap();
        if (type.IsArray)
            return AsList() is { } elements
                ? Fill(elements, Array.CreateInstance(type.GetElementType()!, elements.Count), type.GetElementType()!)
                : null;
        // Only these exact types count; a class derived from List<> is treated as a record. Safely
        // confines a bad element to its list, which becomes null while the enclosing record is
        // still built. An array has no such guard, so its error travels up.
        if (
            KindOf(
                type,
                typeof(List<>),
                typeof(IList<>),
                typeof(IEnumerable<>),
                typeof(ArrayList),
                typeof(IList),
                typeof(IEnumerable)
            )
        )
            return Safely.Get(() => ToList(type));
        if (KindOf(type, typeof(Dictionary<,>), typeof(IDictionary)))
            return Safely.Get(() => ToDictionary(type));
        // A custom serializer goes before reflection, and both need a JSON object.
        return AsDictionary() is { } members
            ? KVJsonSerializer.CustomFor(type)?.Deserialize(members) ?? ToRecord(members, type)
            : null;
    }

    /// <summary>
    /// Compares generic types by their definition, so List&lt;int&gt; matches List&lt;&gt;.
    /// </summary>
    private static bool KindOf(Type type, params ReadOnlySpan<Type> kinds) =>
        kinds.Contains(type.IsGenericType ? type.GetGenericTypeDefinition() : type);

    /// <summary>
    /// For value types, whose default Activator creates. The explicit Float style accepts exponents
    /// and refuses thousands separators: "1e3" gives 1000 as a decimal, and "1,000" throws.
    /// </summary>
    private object? Convert(Type type) =>
        _obj switch
        {
            null => Activator.CreateInstance(type),
            string text when type == typeof(float) => float.Parse(text, NumberStyles.Float, Plain),
            string text when type == typeof(double) => double.Parse(text, NumberStyles.Float, Plain),
            string text when type == typeof(decimal) => decimal.Parse(text, NumberStyles.Float, Plain),
            _ => System.Convert.ChangeType(_obj, type, Plain),
        };

    private DateTime ToDate()
    {
        // A custom pattern takes precedence over datetimeFormat, and a text that doesn't fit it
        // throws.
        if (_options?.customDatetimeFromatString is { Length: > 0 } pattern)
            return DateTime.ParseExact(AsString()!, pattern, Plain);
        // Without options a date is read as Unix seconds. Milliseconds are cut to whole seconds:
        // 1999 gives 1. The text formats share one lenient parse that gives MinValue on failure.
        return _options?.datetimeFormat switch
        {
            null or KVJsonOptions.DateTimeFormat.Unix => TimeUtil.FromTimeStamp((uint)Convert(typeof(uint))!),
            KVJsonOptions.DateTimeFormat.UnixMilliseconds => TimeUtil.FromTimeStamp(
                (uint)((double)Convert(typeof(double))! / 1000)
            ),
            _ => DateTime.TryParse(AsString(), Plain, DateTimeStyles.RoundtripKind, out var date)
                ? date
                : DateTime.MinValue,
        };
    }

    private object? ToList(Type type)
    {
        if (AsList() is not { } elements)
            return null;
        var elementType = type.IsGenericType ? type.GetGenericArguments()[0] : typeof(object);
        return Fill(
            elements,
            (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(elementType))!,
            elementType
        );
    }

    /// <summary>
    /// Serves arrays and lists: an array arrives at full length and is set by index, as Add would
    /// throw, while a list starts empty and grows. A null element is converted like a JSON null,
    /// giving 0 in a List&lt;int&gt;.
    /// </summary>
    private static IList Fill(List<KVJsonObject?> elements, IList list, Type type)
    {
        for (int i = 0; i < elements.Count; i++)
        {
            object? element = (elements[i] ?? new(null)).To(type);
            if (list.IsFixedSize)
                list[i] = element;
            else
                list.Add(element);
        }
        return list;
    }

    private object? ToDictionary(Type type)
    {
        if (AsDictionary() is not { } members)
            return null;
        Type[] types = type.IsGenericType ? type.GetGenericArguments() : [typeof(string), typeof(object)];
        var dictionary = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(types))!;
        // Keys are texts in JSON and are converted too: "7" becomes 7 for an int key. Keys that
        // become equal, such as "1" and "01", make Add throw, and the whole dictionary is then
        // null.
        foreach (var (key, value) in members)
            dictionary.Add(new KVJsonObject(key, _options).To(types[0])!, (value ?? new(null)).To(types[1]));
        return dictionary;
    }

    /// <summary>Fields by their exact names, properties also with a small first letter. What the text doesn't name stays as the constructor set it.</summary>
    private static object ToRecord(Dictionary<string, KVJsonObject?> members, Type type)
    {
        // Needs a constructor without parameters. Held as object, a struct stays in one box, so
        // the SetValue calls below all change the same instance.
        object record = Activator.CreateInstance(type)!;
        foreach (var field in KVJsonMembers.Fields(type))
            if (members.TryGetValue(field.Name, out var value))
                field.SetValue(record, value?.To(field.FieldType));
        // The exact name wins; the small first letter is tried only if it is absent. A member
        // present as null still overwrites what the constructor set.
        foreach (var property in KVJsonMembers.Properties(type))
            if (
                members.TryGetValue(property.Name, out var value)
                || members.TryGetValue(FirstLetterToLower(property.Name), out value)
            )
                property.SetValue(record, value?.To(property.PropertyType));
        return record;
    }

    /// <summary>
    /// Changes one letter: "UserName" gives "userName", but "ID" gives "iD".
    /// </summary>
    private static string FirstLetterToLower(string name) => char.ToLowerInvariant(name[0]) + name[1..];
}

/// <summary>What of a record stands in JSON: public fields, then properties that can be read and set; its class's own ones, too.</summary>
internal static class KVJsonMembers
{
    public static IEnumerable<FieldInfo> Fields(Type type) => type.GetFields().Where(IsWanted);

    /// <summary>
    /// CanWrite is also true for private and init setters, so such properties are filled. Indexers
    /// are left out because they need arguments.
    /// </summary>
    public static IEnumerable<PropertyInfo> Properties(Type type) =>
        type.GetProperties()
            .Where(property =>
                property.CanRead && property.CanWrite && property.GetIndexParameters().Length == 0 && IsWanted(property)
            );

    public static IEnumerable<DictionaryEntry> Entries(IDictionary dictionary)
    {
        // Looping over IDictionary yields DictionaryEntry, whereas LINQ on a generic dictionary
        // would yield KeyValuePair and fail a cast.
        foreach (DictionaryEntry entry in dictionary)
            yield return entry;
    }

    private static bool IsWanted(MemberInfo member) => !member.IsDefined(typeof(KVJsonIgnoreAttribute));
}
