using System.Globalization;
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>A game within a collection of games. The native program reads these texts, too.</summary>
public sealed class SubPackageHandlerData
{
    public string id = "";
    public string iconPath = "";
    public string name = "";
    public string timestamp = ""; // when it was played last, or one of SubPackageTimeSettings
    public string subpkgPath = "";
    public string isOpen = "0"; // "1" while it is played
}

public enum SubPackageTimeSettings
{
    Now = -1000,
    NotDeletable = -1,
    NeverPlayed = 0,
}

/// <summary>Keeps the list of such games for the native program. A build that is no collection leaves it alone.</summary>
public sealed class SubPackageHandler : IAppInitializer
{
    private const string ListKey = "child_package_list";
    private const string Packaged = "MegahubSubPackageData";
    private const string Open = "1";
    private const string Closed = "0";

    public void Initialize()
    {
        if (ZanboCfg.App.IsMegahub())
            InitlializeStaticly();
        else
            ULog.Info("SPH Skip Initialize, Reason: Not Megahub");
    }

    /// <summary>The last game may have ended while one of them was open.</summary>
    public static void InitlializeStaticly()
    {
        ULog.Info("SPH Initializing");
        EndPlay();
        ULog.Info("SPH Initialized.");
    }

    /// <summary>What this build knows, with the times that the native program has kept.</summary>
    public static List<SubPackageHandlerData> GetData()
    {
        var stored = ReadStored();
        if (Assets.Text(Packaged) is not { } text || Read(text) is not { } packaged)
            return stored;
        stored.RemoveAll(one => !packaged.Exists(other => other.name == one.name));
        foreach (var one in packaged)
        {
            var kept = stored.Find(other => other.name == one.name);
            if (kept == null)
            {
                kept = one;
                kept.timestamp = Text((int)SubPackageTimeSettings.NotDeletable);
                stored.Add(kept);
            }
            (kept.iconPath, kept.subpkgPath) = (InParentFolder(one.iconPath), InParentFolder(one.subpkgPath));
        }
        return stored;
    }

    public static void SetData(List<SubPackageHandlerData> data)
    {
        string value = KVJson.Serialize(data);
        ULog.Info($"SPH SetData: {value}");
        OpenProtocol.Invoke("base/setSharedPreferences", new { key = ListKey, value });
    }

    public static void SetPlayTime(string name, SubPackageTimeSettings settings)
    {
        ULog.Info($"SPH SetPlayTime: {name}, settings:{settings}");
        var all = GetData();
        if (all.Find(one => one.name == name) is not { } played)
            return;
        bool isNow = settings == SubPackageTimeSettings.Now;
        played.timestamp = isNow ? TimeUtil.TimeStampToString(Time.Date) : Text((int)settings);
        played.isOpen = isNow ? Open : Closed;
        SetData(all);
        ULog.Info("SPH SetPlayTime Success.");
    }

    public static void EndPlay()
    {
        var all = GetData();
        foreach (var one in all)
            one.isOpen = Closed;
        SetData(all);
    }

    /// <summary>Where those games lie: a class that the configuration names can tell.</summary>
    public static string GetParentFolder()
    {
        string? name = ZanboCfg.App["sub_package_parent_folder"];
        ULog.Info($"SPH GetParentFolder: {name}");
        if (string.IsNullOrEmpty(name) || ReflectionUtil.SearchType(name) is not { } type)
            return Files.Own.Root;
        return Safely.Get(() => (Activator.CreateInstance(type) as ISubPackagePathGetter)?.GetPath()) ?? Files.Own.Root;
    }

    private static List<SubPackageHandlerData> ReadStored()
    {
        string? text = OpenProtocol.InvokeDirectly("base/getSharedPreferences", new { key = ListKey })?.AsString();
        ULog.Info($"SPH GetData: {text}");
        return Read(text) ?? [];
    }

    private static List<SubPackageHandlerData>? Read(string? text) =>
        Safely.Get(() => KVJson.Deserialize(text)?.To<List<SubPackageHandlerData>>());

    /// <summary>Nothing leads out of there.</summary>
    private static string InParentFolder(string path)
    {
        string parent = GetParentFolder(),
            full = path.Contains(parent) ? path : PathUtil.Build(parent, path.TrimStart('/', '\\'));
        return path.Contains("..") ? parent : full;
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The same for the call facade.</summary>
[LinqoModule("SubPkgManager", "合集子包管理接口")]
public static class SubPackageHandlerLinqo
{
    /// <summary>`settings`: "now", "never", or nothing for a package that has to stay.</summary>
    [Linqo(typeof(SubPackageHandlerLinqo), LinqoPlatform.All, "设置子包游玩时间")]
    public static void SetPlayTime(string name, string? settings) =>
        SubPackageHandler.SetPlayTime(
            name,
            settings switch
            {
                null or "null" => SubPackageTimeSettings.NotDeletable,
                "now" => SubPackageTimeSettings.Now,
                "never" => SubPackageTimeSettings.NeverPlayed,
                _ => throw new ArgumentException($"\"{settings}\" is neither now, never nor null.", nameof(settings)),
            }
        );

    [Linqo(typeof(SubPackageHandlerLinqo), LinqoPlatform.All, "结束子包游玩")]
    public static void EndPlay() => SubPackageHandler.EndPlay();
}
