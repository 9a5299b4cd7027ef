using Kelvo.Zanbo.AssetBundleManager;
using Manager = Kelvo.Zanbo.AssetBundleManager.AssetBundleManager;

namespace Kelvo.Product;

/// <summary>
/// Voices that the native program has brought: at each start those that are new are copied to the downloaded bundles. The
/// folder is called after its language, and "config.json" in it says which file goes where.
/// </summary>
public static class GoogleVoiceDownload
{
    private const string AudioMaster = "audio_master";

    public sealed class Data
    {
        public string? name { get; set; }
        public string? dest { get; set; }
    }

    /// <summary>As soon as the list of bundles is read.</summary>
    public static void GetVoiceAssetBundle()
    {
        if (!OpenProtocol.Invoke("business/getSoundPath", null, out var answer))
            return;
        if (answer?.AsString() is not { Length: > 0 } folder)
        {
            ULog.Info("没有国际化语言包");
            return;
        }
        string config = PathUtil.Build(folder, "config.json");
        if (!File.Exists(config))
            ULog.Error("语言配置文件不存在!");
        else if (Safely.Get(() => KVJson.Deserialize(File.ReadAllText(config)))?.AsList() is { } entries)
            EasyCoroutine.Ins.StartCoroutine(CopyAll(folder, entries));
    }

    private static Routine CopyAll(string folder, List<KVJsonObject?> entries)
    {
        while (Manager.Ins is { WaitForLaunch: false })
            yield return null;
        foreach (var entry in entries)
            Safely.Do(() => Copy(folder, entry?.To<Data>())); // one that is wrong holds up no other
    }

    private static void Copy(string folder, Data? entry)
    {
        if (entry is not { name: { } name, dest: { } dest })
            throw new InvalidDataException("A voice needs a name and a dest.");
        string bundle = PathUtil.Build(AudioMaster, dest, Path.GetFileName(folder)),
            source = Common.Inside(folder, name),
            target = Common.GetFileFullName(PathUtil.Build(AudioMaster, dest, name));
        ULog.Info("目标assetbundle:", bundle);
        ULog.Info("目标assetbundle路径:", target);
        if (!File.Exists(source))
        {
            ULog.Error("国际化语言包不存在于:", source);
            return;
        }
        if (File.Exists(target))
            ULog.Info("国际话语言包已存在。");
        else
        {
            KVFileUtil.Copy(source, target, overwrite: false);
            ULog.Info("国际化语言包已成功拷贝至:", target);
        }
        if (
            Manager.Ins?.ResourcesManifest?.Find(bundle) is { } known
            && File.Exists(Common.GetFileFullName(known.AssetBundleNameWithVersion)) // not one for another version of the game
        )
            known.IsNative = false;
    }
}

/// <summary>The tips for a download are spoken in the game's language.</summary>
public sealed class DownLoadSoundHelper : LanguageHelper
{
    public string GetLanguage() => BasicEntryInternalExt.GetLanguage();
}
