using Kelvo.Zanbo.AssetBundleManager;
using Kelvo.Zanbo.Internal;
using Kelvo.Zanbo.LogCat;

namespace Kelvo.Product;

/// <summary>Installs the shell's services before any other step of the start-up. One that fails holds up no other.</summary>
[ZanboExecutionOrder(-1000)]
public sealed class KVProductIntializerInternal : IAppInitializer
{
    public void Initialize()
    {
        Log.Info("KVProductIntializerInternal 被执行到了!");
        foreach (var step in Steps)
            Safely.Do(step);
        Log.Info("KVProductIntializerInternal 执行完成!");
    }

    private static IEnumerable<Action> Steps =>
        [
            AddLogConsole,
            () => Localizer.SetLocalier(new TikoLocalizer()),
            () => KVAudio.Init(new ResourceAudioLoader()),
            () => Sound.Find = Tarnix.AudioManager.GetAudioClip,
            () => GoogleBundleExtension.Helper = new GoogleBundleExtensionHelper(),
            () => DownloadSoundManager.LanguageHelper = new DownLoadSoundHelper(),
            () =>
                AssetBundleManager.EnableGoogleBundle =
                    OpenProtocol.InvokeDirectly("util/supportBundle")?.AsBool() == true
                    && GoogleBundleExtension.GoogleBundleEnabled(),
            () => AppSettings.PersistProvider = new KVProductAppSettingsPersistantProvider(),
            () => KVProductEntry.Ins.AddChild<TikoAndroidEscapeController>("AndroidEscape"),
            AddReceiver,
            () => KVProductEntry.Ins.AddChild<KVCrashReportScript>("CrashReporter"),
        ];

    private static void AddLogConsole()
    {
        KVProductEntry.Ins.GlobalObj.Add<LogCat>();
        if (Game.IsForDevelopers)
            Scenes.Active.Add(LogViewer.Create());
    }

    private static void AddReceiver()
    {
        const string Name = nameof(NativePluginEventHandler);
        var receiver = Scenes.Active.Named(Name) ?? SceneObject.Create(Name);
        receiver.Add<NativePluginEventHandler>();
        receiver.MoveUnder(KVProductEntry.Ins.GlobalObj);
    }
}
