/*
 * Loads an asset from the bundles, from the packaged resources or from one after the other, as the
 * current game's load pattern says. Load asks the AssetBundleManager first and turns to
 * LoadResources only if the pattern allows it.
 */
namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>One call for an asset, wherever it lies.</summary>
public static class ResourcesManager
{
    public const string RESOURCES_LOCAL_DIRECTORY = "Assets/Resources/";

    private static readonly PerGame<ILoadPattern> loadPattern = new(() => new DefaultLoadPattern());

    public static ILoadPattern LoadPattern
    {
        get => loadPattern.Value;
        set => loadPattern.Value = value;
    }

    /// <summary>The bundle closes again, unless it is a permanent one; the asset stays good.</summary>
    public static T? Load<T>(string asset)
        where T : class
    {
        var pattern = LoadPattern.ResourcesLoadPattern;
        var found = pattern is emLoadPattern.AssetBundle or emLoadPattern.All
            ? AssetBundleManager.Ins?.LoadAsset<T>(asset, unloadAssetBundle: true, unloadAllLoadedObjects: false)
            : null;
        // With the AssetBundle pattern a miss ends in null, even if the packaged resources hold
        // the asset; only All tries both.
        return found ?? (pattern is emLoadPattern.Original or emLoadPattern.All ? LoadResources<T>(asset) : null);
    }

    /// <summary>Out of the packaged resources.</summary>
    public static T? LoadResources<T>(string asset)
        where T : class
    {
        string path = FileHelper.AbsoluteToRelativePath(
            RESOURCES_LOCAL_DIRECTORY,
            FileHelper.GetPathWithoutExtension(asset)
        );
        // Types are compared exactly, so a T of object gets what Assets.Bytes reads, never a clip
        // or an image. If the result isn't a T, the cast gives null instead of throwing.
        return typeof(T) == typeof(SoundClip) ? Assets.Clip(path) as T
            : typeof(T) == typeof(Image) ? Assets.FindImage(path) as T
            : typeof(T) == typeof(string) ? Assets.Text(path) as T
            : Assets.Bytes(path) as T;
    }
}
