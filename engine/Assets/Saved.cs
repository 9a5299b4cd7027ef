using System.Text.Json;

namespace Engine;

/// <summary>
/// The player's progress: whole numbers, floats and texts by key; missing is 0 or "". Written at the end of a frame with
/// changes, so a killed process loses at most one frame.
/// </summary>
public static class Saved
{
    private static readonly PerGame<SavedValues> values = new(() => new(Files.Own));
    private static readonly PerGame<Action?> replaced = new(),
        refused = new();

    /// <summary>
    /// The player's progress could be read only now, on a stick that wasn't there at the start, and took the place of what
    /// the game had begun with. Whoever remembers a value is wrong from here on.
    /// </summary>
    public static event Action Replaced
    {
        add => replaced.Value += value;
        remove => replaced.Value -= value;
    }

    /// <summary>Once a game, when nothing could be written several times in a row: a grown-up has to help.</summary>
    public static event Action Refused
    {
        add => refused.Value += value;
        remove => refused.Value -= value;
    }

    public static bool Has(string key) => values.Value.Has(key);

    public static int Whole(string key, int otherwise = 0) => values.Value.Whole.GetValueOrDefault(key, otherwise);

    public static float Real(string key, float otherwise = 0) => values.Value.Real.GetValueOrDefault(key, otherwise);

    public static string Text(string key, string otherwise = "") => values.Value.Text.GetValueOrDefault(key, otherwise);

    public static void Set(string key, int value) => values.Value.Set(values.Value.Whole, key, value);

    public static void Set(string key, float value) => values.Value.Set(values.Value.Real, key, value);

    public static void Set(string key, string value) => values.Value.Set(values.Value.Text, key, value);

    public static void Remove(string key) => values.Value.Remove(key);

    public static void Clear() => values.Value.Clear();

    internal static void Write() => values.Value.Write();

    internal static void TellReplaced() => replaced.Value.Tell();

    internal static void TellRefused() => refused.Value.Tell();
}

/// <summary>One game's values and their file, a list for each kind.</summary>
internal sealed class SavedValues
{
    private const string File = "saved.json";
    private const string Before = "saved.before.json";
    private const float Pause = 1; // seconds until it is tried again
    private const int Patience = 5; // tries

    private readonly Folder folder;
    private bool hasChanged,
        isOurs, // the file holds what these values were
        isOlder; // they were in the one before
    private string? closed; // why the file can't be read just now
    private float? nextTry; // the disk is full, or the folder closed
    private int failures;

    public Dictionary<string, int> Whole { get; private set; } = [];
    public Dictionary<string, float> Real { get; private set; } = [];
    public Dictionary<string, string> Text { get; private set; } = [];

    public SavedValues(Folder folder)
    {
        this.folder = folder;
        Find();
        Game.Quitting += () => nextTry = nextTry == null ? null : 0;
    }

    public bool Has(string key) => Whole.ContainsKey(key) || Real.ContainsKey(key) || Text.ContainsKey(key);

    public void Set<T>(Dictionary<string, T> kind, string key, T value)
    {
        if (kind.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;
        Remove(key); // it may have been of another kind
        kind[key] = value;
        hasChanged = true;
    }

    public void Remove(string key) => hasChanged |= Whole.Remove(key) | Real.Remove(key) | Text.Remove(key);

    public void Clear()
    {
        hasChanged |= Whole.Count + Real.Count + Text.Count > 0;
        Whole.Clear();
        Real.Clear();
        Text.Clear();
    }

    public void Write()
    {
        if (!hasChanged || Time.Real < nextTry)
            return;
        if (!isOurs && Find())
        {
            (hasChanged, nextTry) = (false, null);
            Log.Info("The player's progress can be read now, and goes on.");
            Saved.TellReplaced();
            return;
        }
        using var content = new MemoryStream();
        using (var json = new Utf8JsonWriter(content, new() { Indented = true }))
        {
            json.WriteStartObject();
            Write(json, "whole", Whole, json.WriteNumberValue);
            Write(
                json,
                "real",
                Real,
                value =>
                {
                    if (float.IsFinite(value))
                        json.WriteNumberValue(value);
                    else
                        json.WriteNullValue();
                }
            );
            Write(json, "text", Text, json.WriteStringValue);
            json.WriteEndObject();
        }
        try
        {
            if (closed != null)
                throw new IOException(closed);
            if (!isOurs && folder.SetAside(File) is { } aside)
                Log.Error($"{File} wasn't the player's progress; it is kept as {aside}.");
            folder.Write(File, content.GetBuffer().AsSpan(0, (int)content.Length), keepOld: Before);
            if (nextTry != null)
                Log.Info("The player's progress is written again.");
            (isOurs, hasChanged, nextTry, failures) = (true, false, null, 0);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (nextTry == null)
                Log.Error($"The player's progress can't be written, until this is mended: {error.Message}");
            nextTry = Time.Real + Pause;
            if (++failures == Patience)
                Saved.TellRefused();
        }
    }

    private static void Write<T>(Utf8JsonWriter json, string kind, Dictionary<string, T> values, Action<T> write)
    {
        json.WriteStartObject(kind);
        foreach (var (key, value) in values)
        {
            json.WritePropertyName(key);
            write(value);
        }
        json.WriteEndObject();
    }

    /// <summary>
    /// Takes in what the player has. It may lie where nobody can look just now, on a stick or in a cloud: until the first
    /// writing it is looked for again. True if there was something new.
    /// </summary>
    private bool Find()
    {
        isOurs = Read(File);
        if (isOurs || isOlder)
            return isOurs;
        string? reason = closed;
        isOlder = Read(Before);
        closed ??= reason;
        return isOlder;
    }

    /// <summary>False if there is nothing to go on with. A damaged file is kept aside: it may still hold a child's coins.</summary>
    private bool Read(string file)
    {
        closed = null;
        try
        {
            if (folder.Read(file) is not { } content)
                return false;
            using var json = JsonDocument.Parse(new MemoryStream(content)); // as a stream it may begin with a byte-order mark
            (Whole, Real, Text) = (
                Read("whole", value => value.GetInt32()),
                Read("real", value => value.ValueKind == JsonValueKind.Null ? 0 : value.GetSingle()),
                Read("text", value => value.GetString() ?? "")
            );
            return true;

            Dictionary<string, T> Read<T>(string kind, Func<JsonElement, T> read)
            {
                var values = new Dictionary<string, T>();
                foreach (var one in json.RootElement.GetProperty(kind).EnumerateObject())
                    values[one.Name] = read(one.Value);
                return values;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            closed = $"{file} can't be read. {error.Message}";
            return false;
        }
        catch (Exception error) // whatever it holds, the game begins
        {
            Log.Error($"{file} is damaged{Keep(file)}. {error.Message}");
            return false;
        }
    }

    private string Keep(string file)
    {
        try
        {
            return folder.SetAside(file) is { } aside ? $"; it is kept as {aside}" : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return ""; // it is tried again before the next one is written
        }
    }
}

public sealed partial class Game
{
    partial void EndFrame()
    {
        Saved.Write();
        Mixer.Follow();
    }
}
