using Kelvo.Zanbo.AssetBundleManager;
using Manager = Kelvo.Zanbo.AssetBundleManager.AssetBundleManager;

namespace Tests.Product;

public class BundleTests
{
    [Fact]
    public void ABundleHoldsWhatLiesInItsFolder()
    {
        PackagedBundles.Add("test/icons", "icons/ui");
        using var play = new Playthrough();
        Assert.Null(ResourcesManager.Load<Image>("test/icons/play.png"));

        var start = new AssetBundleManagerInitializer();
        start.Initialize();
        Assert.True(start.Done);
        Assert.Equal("play", ResourcesManager.Load<Image>("Test/Icons/PLAY.png")?.Name);
        Assert.Null(ResourcesManager.Load<Image>("test/icons/unknown.png"));

        var kept = Manager.Ins;
        start.Initialize(); // once is enough
        Assert.Same(kept, Manager.Ins);
    }
}
