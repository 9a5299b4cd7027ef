namespace Kelvo.Product;

/// <summary>What a build may switch on or off in the shell.</summary>
public static class ZanboCfgKVProductExt
{
    public static bool ParentCenterEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_parent_center");

    public static bool YoutubeButtonEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_youtube_button");

    public static bool BusBoxEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_bus_box");

    public static bool LearningSystemEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_learning_system");

    public static bool WelcomeRecommendEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_welcome_recommend");

    public static bool ForceDisableOpeningAd(this ZanboCfg.AppClass app) => app.GetBool("force_disable_opening_ad");

    public static bool DisableAutoInit(this ZanboCfg.AppClass app) => app.GetBool("disable_auto_init");
}

/// <summary>For whom a build is made, and what its device says.</summary>
public static class BasicEntryKVProductExt
{
    public static bool IsDedicatedChannel(this BasicEntry _) =>
        Device.HasHost && ApplicationMetaData.GetBoolean("FIRST_PUBLISH");

    public static KVBuildTarget BuildTarget(this BasicEntry _)
    {
        string? name = ZanboCfg.App["build_target"];
        foreach (var target in Enum.GetValues<KVBuildTarget>())
            if (target.ToString().Equals(name, StringComparison.OrdinalIgnoreCase))
                return target;
        return KVBuildTarget.Kelvo;
    }

    public static string GetPhoneLanguage(this BasicEntry _) =>
        OpenProtocol.InvokeDirectly("base/getLanguage")?.AsString() switch
        {
            null => "zh",
            "id" => "in",
            var language => language,
        };
}

/// <summary>Who publishes a build.</summary>
public enum KVBuildTarget
{
    Kelvo,
    Personal,
    Pure,
}
