/*
 * Builds the local paths and server addresses of bundles and their lists. Local names go through
 * Inside, which checks them against one of three folders: downloaded files, files that come with
 * the game, and the cache. The address parts of the server are kept as settable values for each
 * game, and CalCommonURL fills the first of them. EscapeURL and UnEscapeURL undo each other.
 */
using System.Text.RegularExpressions;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Where bundles and their lists lie, here and on a server.</summary>
public static partial class Common
{
    public const string ROOT_FOLDER_NAME = "AssetBundle";
    public const string RESOURCES_MANIFEST_FILE_NAME = "ResourcesManifest.cfg";
    public const string RESOURCES_PACKAGE_FILE_NAME = "ResourcesPackage.cfg";
    public const string TEMP_RESOURCES_MANIFEST_FILE_NAME = "TempResourcesManifest.cfg";
    public const string TEMP_RESOURCES_PACKAGE_FILE_NAME = "TempResourcesPackage.cfg";
    public const string PACKAGEJSON_NAME = "Package.json";
    public const string PACKAGEICON_NAME = "Icon.png";
    public const string RESOURCES_CONFIG_SO = "resourcesconfig";
    public const string RESOURCES_MANIFEST_NAME = "ResourcesManifest";
    public const string RESOURCES_PACKAGE_NAME = "ResourcesPackage";
    public const string EXTENSION = "_ab";
    public const string NATIVE_MANIFEST_EXTENSION = ".manifest";
    public const string PackageFileRootName = "_PACKAGE_FILES_";

    /// <summary>
    /// A slash is first escaped to %2f, then its percent sign to %25, which gives %252f. It must be
    /// in small letters, as Escape writes them, or the replacement in EscapeURL would find nothing.
    /// </summary>
    private const string EscapedSlash = "%252f"; // twice

    private static readonly PerGame<string> commonUrlName = new(() => ""),
        commonTrueUrlName = new(() => ""),
        commonBaseUrlName = new(() => "");

    public static emBuildType DefalutBuildType => emBuildType.Android; // the same folders on every machine
    /// <summary>
    /// The enum member's name serves as folder name, here "Android", so renaming the member would
    /// move every bundle path.
    /// </summary>
    public static string PLATFORM_FOLDER_ROOT_NAME => GetMAIN_MANIFEST_FILE_NAME(DefalutBuildType);
    public static string[] MAIN_CONFIG_NAME_ARRAY =>
        [PLATFORM_FOLDER_ROOT_NAME, RESOURCES_MANIFEST_FILE_NAME, RESOURCES_PACKAGE_FILE_NAME];

    // ---- here

    public static string Build_Path => PathUtil.Build(ROOT_FOLDER_NAME, PLATFORM_FOLDER_ROOT_NAME);
    public static string PATH => PathUtil.Build(Platform.PERSISTENT_DATA_PATH, Build_Path); // downloaded bundles
    /// <summary>
    /// Differs from the download path in its root and in the extra "app" folder; below that both
    /// have the same layout, so a file keeps its name when it is copied over.
    /// </summary>
    public static string INITIAL_PATH => $"{Platform.STREAMING_ASSETS_PATH}/app/{Build_Path}"; // those that come with the game
    public static string CACHE_PATH => $"{PATH}/Cache";
    public static string DOWNLOADCACHE_FILE_PATH => $"{CACHE_PATH}/DownloadCache.cfg";

    // ---- on a server

    /// <summary>The folder of this game's bundles, as the service knows it.</summary>
    public static string CommonUrlName
    {
        get => commonUrlName.Value;
        set => commonUrlName.Value = value;
    }

    /// <summary>Where the service says that it really lies.</summary>
    public static string CommonTrueUrlName
    {
        get => commonTrueUrlName.Value;
        set => commonTrueUrlName.Value = value;
    }

    /// <summary>The server of the last download.</summary>
    public static string CommonBaseUrlName
    {
        get => commonBaseUrlName.Value;
        set => commonBaseUrlName.Value = value;
    }

    /// <summary>
    /// A percent sign escaped again, with the two digits behind it. EscapeURL puts these in
    /// capitals after the slashes are restored: "a/é" becomes a%252f%25c3%25a9, then a/%25c3%25a9,
    /// and at last a/%25C3%25A9.
    /// </summary>
    [GeneratedRegex(@"%25\w{2}")]
    private static partial Regex EscapedTwice();

    public static string GetFileFullName(string file) => Inside(PATH, file);

    public static string GetInitialFileFullName(string file) => Inside(INITIAL_PATH, file);

    public static string GetCacheFileFullName(string file) => Inside(CACHE_PATH, file);

    /// <summary>An error for a name that leads out of the folder: names come from lists and servers.</summary>
    public static string Inside(string folder, string file)
    {
        // Called for its check alone, which throws on a bad name; the path it answers is dropped
        // and the plain joined one is returned.
        _ = new Folder(folder, isReadOnly: true).PathOf(file);
        return $"{folder}/{file}";
    }

    public static void StartCopyFile(string str, string dest) => FileHelper.CopyStreamingAssetsToFile(str, dest);

    /// <summary>
    /// Answers a routine that the caller has to run, where StartCopyFile copies within the call.
    /// </summary>
    public static Routine StartCopyFileAsync(string str, string dest) =>
        FileHelper.CopyStreamingAssetsToFileAsync(str, dest);

    /// <summary>A bundle that came with the game, to where downloaded ones lie.</summary>
    public static Routine StartCopyInitialFile(string local_name) =>
        StartCopyFileAsync(GetInitialFileFullName(local_name), GetFileFullName(local_name));

    /// <summary>
    /// A new, empty manifest: no file is read here.
    /// </summary>
    public static ResourcesManifest LoadResourcesManifest() => new();

    public static ResourcesPackages LoadResourcesPackages() => new();

    /// <summary>
    /// Never null. Whether the file could be read isn't passed on, so a caller who needs to know
    /// must call Load itself.
    /// </summary>
    public static ResourcesManifest LoadResourcesManifestByPath(string full_name)
    {
        var manifest = new ResourcesManifest();
        manifest.Load(full_name);
        return manifest;
    }

    public static ResourcesPackages LoadResourcesPackagesByPath(string full_name)
    {
        var packages = new ResourcesPackages();
        packages.Load(full_name);
        return packages;
    }

    /// <summary>
    /// The result ends in a slash, so a file name can be put right behind it; a slash at the end of
    /// the input isn't doubled.
    /// </summary>
    public static string CalcAssetBundleDownloadURL(string url) => $"{WithSlash(url)}{Build_Path}/";

    /// <summary>
    /// Sets CommonUrlName and answers nothing. For "demo" it becomes /Public/M3Dfile/demo/, then
    /// the build path and a slash.
    /// </summary>
    public static void CalCommonURL(string baseName) =>
        CommonUrlName = CalcAssetBundleDownloadURL("/Public/M3Dfile/" + baseName);

    /// <summary>Escaped twice, but for the slashes.</summary>
    public static string EscapeURL(string urlName) =>
        EscapedTwice()
            .Replace(Escape(Escape(urlName)).Replace(EscapedSlash, "/"), match => match.Value.ToUpperInvariant());

    /// <summary>
    /// Slashes are put back into their twice escaped form, so that the whole text has the same
    /// depth and two rounds undo it: a/%25C3%25A9 becomes a%252f%25C3%25A9, then a%2f%C3%A9, then
    /// "a/é".
    /// </summary>
    public static string UnEscapeURL(string urlName) =>
        Uri.UnescapeDataString(Uri.UnescapeDataString(urlName.Replace("/", EscapedSlash)));

    public static string GetMAIN_MANIFEST_FILE_NAME(emBuildType buildType) => buildType.ToString();

    private static string WithSlash(string url) => url.EndsWith('/') ? url : url + "/";

    /// <summary>Its digits are small letters.</summary>
    private static string Escape(string text) =>
        Escaped().Replace(Uri.EscapeDataString(text), match => match.Value.ToLowerInvariant());

    /// <summary>
    /// Capitals suffice, because Uri.EscapeDataString writes its digits so. A percent sign in the
    /// text itself has become %25 by then, so "%AB" turns into %25AB and its own letters stay as
    /// they are.
    /// </summary>
    [GeneratedRegex("%[0-9A-F]{2}")]
    private static partial Regex Escaped();
}
