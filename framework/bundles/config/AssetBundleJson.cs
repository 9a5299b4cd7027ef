/*
 * Reads records from JSON and writes them back. In AssetBundleJsonReader a file becomes bytes, the
 * bytes, unzipped if need be, become text, and the text goes to one reader that is chosen at first
 * use. SimpleJsonReader goes straight to KVJson and knows neither gzip nor a replaced reader.
 * AssetBundleJsonWriter makes the text first and then the file.
 */
using System.IO.Compression;
using System.Text;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Turns a JSON text into a record. A class of the game that does takes the place of the usual one.</summary>
public interface IAssetBundleJsonReader
{
    /// <summary>
    /// Null means that the text holds no record; AssetBundleJsonReader turns that, or an exception,
    /// into false.
    /// </summary>
    T? Read<T>(string str);
}

public sealed class DefaultAssetBundleJsonReader : IAssetBundleJsonReader
{
    public T? Read<T>(string str) => (T?)KVJson.Deserialize(str)?.To(typeof(T));
}

/// <summary>Records out of plain or gzipped JSON. What can't be read gives false, and the variable keeps its value.</summary>
public static class AssetBundleJsonReader
{
    private static readonly byte[] gzipMark = [0x1F, 0x8B];
    /// <summary>
    /// Find runs at the first read, once even if several threads ask, and its choice is kept from
    /// then on.
    /// </summary>
    private static readonly Lazy<IAssetBundleJsonReader> reader = new(Find);

    public static bool ReadFromFile<T>(ref T data, string file_name)
        where T : class =>
        !string.IsNullOrEmpty(file_name)
        && File.Exists(file_name)
        && ReadFromBytes(ref data, File.ReadAllBytes(file_name));

    public static bool ReadFromBytes<T>(ref T data, byte[]? bytes)
        where T : class
    {
        if (bytes is null or [])
            return false;
        Stream content = new MemoryStream(bytes);
        // Plain text and gzip are told apart by the first two bytes. Content of just those two
        // bytes, with nothing behind them, is read as text.
        if (bytes.Length > gzipMark.Length && bytes.AsSpan().StartsWith(gzipMark))
            content = new GZipStream(content, CompressionMode.Decompress);
        // Disposing the reader also closes the unzipping stream and the memory stream below it.
        using var text = new StreamReader(content, Encoding.UTF8); // minds the byte-order mark
        return ReadFromString(ref data, text.ReadToEnd());
    }

    public static bool ReadFromString<T>(ref T data, string? str)
        where T : class
    {
        if (string.IsNullOrEmpty(str))
            return false;
        try
        {
            if (reader.Value.Read<T>(str) is not { } record)
                return false;
            // Assigned once the whole record is there, so a failed read leaves the caller's old
            // value in place.
            data = record;
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"This is no {typeof(T).Name}: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Of several readers the last one found wins. The usual one is filtered out, as it would
    /// otherwise be able to win over the game's own, and is created when no other is left.
    /// </summary>
    private static IAssetBundleJsonReader Find() =>
        ReflectionUtil
            .FindSubClassesInAllAssemblies<IAssetBundleJsonReader>()
            .LastOrDefault(one => one is not DefaultAssetBundleJsonReader)
        ?? new DefaultAssetBundleJsonReader();
}

/// <summary>A second reader: what goes wrong is logged as an error.</summary>
public static class SimpleJsonReader
{
    public static bool ReadFromFile<T>(ref T data, string file_name)
        where T : class
    {
        // Catches what goes wrong with the file itself; errors in the JSON are already caught and
        // logged by ReadFromString.
        try
        {
            return !string.IsNullOrEmpty(file_name)
                && File.Exists(file_name)
                && ReadFromString(ref data, File.ReadAllText(file_name));
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }

    public static bool ReadFromString<T>(ref T data, string? str)
        where T : class
    {
        if (string.IsNullOrEmpty(str))
            return false;
        try
        {
            // No record is made an exception, so that it is logged like any other bad text. It is
            // thrown before the assignment, and data keeps its value.
            data =
                (T?)KVJson.Deserialize(str)?.To(typeof(T))
                ?? throw new InvalidDataException($"This is no {typeof(T).Name}.");
            return true;
        }
        catch (Exception error)
        {
            Log.Error(str);
            Log.Exception(error);
            return false;
        }
    }
}

/// <summary>Records as compact JSON. False, and an entry in the log, for what can't be written.</summary>
public static class AssetBundleJsonWriter
{
    public static bool WriteToString(object data, out string? str)
    {
        str = null;
        try
        {
            str = KVJson.Serialize(data);
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            return false;
        }
    }

    /// <summary>
    /// A record that can't be serialized is logged by WriteToString and the file isn't touched. The
    /// second try is for errors while writing.
    /// </summary>
    public static bool WriteToFile(object data, string file_name)
    {
        if (!WriteToString(data, out string? text))
            return false;
        try
        {
            FileHelper.WriteTextToFile(file_name, text!);
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            return false;
        }
    }
}
