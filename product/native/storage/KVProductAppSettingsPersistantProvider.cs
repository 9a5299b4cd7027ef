namespace Kelvo.Product;

/// <summary>The settings lie with the native program. Where it has none yet, an older file of the game itself is read.</summary>
public sealed class KVProductAppSettingsPersistantProvider : AppSettingsPersistantProvider
{
    public const string ANDROID_PRIVATE_PATH = ".appsettings";
    private const string BackUp = ANDROID_PRIVATE_PATH + ".bak";

    private bool isBroken;

    public override IReadOnlyList<string> FilePaths =>
        Host.Registered == null ? base.FilePaths : [ANDROID_PRIVATE_PATH, .. base.FilePaths];

    /// <summary>True only if the file reads as it was written: else the next place is tried.</summary>
    public override bool Save(string filePath, byte[] bytes)
    {
        if (!IsPrivate(filePath))
            return base.Save(filePath, bytes);
        return Safely.Do(() =>
            {
                if (!isBroken && Read(ANDROID_PRIVATE_PATH) is { Length: > 0 } old)
                    TikoAndroid.WriteToFilesDir(BackUp, old);
                TikoAndroid.WriteToFilesDir(ANDROID_PRIVATE_PATH, bytes);
                isBroken = Read(ANDROID_PRIVATE_PATH)?.AsSpan().SequenceEqual(bytes) != true;
            }) && !isBroken;
    }

    public override byte[]? Load(string filePath, bool fromBackUp = false)
    {
        if (!IsPrivate(filePath))
            return base.Load(filePath, fromBackUp);
        isBroken = fromBackUp; // the backup is asked for only then, and has to stay until there is a good file again
        return Safely.Get(() => Read(fromBackUp ? BackUp : ANDROID_PRIVATE_PATH));
    }

    private static bool IsPrivate(string filePath) => Host.Registered != null && filePath == ANDROID_PRIVATE_PATH;

    private static byte[]? Read(string name) =>
        TikoAndroid.IsExistInFilesDir(name) ? TikoAndroid.ReadFromFilesDir(name) : null;
}
