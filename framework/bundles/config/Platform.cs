namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>The two folders that bundles lie in, noted once so that any thread may ask.</summary>
public static class Platform
{
    public const string SAME_AS_DEVICE_KEY = "abm_persistant_dir_same_as_device";
    public const string DEFAULT_RESOURCE_LOAD_MODE = "abm_load_mode";

    private static readonly PerGame<string> cachedStreamingAssetsPath = new(() => Files.Packaged.Root);
    private static readonly PerGame<string> cachedPersistantDataPath = new(() => Files.Own.Root);

    public static string STREAMING_ASSETS_PATH => cachedStreamingAssetsPath.Value;
    public static string PERSISTENT_DATA_PATH => cachedPersistantDataPath.Value;

    public static void Init() =>
        (cachedStreamingAssetsPath.Value, cachedPersistantDataPath.Value) = (Files.Packaged.Root, Files.Own.Root);
}

public enum emBuildType
{
    StandaloneWindows = 0,
    Android = 1,
    IOS = 2,
}

public sealed class Utility
{
    private const float Fresh = 1; // seconds: the system takes its time to answer

    private static readonly PerGame<(float At, int Answer)?> asked = new();

    public int reachabilityTest;

    /// <summary>0: there is no network, 1: a phone's, 2: a local one.</summary>
    public static int internetReachability
    {
        get
        {
            float now = Game.Current.Time.Real;
            if (asked.Value is not { } last || now - last.At >= Fresh)
                asked.Value = last = (now, BasicEntry.Ins.InternetReachability);
            return last.Answer;
        }
    }

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);
}
