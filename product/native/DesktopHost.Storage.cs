using System.Globalization;

namespace Kelvo.Product;

/// <summary>What a phone keeps in several places lies in the player's one folder here.</summary>
public sealed partial class DesktopHost
{
    private const string Kept = "native/"; // among the game's saved texts
    private const double Gigabyte = 1 << 30;

    private void OfferStorage()
    {
        methods["checkFileInFilesDir"] = methods["checkFileInSdcardDir"] = given => own.Exists((string)given[0]!);
        methods["readFromFilesDir"] = methods["readFromSdcardDir"] = given => own.Read((string)given[0]!);
        methods["writeToFilesDir"] = given => Write((string)given[0]!, (byte[])given[1]!);
        methods["getSDCardPermission"] = _ => true;
        methods["getSDCardPath"] = _ => own.Root;
        methods["getSDTotalSize"] = _ => Size(Drive?.TotalSize);
        methods["getSDAvailableSize"] = _ => Size(Drive?.AvailableFreeSpace);
        methods["getStringForKey"] = _ => "0";

        commands["util/getSDAvailableSizeByte"] = _ => Drive?.AvailableFreeSpace;
        commands["base/getKeyChain"] = commands["base/getSharedPreferences"] = given =>
            Saved.Text(Kept + Part(given, "key"));
        commands["base/setKeyChain"] = commands["base/setSharedPreferences"] = given =>
            Keep(Part(given, "key"), Part(given, "value"));
        commands["base/deleteKeyChain"] = given => Keep(Part(given, "key"), null);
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
}
