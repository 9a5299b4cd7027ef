/*
 * Names the keys of the [app] section and offers part of them to the call facade. They come in
 * pairs: the extension method holds the key and its parsing, and the parameterless overload
 * carries the Linqo attribute and passes ZanboCfg.App on to it. Nothing is cached here, so after
 * ZanboCfg.Reload the parameterless getters answer from the new file, while an AppClass that a
 * caller kept still answers from the old one.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

public static class ZanboCfgAppIntiailzierExt
{
    /// <summary>The first scene moves on without waiting for the start-up steps.</summary>
    public static bool ManualInitialize(this ZanboCfg.AppClass app) => app.GetBool("manual_initialize");

    /// <summary>
    /// The attribute names ZanboCfgAppModuleClass, so this belongs to the "Cfg.App" family although
    /// another class declares it. A new key for the facade needs the same module type.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "是否不等待初始化完成")]
    public static bool ManualInitialize() => ZanboCfg.App.ManualInitialize();
}

public static class ZanboCfgAudioMasterExt
{
    /// <summary>Sounds come from the packaged resources. It wins over the next one.</summary>
    public static bool AudioMasterResourcesModeEnabled(this ZanboCfg.AppClass app) => app.GetBool("am_resources_mode");

    /// <summary>
    /// Reports its own key only; with both audio flags set, both getters return true and the caller
    /// must ask this one first.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "音频是否从Resources中加载")]
    public static bool AudioMasterResourcesModeEnabled() => ZanboCfg.App.AudioMasterResourcesModeEnabled();

    /// <summary>Sounds come by the old manifest.</summary>
    public static bool DisableAudioMasterV2(this ZanboCfg.AppClass app) => app.GetBool("disable_audio_master_v2");

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "是否使用旧的音频manifest")]
    public static bool DisableAudioMasterV2() => ZanboCfg.App.DisableAudioMasterV2();

    public static bool DisplayAudioSubtitles(this ZanboCfg.AppClass app) => app.GetBool("am_display_subtitles");

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "是否显示音频字幕")]
    public static bool DisplayAudioSubtitles() => ZanboCfg.App.DisplayAudioSubtitles();
}

public static class ZanboConfExtKelvoEntry
{
    public static string? CodeName(this ZanboCfg.AppClass app) => app["code_name"];

    /// <summary>
    /// Null when the key is missing, so check IsCodeNameValid before building anything on it.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "产品ID,项目代号")]
    public static string? CodeName() => ZanboCfg.App.CodeName();

    /// <summary>Not while it is still a placeholder in parentheses.</summary>
    public static bool IsCodeNameValid(this ZanboCfg.AppClass app) =>
        app.CodeName() is not (null or "" or ['(', .., ')']);

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "项目代号是否设置正确")]
    public static bool IsCodeNameValid() => ZanboCfg.App.IsCodeNameValid();

    public static bool NoKelvoAtAll(this ZanboCfg.AppClass app) => app.GetBool("no_kelvo");

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "产品是否完全独立于账号体系")]
    public static bool NoKelvoAtAll() => ZanboCfg.App.NoKelvoAtAll();

    public static bool IsMegahub(this ZanboCfg.AppClass app) => app.GetBool("mega_hub");

    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "是否为合集应用")]
    public static bool IsMegahub() => ZanboCfg.App.IsMegahub();

    /// <summary>
    /// The attribute makes callers get a compiler warning, not an error. The answer is fixed and no
    /// key is read.
    /// </summary>
    [Obsolete("不再在游戏中使用这种开关")]
    public static bool HasAd(this ZanboCfg.AppClass _) => true;

    /// <summary>
    /// Still reads its key, so existing callers get the configured value along with the warning.
    /// </summary>
    [Obsolete("不再在游戏中使用这种判定了")]
    public static bool IsForKids(this ZanboCfg.AppClass app) => app.GetBool("is_for_kids");

    [Obsolete("不再在游戏中使用这种判定了")]
    public static bool UGameEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_ugame");

    public static bool OnlineMvPlayerEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_online_mv_player");

    public static bool YoutubeVideoEnabled(this ZanboCfg.AppClass app) => app.GetBool("enable_youtube_video");

    [Obsolete("谷歌不再有家庭专区了")]
    public static bool IsFamilyCategory(this ZanboCfg.AppClass app) => app.GetBool("is_family_category");

    public static bool IsNotZanboAudio(this ZanboCfg.AppClass app) => app.GetBool("is_not_zanbo_audio");

    /// <summary>
    /// Worded in the negative: a missing key gives false, which means nothing is switched off.
    /// </summary>
    public static bool NoNativeAd(this ZanboCfg.AppClass app) => app.GetBool("disable_native_ad");

    public static bool DisableNativeADV2(this ZanboCfg.AppClass app) => app.GetBool("disable_native_ad_v2");
}
