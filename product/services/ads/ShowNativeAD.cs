/*
 * Holds two separate timers under one name; inside Kelvo.Product the plain name means the first.
 * That one asks for a page after enough play, or on a return to the harbour if play brought none.
 * DelayInvoke and ResetAgeAdTimeEndWel tell it where the child is, and Update watches the clock.
 * The second, outside any namespace, only counts down and leaves its result in static flags for
 * others to read.
 */
namespace Kelvo.Product
{
    /// <summary>A full page after some minutes of play, or else on coming back to the harbour.</summary>
    public sealed class ShowNativeAD : Component
    {
        public const int AD_TIME = 240; // seconds of play between two pages
        private const float WelcomePause = 1;
        private const int Youngest = 4; // years: smaller children see none while they play

        private static readonly PerGame<ShowNativeAD?> instance = new();
        private static readonly PerGame<bool> noPlayingAD = new();

        private bool isBanNativeEditorV2, // only then pages come by this clock
            noNativeAd,
            isA005,
            isPlaying,
            isAlreadyShowADinGameScene;
        private float currentTime; // when the last page was due

        public static ShowNativeAD Instance => instance.Value.Alive() ?? (instance.Value = Create());
        /// <summary>
        /// Filled in when the component is created, so it is false until Instance has been used
        /// once.
        /// </summary>
        public static bool NoPlayingAD => noPlayingAD.Value;

        /// <summary>The child is at the harbour.</summary>
        public void DelayInvoke()
        {
            isPlaying = false;
            // The check runs a second later and looks at isPlaying again, so a child who goes in
            // to play meanwhile gets no page.
            After(WelcomePause, ShowOlderAgeNativeIsBegin);
        }

        /// <summary>The child has gone in to play.</summary>
        public void ResetAgeAdTimeEndWel()
        {
            isPlaying = true;
            ResetAgeAdTime();
        }

        public void ResetAgeAdTime() => currentTime = Time.Now;

        public void ShowOlderAgeNative()
        {
            // Both the clock and the harbour come through here, so without this setting they keep
            // their time and flags but no page opens.
            if (isBanNativeEditorV2)
                TikoAndroid.ShowOlderAgeNative();
        }

        protected override void Created()
        {
            noNativeAd = ZanboCfg.App.NoNativeAd();
            isBanNativeEditorV2 = ZanboCfg.App.DisableNativeADV2();
            // An age of 3 gives true and 4 gives false. It stops only the pages during play; the
            // harbour check does not look at it.
            noPlayingAD.Value = TikoAndroid.GetAppAge() < Youngest;
            isA005 = BasicEntryInternalExt.Channel() == TikoChannel.A005;
            // Starts as true so that the first visit to the harbour brings no page. That visit
            // clears it, and the next one brings a page unless the clock has set it again.
            isAlreadyShowADinGameScene = true;
            ResetAgeAdTime();
            if (isA005)
                Log.Info("======================A005");
            Log.Info($"ShowNativeAd.noNativeAd:{noNativeAd}");
            Log.Info($"ShowNativeAd.isA005:{isA005}");
            Log.Info($"-----Native1---isBanNativeV2{isBanNativeEditorV2}");
        }

        protected override void Update()
        {
            if (!NoPlayingAD && !noNativeAd && isA005 && isPlaying && Time.Now - currentTime > AD_TIME)
                ShowOlderAgeNativeIsPlaying();
        }

        private void ShowOlderAgeNativeIsPlaying()
        {
            // Starts the next 240 seconds; without it Update would ask for a page in every frame
            // from now on.
            ResetAgeAdTime();
            isAlreadyShowADinGameScene = true;
            ShowPage();
        }

        private void ShowOlderAgeNativeIsBegin()
        {
            if (noNativeAd || !isA005 || isPlaying)
                return;
            if (!isAlreadyShowADinGameScene)
                ShowPage();
            // Cleared whether or not a page came, so one page during play spares the child just
            // one visit. The early return above leaves the flag as it is.
            isAlreadyShowADinGameScene = false;
        }

        private void ShowPage()
        {
            ShowOlderAgeNative();
            Log.Info("=========ShowOlderAgeNative==");
        }

        private static ShowNativeAD Create()
        {
            Log.Info("==========Init ad");
            var thing = SceneObject.Create("[ShowNativeAD]");
            thing.KeepAcrossScenes();
            return thing.Add<ShowNativeAD>();
        }
    }
}

/// <summary>An older countdown. It shows nothing itself: the harbour asks whether it has run out while the child played.</summary>
public sealed class ShowNativeAD : Component
{
    private const float ShortTime = 60; // seconds, for developers
    private const float AskPause = 1.5f;

    private static readonly PerGame<ShowNativeAD?> instance = new();
    private static readonly PerGame<float> end = new();
    private static readonly PerGame<bool> locked = new(),
        alreadyShown = new();

    private TikoChannel channel;
    /// <summary>
    /// Starts above zero so that the countdown does not count as run out before the child first
    /// leaves the harbour.
    /// </summary>
    private float tempTime = 10; // seconds left; it stands still at the harbour

    public float oldAgeTimer { get; set; } = 180; // seconds

    public static ShowNativeAD Instance => instance.Value.Alive() ?? (instance.Value = Create());
    public static float timeCountDown => end.Value;

    /// <summary>It runs.</summary>
    public static bool timerLock
    {
        get => locked.Value;
        set => locked.Value = value;
    }

    /// <summary>It has run out.</summary>
    public static bool isAlreadyShowADinGameScene
    {
        get => alreadyShown.Value;
        set => alreadyShown.Value = value;
    }

    public void DelayInvokeAppodeal() => After(AskPause, ShowOlderAgeNative);

    public void ShowOlderAgeNative() { }

    protected override void Created() => channel = BasicEntryInternalExt.Channel();

    protected override void FirstFrame()
    {
        if (BasicEntry.Ins.IsDebugBuild)
            oldAgeTimer = ShortTime;
        // A length for now, not a moment; Update replaces it with a moment in game time when the
        // countdown starts.
        end.Value = oldAgeTimer;
    }

    protected override void Update()
    {
        if (channel != TikoChannel.A005)
            return;
        if (Scenes.Active.Name != Kitchen.Foundation.SceneLoader.Welcome)
        {
            // The lock lets the end be set once per run; otherwise it would move on with each
            // frame and never be reached. Starting at 100 with 180 seconds, the end is 280.
            if (!timerLock)
            {
                end.Value = oldAgeTimer + Time.Now;
                timerLock = true;
            }
            // The end is a fixed moment, so time spent at the harbour is taken off too once the
            // child leaves: with the end at 280, leaving at 250 gives 30, unless the lock was
            // opened meanwhile.
            tempTime = timeCountDown - Time.Now;
        }
        if (tempTime >= 0)
            return;
        // Opening the lock lets the next frame outside the harbour start a new run. The flag below
        // stays set until someone else clears it.
        timerLock = false;
        isAlreadyShowADinGameScene = true;
    }

    /// <summary>
    /// Lets the next use of Instance make a new component; the static end and flags remain.
    /// </summary>
    protected override void Destroyed() => instance.Value = null;

    private static ShowNativeAD Create()
    {
        var thing = SceneObject.Create("[ShowNativeAD]");
        thing.KeepAcrossScenes();
        return thing.Add<ShowNativeAD>();
    }
}
