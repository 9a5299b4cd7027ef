/*
 * Tells ResourcesManager and SceneResourcesManager whether to look in bundles, in what is packaged
 * or in both, with separate answers for assets and scenes.
 */
namespace Kelvo.Zanbo.AssetBundleManager;

public enum emLoadPattern
{
    AssetBundle = 0,
    Original = 1, // the packaged resources, the registered scenes
    All = 2, // bundles first
}

/// <summary>Where assets and scenes are looked for.</summary>
public interface ILoadPattern
{
    emLoadPattern ResourcesLoadPattern { get; }
    emLoadPattern SceneLoadPattern { get; }
}

/// <summary>
/// Both managers start with this one. It answers the same as AssetBundleLoadPattern, so nothing
/// falls back to the packaged resources until another pattern is set.
/// </summary>
public sealed class DefaultLoadPattern : ILoadPattern
{
    public emLoadPattern ResourcesLoadPattern => emLoadPattern.AssetBundle;
    public emLoadPattern SceneLoadPattern => emLoadPattern.AssetBundle;
}

public sealed class AssetBundleLoadPattern : ILoadPattern
{
    public emLoadPattern ResourcesLoadPattern => emLoadPattern.AssetBundle;
    public emLoadPattern SceneLoadPattern => emLoadPattern.AssetBundle;
}

public sealed class OriginalResourcesLoadPattern : ILoadPattern
{
    public emLoadPattern ResourcesLoadPattern => emLoadPattern.Original;
    public emLoadPattern SceneLoadPattern => emLoadPattern.Original;
}
