/*
 * Asks the native program for its file list, takes the language from the first language pack in it
 * and puts that in place of the last section of the given path. It returns null if the path is
 * empty, no pack is listed or the language is no plain name.
 */
using Kelvo.Zanbo.AssetBundleManager;

namespace Kelvo.Product;

/// <summary>Finds the first language pack among the files that the native program lists.</summary>
public sealed class GoogleBundleExtensionHelper : IGoogleBundleExtensionHelper
{
    private const string Pack = "gbundle#lang_";
    private const string Mark = "#lang_";

    public string? GetFirstLangPath(string originPath)
    {
        if (string.IsNullOrEmpty(originPath))
            return null;
        var files = OpenProtocol.InvokeDirectly("file/assetsPathFiles")?.AsList();
        string? pack = files?.Select(file => file?.AsString()).FirstOrDefault(file => file?.Contains(Pack) == true);
        if (pack == null)
            return null;
        // "x/gbundle#lang_en/y" leaves "en/y" after the mark, and so "en".
        string language = pack[(pack.LastIndexOf(Mark, StringComparison.Ordinal) + Mark.Length)..].Split('/')[0];
        if (!Device.IsPlainName(language))
            return null;
        string[] sections = originPath.Split('/');
        // "a/b/c" becomes the sections "a", "b" and "en".
        sections[^1] = language;
        string path = GoogleBundleExtension.StitchPath(sections, useDefault: false);
        ULog.Info($"GoogleBundleExtensionHelper:{path}");
        return path;
    }

    public string? GetTraditionalChineseFolderName() => null;
}
