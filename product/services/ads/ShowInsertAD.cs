/*
 * Decides at a change of scene whether the native program shows a full page. The first use of
 * Instance creates one component that outlives scenes and reads its settings once.
 * BeginShowInsertAD then checks in turn for pages by the clock, the one free pass after the
 * harbour, and the edition.
 */
namespace Kelvo.Product;

/// <summary>A full page at the way into a new scene, but not at the first one after the harbour.</summary>
public sealed class ShowInsertAD : Component
{
    private static readonly PerGame<ShowInsertAD?> instance = new();

    private bool noNativeAd,
        isA005, // one of the international editions
        isBanNativeEditorV2; // pages come by the clock instead

    /// <summary>
    /// Reading this creates the component if there is none or the old one is no longer alive.
    /// </summary>
    public static ShowInsertAD Instance => instance.Value.Alive() ?? (instance.Value = Create());

    public bool isWelcomeEntry { get; set; }

    public void SetIsWelcomeEntry(bool isWelcomeEntry) => this.isWelcomeEntry = isWelcomeEntry;

    public void ResetEntryState() => isWelcomeEntry = false;

    public void BeginShowInsertAD()
    {
        // Comes before the welcome check, so here the free pass is not used up.
        if (isBanNativeEditorV2)
        {
            Log.Info("---isBanNativeEditorV2---");
            return;
        }
        if (isWelcomeEntry)
        {
            Log.Info("---isWelcomeEntry---");
            // The pass counts once: with the flag set, the first call shows nothing and the second
            // goes on to the checks below.
            isWelcomeEntry = false;
            return;
        }
        Log.Info("--------------------Loading Native AD V2-----------------");
        if (noNativeAd || !isA005)
            return;
        Log.Info("--------------------Play Native AD  V2 Succeed-----------------------");
        TikoAndroid.ShowOlderAgeNative();
    }

    protected override void Created()
    {
        noNativeAd = ZanboCfg.App.NoNativeAd();
        isBanNativeEditorV2 = ZanboCfg.App.DisableNativeADV2();
        isA005 = BasicEntryInternalExt.IsChannelInternational();
        if (isA005)
            Log.Info("======================A005");
        Log.Info($"ShowNativeAd.noNativeAd:{noNativeAd}");
        Log.Info($"ShowNativeAd.isA005:{isA005}");
        Log.Info($"-----Native2---isBanNativeV2{isBanNativeEditorV2}");
    }

    private static ShowInsertAD Create()
    {
        Log.Info("==========Init Insert Ad V2======");
        var thing = SceneObject.Create("[ShowInsertADV2]");
        // The welcome flag is set in one scene and read in the next, so the object has to survive
        // the change.
        thing.KeepAcrossScenes();
        return thing.Add<ShowInsertAD>();
    }
}
