/*
 * Turns a voice's name into the path of its bundle file and opens it, trying the language's own
 * pack, then the one the helper offers, then the pack for all. IsPathValid splits a name into
 * sections, StitchPath marks the language and picks the file name, and GetActualPath puts the
 * pack's folder in front. StitchPath writes into the array it is given, and
 * LoadAssetBundleFromPath passes the same array twice. The helper is held per game and may be
 * unset.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Knows which languages a phone's store has delivered.</summary>
public interface IGoogleBundleExtensionHelper
{
    /// <summary>The same bundle in the first language pack that is there.</summary>
    string? GetFirstLangPath(string originPath);
    string? GetTraditionalChineseFolderName();
}

/// <summary>
/// Voices that a phone's store delivers as a pack for each language: "gbundle#lang_en" and "gbundle" for all others. Only
/// for names such as "audio_master/kitchen/$voice/en".
/// </summary>
public static class GoogleBundleExtension
{
    public const string BUNDLE_NAME = "gbundle";

    private const string AudioMaster = "audio_master";
    private const string LanguageMark = "#lang_";
    private const string FileName = "am_bundle";

    private static readonly PerGame<IGoogleBundleExtensionHelper?> helper = new();

    public static IGoogleBundleExtensionHelper? Helper
    {
        get => helper.Value;
        set => helper.Value = value;
    }

    public static string LocalizedPrefix => ZanboCfg.App["am_google_bundle_lang_prefix"] ?? "$";

    public static bool GBundleEnabled(this ZanboCfg.ConfClass appClass) => appClass.GetBool("am_google_bundle_enabled");

    /// <summary>
    /// The attribute names ZanboCfgAppModuleClass, so this counts as part of the Cfg.App module
    /// although it is declared here.
    /// </summary>
    [Linqo(typeof(ZanboCfgAppModuleClass), LinqoPlatform.All, "音频包是否按语言拆分")]
    public static bool GoogleBundleEnabled() => ZanboCfg.App.GBundleEnabled();

    // ---- names

    public static bool IsPathValid(string path) => IsPathValid(path, out _);

    /// <summary>
    /// The sections are set only when the answer is true, which is what lets callers write
    /// `sections!`. A name without "/$" is turned down silently; the other two refusals are logged.
    /// </summary>
    public static bool IsPathValid(string path, out string[]? sections)
    {
        sections = null;
        if (!path.StartsWith(AudioMaster, StringComparison.Ordinal))
        {
            ULog.Error("GoogleBundle目前只支持AudioMaster资源加载");
            return false;
        }
        if (!path.Contains("/$"))
            return false;
        string[] parts = path.Split('/');
        // The marked section has to be the last but one: in "audio_master/kitchen/$voice/en" it
        // has index 2 of 4 sections. Since "/$" was found, a valid name has at least three
        // sections, so StitchPath can rely on the last two.
        for (int i = parts.Length - 1; i > 0; i--)
            if (parts[i].StartsWith('$') && i != parts.Length - 2)
            {
                ULog.Error("GoogleBundle加载错误--非法路径：", path);
                return false;
            }
        sections = parts;
        return true;
    }

    public static string? ConvertPath(string path) =>
        IsPathValid(path, out string[]? sections) ? StitchPath(sections!, useDefault: false) : null;

    /// <summary>The sections change, too: the language's mark becomes <see cref="LocalizedPrefix"/>.</summary>
    public static string StitchPath(string[] sections, bool useDefault) => StitchPath(sections, useDefault, false);

    public static string GetEditorPath(string[] sections) => StitchPath(sections, useDefault: false, editor: true);

    public static string GetActualPath(string[] sections, string? lang, bool editor)
    {
        string root = string.IsNullOrEmpty(lang) ? BUNDLE_NAME : BUNDLE_NAME + LanguageMark + lang;
        return PathUtil.Build(editor ? root : PathUtil.Build(Platform.STREAMING_ASSETS_PATH, root), sections);
    }

    /// <summary>As the store names the languages.</summary>
    public static string ConvertLang(string lang) =>
        lang switch
        {
            "zht" => "zh",
            "id" => "in",
            _ => lang,
        };

    public static string ReverseConvertLang(string lang) => lang;

    public static string ConvertLangByPath(string path) => path;

    /// <summary>
    /// With "zht" the pack is "gbundle#lang_zh" but the file "am_bundle_zht". "zh" and "zht" share
    /// that pack, so the file name has to use the language as it was before ConvertLang. With "en"
    /// it is plain "am_bundle".
    /// </summary>
    private static string StitchPath(string[] sections, bool useDefault, bool editor)
    {
        string lang = sections[^1];
        sections[^2] = sections[^2].Replace("$", LocalizedPrefix);
        string[] file = [.. sections[..^1], lang is "zh" or "zht" ? $"{FileName}_{lang}" : FileName];
        return GetActualPath(file, useDefault ? null : ConvertLang(lang), editor);
    }

    // ---- load

    /// <summary>From the language's own pack, the first one that is there, or the one for all.</summary>
    public static Bundle? LoadAssetBundleFromPath(string path)
    {
        if (string.IsNullOrEmpty(path) || !IsPathValid(path, out string[]? sections))
            return null;
        // Each step runs only if the one before gave null, and a failed Open logs an error even if
        // a later one succeeds. The helper gets the untouched name, because the first step has
        // already changed the sections.
        return Open(StitchPath(sections!, useDefault: false), "GoogleBundleExtension无法加载目标资源：")
            ?? (
                Helper == null
                    ? null
                    : Open(Helper.GetFirstLangPath(path), "GoogleBundleExtension无法加载首语言目标资源：")
            )
            ?? Open(StitchPath(sections!, useDefault: true), "GoogleBundleExtension无法加载默认资源：");
    }

    private static Bundle? Open(string? file, string complaint)
    {
        // File.Exists is false for null, so a helper without an answer is treated like a missing
        // file.
        if (File.Exists(file) && Bundle.Open(file) is { } bundle)
            return bundle;
        ULog.Error(complaint, file);
        return null;
    }
}
