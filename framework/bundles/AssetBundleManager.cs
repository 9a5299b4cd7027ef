namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>
/// Opens bundles when something in them is needed. Permanent ones stay open, others close after the load or wait in the
/// cache. Nothing can be loaded before it is ready.
/// </summary>
public sealed partial class AssetBundleManager : MonoSingleton<AssetBundleManager>
{
    private const string PackagesUnread = "没有正确加载Packge配置文件";

    private static readonly PerGame<bool> enableGoogleBundle = new();

    // a bundle that can't be opened stands there as null: it isn't tried again at every load
    private readonly Dictionary<string, Bundle?> assetbundle_permanent_ = [],
        assetbundle_cache_ = [],
        assetbundle_temporary_ = [];

    /// <summary>The voices lie in a pack for each language, as a phone's store delivers them.</summary>
    public static bool EnableGoogleBundle
    {
        get => enableGoogleBundle.Value;
        set => enableGoogleBundle.Value = value;
    }

    public int Version { get; private set; }
    public bool IsReady { get; private set; }
    public emErrorCode ErrorCode { get; private set; }
    public bool IsFailed => ErrorCode != emErrorCode.None;
    public bool WaitForLaunch => IsReady || IsFailed;
    public ResourcesManifest? ResourcesManifest { get; private set; }
    public ResourcesManifest? TempResourcesManifest { get; set; }
    public ResourcesPackages? ResourcesPackages { get; private set; }
    public ResourcesPackages? TempResourcesPackages { get; set; }

    protected override void OnAwake()
    {
        Platform.Init();
        Object.KeepAcrossScenes();
        if (ZanboCfg.App.GetBool("is_copy_streamingassets_ab"))
            Run(CopyNativeAssetbundles());
    }

    protected override void OnDestroying() => ShutDown();

    // ---- launch

    /// <summary>Reads the two lists on another thread, through the engine's web requests.</summary>
    public Task LaunchAnd() =>
        Launch(async () =>
        {
            await Game.Worker;
            Safely.Do(() => Directory.CreateDirectory(Common.PATH));
            await Game.Main;
            string path = Common.GetInitialFileFullName(Common.RESOURCES_MANIFEST_FILE_NAME);
            ULog.Info("initial_full_name 路径:", path);
            var manifest = await Fetch(path);
            await Game.Worker;
            string? problem =
                manifest.Error != null ? "加载主配置文件失败:" + manifest.Error
                : !ResourcesManifest!.LoadFromBytes(manifest.Bytes) ? "加载主配置文件失败:无法转换数据"
                : null;

            await Game.Main;
            path = Common.GetInitialFileFullName(Common.RESOURCES_PACKAGE_FILE_NAME);
            ULog.Info("initial_pkg_full_name 路径:", path);
            var packages = await Fetch(path);
            await Game.Worker;
            bool isBroken = packages.Error == null && !ResourcesPackages!.LoadFromBytes(packages.Bytes);
            return (problem, isBroken ? "加载Package配置文件失败" : null);
        });

    /// <summary>Reads the two lists on another thread.</summary>
    public Task LaunchNotAnd() =>
        Launch(async () =>
        {
            await Game.Worker;
            return ReadLists();
        });

    public void LaunchSync()
    {
        LaunchPre();
        var (problem, warning) = ReadLists();
        Finish(problem, warning);
    }

    /// <summary>False while a launch is under way.</summary>
    public bool Relaunch()
    {
        if (!WaitForLaunch)
            return false;
        ShutDown();
        _ = BasicEntry.Ins.IsAndroidPlatform ? LaunchAnd() : LaunchNotAnd();
        return true;
    }

    public void ShutDown() => UnloadAllAssetBundle(true);

    /// <summary>Another list in place of the old one, if it says something else. Open bundles stay as they are.</summary>
    public void RefreshConfig(ResourcesManifest? manifest, ResourcesPackages? packages)
    {
        if (manifest != null && manifest.Md5String != ResourcesManifest?.Md5String)
        {
            Log.Info($"更新ResourcesManifest,新MD5:{manifest.Md5String}");
            ResourcesManifest = manifest;
        }
        if (packages != null && packages.Md5String != ResourcesPackages?.Md5String)
        {
            Log.Info($"更新PackageManifest,新MD5:{packages.Md5String}");
            ResourcesPackages = packages;
        }
    }

    public void Error(emErrorCode ec, string message) => Log.Warning(ErrorStr(ec, message));

    public string ErrorStr(emErrorCode ec, string message)
    {
        ErrorCode = ec;
        return $"[AssetBundleError] - {ec}{(string.IsNullOrEmpty(message) ? "" : "\n" + message)}";
    }

    /// <summary>The bundles that came with the game, also to where downloaded ones lie.</summary>
    public Routine CopyNativeAssetbundles()
    {
        yield return Wait.Until(() => WaitForLaunch);
        foreach (var bundle in ResourcesManifest?.Data.AssetBundles.Values.ToArray() ?? [])
            if (
                bundle is { IsNative: true, AssetBundleNameWithVersion: var file }
                && !File.Exists(Common.GetFileFullName(file))
            )
                yield return Run(Common.StartCopyInitialFile(file));
    }

    private void LaunchPre()
    {
        (IsReady, ErrorCode) = (false, emErrorCode.None);
        (ResourcesManifest, ResourcesPackages) = (new(), new());
    }

    /// <summary>However it ends, the start-up learns of it.</summary>
    private async Task Launch(Func<Task<(string? Problem, string? Warning)>> read)
    {
        LaunchPre();
        string? problem,
            warning = null;
        try
        {
            (problem, warning) = await read();
        }
        catch (Exception error)
        {
            problem = "加载主配置文件失败:" + error.Message;
        }
        await Game.Main;
        Finish(problem, warning);
    }

    private (string? Problem, string? Warning) ReadLists()
    {
        string path = Common.GetInitialFileFullName(Common.RESOURCES_MANIFEST_FILE_NAME);
        Log.Info($"res_full_name 路径: {path}");
        return (
            ResourcesManifest!.Load(path) ? null : "加载主配置文件失败",
            ResourcesPackages!.Load(Common.GetInitialFileFullName(Common.RESOURCES_PACKAGE_FILE_NAME))
                ? null
                : PackagesUnread
        );
    }

    private static async Task<WebCall> Fetch(string path)
    {
        var call = Web.Get(path.ToWWWUrl());
        await Game.Worker;
        return call.Finish();
    }

    private void Finish(string? problem, string? warning)
    {
        if (problem != null)
            Log.Error(ErrorStr(emErrorCode.LoadResourcesManiFestFailed, problem));
        if (warning != null)
            Log.Warning(warning);
        Version = ResourcesManifest!.Data.Version;
        IsReady = !IsFailed;
        Log.Info($"数据量：{ResourcesManifest.Data.AssetBundles.Count}");
    }
}

/// <summary>The last step of the start-up.</summary>
public sealed class AssetBundleManagerInitializer : IAppAsyncInitializer
{
    private Task? task;

    public bool Done => task is null or { IsCompleted: true };

    public void Initialize()
    {
        if (AssetBundleManager.Ins != null)
            return;
        var manager = SceneObject.Create("[AssetBundleManager]").Add<AssetBundleManager>();
        task = BasicEntry.Ins.IsAndroidPlatform ? manager.LaunchAnd() : manager.LaunchNotAnd();
    }
}
