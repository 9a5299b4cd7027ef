/*
 * Gives names to the keys of the [app] section, so that callers needn't repeat the strings. The
 * extension methods read from the section they are given, and those with a parameterless twin are
 * also reachable through ZanboCfg.App, which reads the configuration on first use. A missing flag
 * is false, but a text that is neither true nor false throws a FormatException.
 */
namespace Kelvo.Zanbo;

public static class ZanboCfgAppIntiailzierExt
{
    /// <summary>The first scene moves on without waiting for the start-up steps.</summary>
    public static bool ManualInitialize(this ZanboCfg.AppClass app) => app.GetBool("manual_initialize");
    public static bool ManualInitialize() => ZanboCfg.App.ManualInitialize();
}

/// <summary>
/// None of these getters looks at another key, so a caller that cares about precedence has to ask
/// in the right order.
/// </summary>
public static class ZanboCfgAudioMasterExt
{
    /// <summary>Sounds come from the packaged resources. It wins over the next one.</summary>
    public static bool AudioMasterResourcesModeEnabled(this ZanboCfg.AppClass app) => app.GetBool("am_resources_mode");
    public static bool AudioMasterResourcesModeEnabled() => ZanboCfg.App.AudioMasterResourcesModeEnabled();

    /// <summary>Sounds come by the old manifest.</summary>
    public static bool DisableAudioMasterV2(this ZanboCfg.AppClass app) => app.GetBool("disable_audio_master_v2");
    public static bool DisableAudioMasterV2() => ZanboCfg.App.DisableAudioMasterV2();

    public static bool DisplayAudioSubtitles(this ZanboCfg.AppClass app) => app.GetBool("am_display_subtitles");
    public static bool DisplayAudioSubtitles() => ZanboCfg.App.DisplayAudioSubtitles();
}

public static class ZanboConfExtKelvoEntry
{
    /// <summary>
    /// Returned as written, without a check: null if the key is missing, empty if nothing follows
    /// its "=".
    /// </summary>
    public static string? CodeName(this ZanboCfg.AppClass app) => app["code_name"];
    public static string? CodeName() => ZanboCfg.App.CodeName();

    /// <summary>Not while it is still a placeholder in parentheses.</summary>
    public static bool IsCodeNameValid(this ZanboCfg.AppClass app) => app.CodeName() is not (null or "" or ['(', .., ')']);
    /// <summary>
    /// Rejects "(name)" and even "()", as the middle may be empty; "game(2)" passes because it
    /// doesn't begin with a parenthesis.
    /// </summary>
    public static bool IsCodeNameValid() => ZanboCfg.App.IsCodeNameValid();

    public static bool NoKelvoAtAll(this ZanboCfg.AppClass app) => app.GetBool("no_kelvo");
    public static bool NoKelvoAtAll() => ZanboCfg.App.NoKelvoAtAll();

    public static bool IsMegahub(this ZanboCfg.AppClass app) => app.GetBool("mega_hub");
    public static bool IsMegahub() => ZanboCfg.App.IsMegahub();

    /// <summary>
    /// Constant: no key is read, and the parameter only lets it be called like its neighbours.
    /// </summary>
    public static bool HasAd(this ZanboCfg.AppClass _) => true;
    public static bool IsForKids(this ZanboCfg.AppClass app) => app.GetBool("is_for_kids");
    public static bool UGameEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_ugame");
    public static bool OnlineMvPlayerEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_online_mv_player");
    public static bool YoutubeVideoEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_youtube_video");
    public static bool IsFamilyCategory(this ZanboCfg.AppClass app) => app.GetBool("is_family_category");
    public static bool IsNotZanboAudio(this ZanboCfg.AppClass app) => app.GetBool("is_not_zanbo_audio");
    public static bool NoNativeAd(this ZanboCfg.AppClass app) => app.GetBool("disable_native_ad");
    /// <summary>
    /// Read from a key of its own; the flag above neither implies nor changes it.
    /// </summary>
    public static bool DisableNativeADV2(this ZanboCfg.AppClass app) => app.GetBool("disable_native_ad_v2");
}
