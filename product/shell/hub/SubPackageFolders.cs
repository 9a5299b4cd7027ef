using Kelvo.Zanbo.AssetBundleManager;

namespace Kelvo.Product;

/// <summary>Knows where the games of a collection lie.</summary>
public interface ISubPackagePathGetter
{
    string GetPath();
}

/// <summary>With the downloaded bundles.</summary>
public sealed class ZanboSubPackageData : ISubPackagePathGetter
{
    public string GetPath() => Common.PATH;
}

/// <summary>In the player's own folder, or in the one that all programs of the maker share.</summary>
public sealed class SubPackagePathGetterExample : ISubPackagePathGetter
{
    public string GetPath() =>
        BasicEntryInternalExt.IsChannelInternational()
            ? PathUtil.Build(Files.Own.Root, "subpkg")
            : PathUtil.Build(TikoAndroid.GetSDCardKelvoPath(), "3dsubpkg/example");
}
