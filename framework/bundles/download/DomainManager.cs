/*
 * Settles which server address a package is fetched from, then hands the package to its
 * PackageDownloader. DownloadFromUrlCombine is the way in: the failure flag, the stored address
 * and the package's mode decide whether it consults the list first, and its local Start runs once
 * an address stands in realUrlList. The stored address, the list and the failure flag live in
 * KelvoSigner and are shared between packages, so one package's failure can change the server of
 * the next. GetDomainUrl and GetStandbyDomainUrl are routines that fill the same dictionary from a
 * server's reply.
 */
using System.Text;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>
/// Chooses the server for each download and starts it. The server of the last time serves again; a list of them, kept in the
/// player's folder, says when to take another. After a failure the list is fetched anew.
/// </summary>
public sealed class DomainManager : MonoSingleton<DomainManager>
{
    private const string ListFile = "domain.json";
    private const string Abroad = ".org";

    // how a package's server is chosen; from 1 on it is the number of a standby server
    private const int Automatic = -1;
    private const int Reset = 0;

    private static readonly PerGame<Dictionary<string, string>> _realUrlList = new(() => []);
    /// <summary>
    /// An entry outlives its download: TryAdd leaves an existing mode alone, so a package set to
    /// Reset keeps it until ClearDownLoadTypeDic or another write.
    /// </summary>
    private static readonly PerGame<Dictionary<string, int>> _downLoadTypeDic = new(() => []);

    public static Dictionary<string, string> realUrlList => _realUrlList.Value; // chosen, by package
    public static Dictionary<string, int> downLoadTypeDic => _downLoadTypeDic.Value;

    protected override void OnAwake()
    {
        if (ZanboCfg.App["root_download_name"] is { } root)
            Common.CalCommonURL(root);
        else
            Log.Info("尚未配置下载目录，后续下载均不能进行");
    }

    // ---- download

    public static void DownloadFromUrlCombine(PackageDownloader packageDownloader, string filename)
    {
        realUrlList[filename] = "";
        downLoadTypeDic.TryAdd(filename, Automatic);
        if (Ins == null)
            return;
        if (KelvoSigner.NowStandbyDomainUrl.Contains(Abroad))
        {
            KelvoSigner.NowStandbyDomainUrl = "";
            downLoadTypeDic[filename] = Reset;
            Log.Error($"---------国内, 本地存储的域名包括.org，重置--------- {filename}");
        }
        if (KelvoSigner.HasDomainFailed)
            DownLoadDomainUrlJson(() =>
            {
                // Two downloads may wait for the list at once. The first to get here moves from,
                // say, domain 0 to 1 and clears the flag; the second then takes 1 as well, where
                // without this check it would skip on to 2.
                if (KelvoSigner.HasDomainFailed) // or somebody else was quicker
                    TakeTheNextDomain();
                realUrlList[filename] = KelvoSigner.NowStandbyDomainUrl;
                Start();
            });
        else if (KelvoSigner.NowStandbyDomainUrl == "" || downLoadTypeDic[filename] != Automatic)
            UseDomainUrlJsonUrl(filename, Start);
        else
        {
            // Has to come before GetDomainUrlJson, which may replace the stored address. With b
            // stored and a list of a, b in the file, this download still uses b, and a is stored.
            realUrlList[filename] = KelvoSigner.NowStandbyDomainUrl;
            GetDomainUrlJson(Start); // for the next time
        }

        void Start()
        {
            realUrlList.Remove(filename, out string? domain);
            Common.CommonBaseUrlName = domain ?? "";
            packageDownloader.StartDownload([Common.CommonBaseUrlName], [filename], null, NoteFailure);

            void NoteFailure(PackageDownloader download)
            {
                download.OnDone -= NoteFailure;
                // A failure counts only if its server is still the stored one; otherwise a late
                // failure of the old server would throw out the one that has replaced it.
                if (
                    download.ErrorCode == emErrorCode.DownloadAssetBundleFailed
                    && domain == KelvoSigner.NowStandbyDomainUrl
                )
                    KelvoSigner.HasDomainFailed = true;
            }
        }
    }

    /// <summary>The one behind the stored domain in the list, and behind the last the first.</summary>
    private static void TakeTheNextDomain()
    {
        KelvoSigner.HasDomainFailed = false;
        // IndexOf gives -1 for an address that isn't in the list, which leads to index 0. With
        // three domains, 1 leads to 2, and 2 to (2 + 1) % 3 = 0. Without a usable list the address
        // stays, yet the flag is cleared.
        if (KelvoSigner.jsonData is { HasDomains: true, datas.domains: var domains })
            KelvoSigner.NowStandbyDomainUrl = domains[
                (domains.IndexOf(KelvoSigner.NowStandbyDomainUrl) + 1) % domains.Count
            ];
    }

    // ---- the list

    public static void GetDomainUrlJson(Action? action)
    {
        // The saved file is asked first, and action then runs before this method returns; only a
        // file without domains leads to a fetch, where action runs later.
        if (DomainJsonData.Read(ReadListFile()) is { HasDomains: true } list)
        {
            KelvoSigner.jsonData = list;
            string first = list.datas!.domains[0];
            if (first != KelvoSigner.NowStandbyDomainUrl)
                KelvoSigner.NowStandbyDomainUrl = first;
            action?.Invoke();
        }
        else
            DownLoadDomainUrlJson(action);
    }

    /// <summary>
    /// Without an instance the routine isn't even created, and action doesn't run.
    /// </summary>
    public static void DownLoadDomainUrlJson(Action? action) => Ins?.Run(GetDomainUrlJsonResult(action));

    public static Routine GetDomainUrlJsonResult(Action? action)
    {
        using var call = Web.Get(KelvoSigner.getDomainJsonUrl);
        yield return call;
        if (call.Error == null && DomainJsonData.Read(call.Text) is { } list)
        {
            Log.Info($"------获取域名json成功-----{call.Text}");
            KelvoSigner.jsonData = list;
            Safely.Do(() => Files.Own.Write(ListFile, call.Bytes));
        }
        else if (ReadListFile() is { Length: > 0 } old)
        {
            KelvoSigner.jsonData = DomainJsonData.Read(old);
            Log.Info($"------下载失败加载本地域名json成功-----{old}");
        }
        // Reached after a good reply, after falling back to the file and with neither, so callers
        // have to check jsonData themselves. The stored address isn't touched here either.
        action?.Invoke();
    }

    /// <summary>The stored server, or the first of the list. `action` always runs.</summary>
    public static void UseDomainUrlJsonUrl(string filename, Action? action)
    {
        if (KelvoSigner.jsonData is { HasDomains: true })
            Choose();
        else
            GetDomainUrlJson(Choose);

        void Choose()
        {
            if (KelvoSigner.jsonData is not { HasDomains: true } list)
                Log.Info($"域名获取失败，取用本地域名{KelvoSigner.NowStandbyDomainUrl}");
            else if (KelvoSigner.NowStandbyDomainUrl == "")
                KelvoSigner.NowStandbyDomainUrl = list.datas!.domains[0];
            realUrlList[filename] = KelvoSigner.NowStandbyDomainUrl;
            if (GetUrlIsFaile(filename))
                Log.Error("域名地址获取的域名有问题。。。");
            action?.Invoke();
        }
    }

    private static string ReadListFile() =>
        Safely.Get(() => Files.Own.Read(ListFile)) is { } bytes ? Encoding.UTF8.GetString(bytes) : "";

    // ---- what the server itself recommends

    public static Routine GetDomainUrl(string filename, Action? action)
    {
        int mode = downLoadTypeDic.GetValueOrDefault(filename, Automatic);
        if (mode > Reset)
        {
            Log.Info($"{mode}--------##########------不使用主域名------#############--------{filename}");
            action?.Invoke();
            yield break;
        }
        using var call = KelvoSigner.GetDomainUrl();
        yield return call;
        if (call.Error != null)
            Log.Error(call.Error);
        else if (KelvoSigner.FirstOf(call.Text)?.GetValueOrDefault("domian")?.AsString() is { Length: > 0 } domain)
            realUrlList[filename] = domain;
        action?.Invoke();
    }

    public static Routine GetStandbyDomainUrl(string filename, Action? action)
    {
        using var call = KelvoSigner.GetStandbyDomainUrl();
        yield return call;
        if (call.Error != null)
            Log.Error(call.Error);
        else
        {
            int mode = downLoadTypeDic.GetValueOrDefault(filename, Automatic);
            // Entries without text become "" instead of being dropped, because a standby server's
            // number is its place in this list.
            List<string> all =
            [
                .. (KelvoSigner.FirstOf(call.Text)?.GetValueOrDefault("bk")?.AsList() ?? []).Select(domain =>
                    domain?.AsString() ?? ""
                ),
            ];
            // For a reply of "", a, b: Automatic takes a, the first that isn't empty; mode 3 takes
            // b, at index 2; mode 1 finds "", mode 4 is past the end and Reset asks for none, so
            // these three leave realUrlList as it was.
            string chosen =
                mode == Automatic ? all.Find(domain => domain != "") ?? ""
                : mode > Reset ? all.ElementAtOrDefault(mode - 1) ?? ""
                : "";
            if (chosen != "")
                realUrlList[filename] = chosen;
            if (!GetUrlIsFaile(filename) && KelvoSigner.NowStandbyDomainUrl == "")
                KelvoSigner.NowStandbyDomainUrl = realUrlList[filename];
        }
        action?.Invoke();
    }

    public static bool GetUrlIsFaile(string filename) => string.IsNullOrEmpty(realUrlList.GetValueOrDefault(filename));

    public static void ClearRealUrlList(string filename) => realUrlList.Remove(filename);

    public static void ClearDownLoadTypeDic(string filename) => downLoadTypeDic.Remove(filename);

    public static void ClearAllDownLoadData(string filename)
    {
        ClearRealUrlList(filename);
        ClearDownLoadTypeDic(filename);
    }
}
