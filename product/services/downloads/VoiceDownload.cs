using Kelvo.Zanbo.AssetBundleManager;
using Manager = Kelvo.Zanbo.AssetBundleManager.AssetBundleManager;

namespace Kelvo.Product;

/// <summary>
/// Some builds leave out a language's voices: then Pobbi speaks English, until they have come from the maker's server. Each
/// visit to the harbour goes on with what is missing, and the download goes on wherever the child plays. A build that has
/// everything, or knows no server, opens no connection.
/// </summary>
public sealed class VoiceDownload : Component
{
    protected override void FirstFrame()
    {
        string language = BasicEntryInternalExt.IsLanguageKindofChinese() ? "zh" : BasicEntryInternalExt.GetLanguage(),
            package = $"voice_{language}"; // as the build names what it leaves out
        if (
            !ZanboCfg.App.Has("root_download_name") // asked first: the others take a while to wake
            || KelvoSigner.getResRealUrl == ""
            || Manager.Ins is not { IsReady: true } bundles
            || bundles.FindAllAssetBundleFilesNameByPackage(package) is not { } voices
            || bundles.IsExistPackage(package)
        )
            return;

        var downloader = FindDownloader();
        if (!downloader.IsDone && downloader.CurrentState != PackageDownloader.emState.None)
            return; // still at it
        if (Utility.internetReachability == 0)
            DownloadSoundManager.Ins.PlaySound(DownSoundType.无网络);
        else if (!HasRoomFor(voices.Select(bundles.ResourcesManifest!.Find)))
            DownloadSoundManager.Ins.PlaySound(DownSoundType.空间不足);
        else
        {
            DownloadSoundManager.Ins.PlaySound(DownSoundType.正在下载);
            downloader.RemoveAction();
            downloader.RemoveDownAction();
            downloader.OnSuccessDone += _ =>
            {
                foreach (string voice in voices)
                    bundles.UnloadAssetBundle(voice, false); // it remembers that there was none
            };
            DomainManager.DownloadFromUrlCombine(downloader, package);
        }
    }

    /// <summary>It outlives the harbour.</summary>
    private static PackageDownloader FindDownloader()
    {
        var service = DomainManager.Ins ?? KVProductEntry.Ins.AddChild<DomainManager>("downloads");
        return service.Object.Get<PackageDownloader>() ?? service.Object.Add<PackageDownloader>();
    }

    /// <summary>For the packed and the unpacked files.</summary>
    private static bool HasRoomFor(IEnumerable<ResourcesManifestData.AssetBundle?> voices) =>
        OpenProtocol.InvokeDirectly("util/getSDAvailableSizeByte") is not { Raw: not null } room
        || room.To<long>() > voices.Sum(voice => voice!.Size + voice.CompressSize);
}
