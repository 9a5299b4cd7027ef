using System.Globalization;
using System.Text;

namespace Kelvo.Product;

/// <summary>What a phone keeps in several places lies in the player's one folder here.</summary>
public sealed partial class DesktopHost
{
    private const string Kept = "native/"; // among the game's saved texts
    private const string KeyChain = "keychain.json";
    private const double Gigabyte = 1 << 30;

    private void OfferStorage()
    {
        foreach (string place in new[] { "Files", "Sdcard" })
        {
            methods[(Main, $"checkFileIn{place}Dir")] = given => own.Exists((string)given[0]!);
            methods[(Main, $"readFrom{place}Dir")] = given => own.Read((string)given[0]!);
        }
        methods[(Main, "writeToFilesDir")] = given => Write((string)given[0]!, (byte[])given[1]!);
        methods[(Main, "getSDCardPermission")] = _ => true;
        methods[(Main, "getSDCardPath")] = _ => own.Root;
        methods[(Main, "getSDTotalSize")] = _ => Size(Drive?.TotalSize);
        methods[(Main, "getSDAvailableSize")] = _ => Size(Drive?.AvailableFreeSpace);
        methods[(Main, "getStringForKey")] = _ => "0";

        commands["util/getSDAvailableSizeByte"] = _ => Drive?.AvailableFreeSpace;
        commands["base/getSharedPreferences"] = given => Saved.Text(Kept + Part(given, "key"));
        commands["base/setSharedPreferences"] = given => Keep(Part(given, "key"), Part(given, "value"));
        commands["base/getKeyChain"] = given => ReadKeyChain().GetValueOrDefault(Part(given, "key") ?? "") ?? "";
        commands["base/setKeyChain"] = given => Lock(Part(given, "key"), Part(given, "value"));
        commands["base/deleteKeyChain"] = given => Lock(Part(given, "key"), null);
    }

    private DriveInfo? Drive => Directory.Exists(own.Root) ? new(own.Root) : null;

    private static string? Size(long? bytes) =>
        bytes == null ? null : string.Create(CultureInfo.InvariantCulture, $"{bytes / Gigabyte:0.00} GB");

    private static string? Part(KVJsonObject? given, string name) =>
        given?.AsDictionary<string>().GetValueOrDefault(name);

    private object? Write(string path, byte[] content)
    {
        own.Write(path, content);
        return null;
    }

    private static object? Keep(string? key, string? value)
    {
        if (value == null)
            Saved.Remove(Kept + key);
        else
            Saved.Set(Kept + key, value);
        return null;
    }

    // ---- the child's name and birthday: a file that only its owner can read

    private Dictionary<string, string?> ReadKeyChain() =>
        Safely.Get(() =>
            own.Read(KeyChain) is { } file
                ? KVJson.Deserialize(Encoding.UTF8.GetString(file))?.AsDictionary<string>()
                : null
        ) ?? [];

    private object? Lock(string? key, string? value)
    {
        if (key == null)
            return null;
        var texts = ReadKeyChain();
        if (value == null)
            texts.Remove(key);
        else
            texts[key] = value;
        own.Write(KeyChain, Encoding.UTF8.GetBytes(KVJson.Serialize(texts)), isSecret: true);
        return null;
    }
}
