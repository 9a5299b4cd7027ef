namespace Kelvo.Product;

/// <summary>Leaves everything to the native program's own dialog, and tells it which program that may recommend.</summary>
public sealed class TikoEscapeAndroid : TikoEscapeModuleBase
{
    public const string MEGA_HUB_ESCAPE_KEY = "mega_hub_selfad_target_and";

    protected override void FirstFrame()
    {
        ULog.Info("mega-hub-escape:", ZanboCfg.App.Has(MEGA_HUB_ESCAPE_KEY));
        if (ZanboCfg.App[MEGA_HUB_ESCAPE_KEY] is not { } appKey)
            return;
        string value = KVJson.Serialize(new { appKey, @params = "" });
        OpenProtocol.InvokeDirectly("base/setSharedPreferences", new { key = "back_panel_and_elect_app_data", value });
    }

    public override void OnEscapeClick() => TikoAndroid.ShowClosingAdvertisement();
}
