/*
 * Adds up the seconds of play frame by frame, passes on the game's pausing, resuming and quitting
 * as events, and sets up the services for offers. At the start SelfADInitializer puts the watchdog
 * on a scene object, registers it with the other services, and only then starts SelfAD, because
 * code such as SelfADReset takes its clock from the provider.
 */
namespace Kelvo.Product.Megahub;

/// <summary>Measures how long the child plays, and tells when it leaves and comes back.</summary>
public sealed class SelfADWatchDog : Component, ISelfADWatchDog
{
    private const int OwnUpTime = 2; // for developers: the time below counts

    private static readonly PerGame<float> debugUpTime = new();

    private float uptime;

    public event Action<bool>? AppPause;
    public event Action? AppQuit;

    public static float DebugUpTime
    {
        get => debugUpTime.Value;
        set => debugUpTime.Value = value;
    }

    /// <summary>
    /// The developers' time counts only in a debug build whose setting is 2; otherwise it is the
    /// time added up in Update.
    /// </summary>
    public float UpTime => BasicEntry.Ins.IsDebugBuild && DebugMode == OwnUpTime ? DebugUpTime : uptime;
    public DateTime CurrentTime => Time.Date;

    internal static int DebugMode => ZanboCfg.App.GetInt("mega_hub_debug_selfad");

    protected override void Created()
    {
        // The lambdas look up the listeners when the game reports, so those who subscribe after
        // this point are told, too.
        Game.Paused += () => AppPause?.Invoke(true);
        Game.Resumed += () => AppPause?.Invoke(false);
        Game.Quitting += () => AppQuit?.Invoke();
    }

    protected override void FirstFrame() => Run(AddExtraEscape());

    protected override void Update() => uptime += Time.RealDelta;

    private Routine AddExtraEscape()
    {
        // The controller may not exist yet in the first frame, so this looks again each frame
        // before it registers the recording of play time.
        while (TikoAndroidEscapeController.CurrentInstance == null)
            yield return null;
        TikoAndroidEscapeController.CurrentInstance.AddExtraEscape(this, () => SelfAD.Ins?.RecordPlayTime());
    }
}

/// <summary>Nothing is measured or asked for unless the build is configured for such offers.</summary>
public sealed class SelfADInitializer : IAppInitializer
{
    public void Initialize()
    {
        if (!ZanboCfg.App.IsMegahub())
            return;
        var thing = SceneObject.Create("[MegahubSelfAD]");
        // Without this a change of scene could take the component away, and the time counted so
        // far with it.
        thing.KeepAcrossScenes();
        SelfADServiceProvider.WatchDog = thing.Add<SelfADWatchDog>();
        SelfADServiceProvider.AppInfo = new SelfADAppInfo();
        SelfADServiceProvider.DataService = new SelfADDataService();
        SelfAD.Init();
        SelfAD.Ins!.CheckResetTimeData();
    }
}
