/*
 * Small helpers for strings, lists, dictionaries and enums, each usable by itself. The random ones
 * meet in GetRandom, which treats a missing list like an empty one; GetRandomArray calls it once
 * per draw. Shuffle and the dictionary helpers change what they are given, while the string
 * helpers and the other list helpers return something new.
 */
using System.ComponentModel;
using System.Reflection;
using Kelvo.Zanbo;

namespace Kelvo;

public static class StringExtension
{
    public static string FileProtol => "file://";
    public static string FileProtocol => "file://";

    /// <summary>Only by its exact name.</summary>
    public static T ToEnum<T>(this string? value, T defaultValue = default)
        where T : struct, Enum =>
        value != null && Enum.GetNames<T>().Contains(value) ? Enum.Parse<T>(value) : defaultValue;

    /// <summary>"abc" becomes "a b c". A separator that stands there already isn't doubled.</summary>
    public static string? AddSplit(this string? value, char separator = ' ')
    {
        if (value == null)
            return null;
        var text = new System.Text.StringBuilder();
        for (int i = 0; i < value.Length; i++)
        {
            text.Append(value[i]);
            bool isAtSeparator = value[i] == separator || (i > 0 && value[i - 1] == separator);
            // The length test has to come before value[i + 1], which would lie past the end for
            // the last character. It also keeps a separator from trailing: "abc" gives "a b c",
            // and "a" stays "a".
            if (!isAtSeparator && i < value.Length - 1 && value[i + 1] != separator)
                text.Append(separator);
        }
        return text.ToString();
    }

    /// <summary>
    /// Cuts first, then inserts at the same index, so both lengths may differ: "abcdef" with 1, 2
    /// and "X" gives "aXdef". A range that leaves the string throws.
    /// </summary>
    public static string Replace(this string value, int startIndex, int length, string replacement) =>
        value.Remove(startIndex, length).Insert(startIndex, replacement);

    public static bool Contains(string source, string value, StringComparison comparisonType) =>
        source.Contains(value, comparisonType);

    public static string ToWWWUrl(this string path) =>
        (path.Contains("://") ? path : FileProtocol + path).Replace('\\', '/');

    public static string ToMD5String(this string str) => KVFileUtil.GetMD5Hash(str);
}

public static class ArrayExtension
{
    public static bool IsNullOrEmpty<T>(this IReadOnlyCollection<T>? array) => array is null or { Count: 0 };

    /// <summary>Default if there is nothing to choose from.</summary>
    public static T? GetRandom<T>(this IReadOnlyList<T>? array, T[]? exclude = null)
    {
        // Without exclusions the list itself is used and nothing is copied. Repeated values stay
        // repeated, so each copy can be chosen.
        var choice = exclude == null || array == null ? array : [.. array.Where(one => !exclude.Contains(one))];
        return choice.IsNullOrEmpty() ? default : Chance.Of(choice!);
    }

    /// <summary>All different; fewer if there aren't enough.</summary>
    public static T[] GetRandomArray<T>(this IReadOnlyList<T> list, int count, T[]? exclude = null)
    {
        var drawn = new List<T>();
        // A set of the distinct values still allowed. Each round removes one, so the loop ends
        // even if count is larger than the supply.
        var left = list.Except(exclude ?? []).ToHashSet();
        while (drawn.Count < count && left.Count > 0)
        {
            // Draws from the list rather than the set, so in [a, a, b] the value a stands there
            // twice for the first draw. Once drawn, all its copies drop out. The choice can't be
            // empty here, as everything in left comes from list.
            drawn.Add(list.Where(left.Contains).ToList().GetRandom()!);
            left.Remove(drawn[^1]);
        }
        return [.. drawn];
    }

    public static void Shuffle<T>(this IList<T> list)
    {
        // Swaps in place from the end down; an empty list or a single item is left as it is.
        for (int n = list.Count - 1; n > 0; n--)
        {
            int i = Chance.Whole(n + 1);
            (list[n], list[i]) = (list[i], list[n]);
        }
    }

    /// <summary>-1: all the rest.</summary>
    public static T[] SubArray<T>(this T[] array, int startIndex, int length = -1) =>
        [.. array.Skip(startIndex).Take(length == -1 ? array.Length : length)];

    public static string ToString<T>(this T[] array, string separator = " ") => string.Join(separator, array);
}

public static class DictionaryExtensions
{
    /// <summary>A missing key is there afterwards.</summary>
    public static V? Get<K, V>(this IDictionary<K, V?> dict, K key, V? defaultVal = default) =>
        dict.TryGetValue(key, out var value) ? value : dict[key] = defaultVal;

    public static void Set<K, V>(this IDictionary<K, V> dict, K key, V val) => dict[key] = val;
}

public static class EnumExtension
{
    /// <summary>As its [Description] says, else its name.</summary>
    public static string GetDescription(this Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description
        ?? value.ToString();

    /// <summary>
    /// Counts the names in the value's type, whichever member it is called on:
    /// AntiSpamClickMode.MouseDown gives 2. Two names for one number count twice.
    /// </summary>
    public static int GetLength(this Enum value) => Enum.GetNames(value.GetType()).Length;
}
