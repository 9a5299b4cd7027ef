/*
 * Turns named text messages of the native program into actions of the game. The constructor fills
 * one table from message name to action, with the speech messages added last, and Receive looks
 * each message up there and runs its action at once, on the caller's stack. Some actions pause the
 * game or free memory, some raise events, and others set flags in static per-game state that other
 * code can read. OnAwake ties the same object to the game's resuming and quitting and to changes
 * of scene.
 */
using Kelvo.Product.SpeechEvaluation;

namespace Kelvo.Product;

/// <summary>Takes the messages of the native program: those of its table, and no others.</summary>
public sealed partial class NativePluginEventHandler : MonoSingleton<NativePluginEventHandler>
{
    /// <summary>
    /// Keys are compared exactly, with case: "pause" is known, "Pause" is not.
    /// </summary>
    private readonly Dictionary<string, Action<string>> messages;

    public NativePluginEventHandler()
    {
        // Entries are set by index, so a name written twice throws nothing and the later action
        // wins. The lambdas read events and callbacks when a message comes, so whoever subscribes
        // after construction is heard too. The close flags are only set to true here, never back
        // to false.
        messages = new()
        {
            ["END_SPLASH"] = _ => END_SPLASH(),
            ["WELCOME_UI_BUS_CALLBACK"] = _ => WELCOME_UI_BUS_CALLBACK(),
            ["VERIFY_CALLBACK"] = text => KVNativeEvent.Ins.DoVerifyCallback(text),
            ["PARENT_CENTER_USER_CHANGE_CALLBACK"] = PARENT_CENTER_USER_CHANGE_CALLBACK,
            ["CLOSE_UPDATETIKOINFODIALOG_CALLBACK"] = text => OnCloseUpdateTikoInfoDialog?.Invoke(text),
            ["KELVOUPDATE_CALLBACK"] = KELVOUPDATE_CALLBACK,

            ["pause"] = _ => Pause(true),
            ["resume"] = _ => Pause(false),
            ["closeDeveloperView"] = _ => Pause(false),
            ["nativeNotification"] = _ => KVAudio.SetMuteAll(false),
            ["onOnlineMVPlayerClose"] = _ => KVAudio.SetMuteAll(false),
            ["removeUnused"] = _ => MakeRoom(),

            ["closeRecommendView"] = _ => IsCloseRecomendView = true,
            ["CloseAdPlane"] = _ => IsCloseAdPlane = true,
            ["CLOSE_AD_CALLBACK"] = _ => IsCloseVideoAd = true,
            ["VUNGLE_COMPLETE"] = _ => IsCloseVideoAd = true,
            ["CLS_NAD_IMG"] = _ => IsCloseVideoAd = true,
            ["PLAY_MOVIE_CALLBACK"] = PLAY_MOVIE_CALLBACK,
            ["REWARD_INCENTIVE_VIDEO_BACK"] = PluginRewardVideo.NativeCallback,
            ["REWARD_CALLBACK_CLOSE_NAME"] = _ => PluginRewardVideo.NativeCallback("callback"),

            ["productViewControllerDidFinish"] = _ => productViewControllerDidFinish(),
            ["productViewControllerFailure"] = Log.Error,
            ["productViewControllerSuccess"] = Ignore,
            ["onReceiveMemoryWarrning"] = Ignore,
            ["onReceive"] = Ignore,
            ["PHOTOGRAPH_CALLBACK"] = Ignore,
            ["OPEN_ALBUM_CALLBACK"] = Ignore,
            ["UNINSTALL_CALLBACK"] = Ignore,
        };
        // Has to come after the table is made, since it writes into it.
        ListenToSpeech();
    }

    /// <summary>The dialog about the child has closed.</summary>
    public event Action<string>? OnCloseUpdateTikoInfoDialog;
    public event Action<string>? OnKelvoUpdate;

    /// <summary>
    /// An unknown name is logged and otherwise dropped. What a known action throws goes on to the
    /// caller. VERIFY_CALLBACK only puts its text in a queue, which KVNativeEvent empties in its
    /// Update.
    /// </summary>
    public void Receive(string message, string text = "")
    {
        if (messages.TryGetValue(message, out var action))
            action(text);
        else
            Log.Error($"The native program says \"{message}\": nobody knows what that means.");
    }

    protected override void OnAwake()
    {
        Game.Resumed += Analytics.ReSubmitActivateView;
        Game.Quitting += Quit;
        Scenes.Changed += EnterScene;
    }

    /// <summary>
    /// Keeps a message in the table that needs no action, so that Receive doesn't log it as
    /// unknown.
    /// </summary>
    private static void Ignore(string text) { }

    private static void END_SPLASH()
    {
        Log.Info("END_SPLASH");
        // If the active scene has no KVInitScene, the message only leaves a line in the log.
        if (Scenes.Active.First<KVInitScene>() is { } start)
            start.EndInitScene();
        else
            Log.Info("KVInitScene object is null");
    }

    /// <summary>For a build with the maker's lessons in it.</summary>
    private void WELCOME_UI_BUS_CALLBACK()
    {
        Log.Info("WELCOME_UI_BUS_CALLBACK0");
        // The type is sought by name, so this compiles without the lessons, and a build that lacks
        // them stops here. Renaming the type or moving it to another assembly would end the same
        // way, without an error.
        if (GetType().Assembly.GetType("Kelvo.Product.Railo.Railo") is not { } lessons)
            return;
        // Finds only a public Enter without parameters, and it has to be static, as no object is
        // given. What it throws arrives wrapped in a TargetInvocationException.
        lessons.GetMethod("Enter", [])?.Invoke(null, null);
        Log.Info("WELCOME_UI_BUS_CALLBACK1");
    }

    private static void PARENT_CENTER_USER_CHANGE_CALLBACK(string text)
    {
        ULog.Info("家长中心登录信息改变");
        // The login state is read before the callback runs, so whatever the callback sets off
        // comes after that read.
        PluginGameCenterExt.ReadLoginStat();
        PluginGameCenter.UserCallback(text);
    }

    private void KELVOUPDATE_CALLBACK(string text)
    {
        Log.Info("KELVOUPDATE_CALLBACK");
        OnKelvoUpdate?.Invoke(text);
    }

    private static void PLAY_MOVIE_CALLBACK(string text)
    {
        // Both values lead to the same call, and any other text is ignored. The action stays set
        // afterwards, so a second message runs it again unless its owner has cleared it.
        if (text is "0" or "1")
            OnMoviceComplete?.Invoke();
    }

    private static void productViewControllerDidFinish()
    {
        NativeEntry.Ins.showAppStoreFinishAction?.Invoke();
        Pause(false);
    }

    /// <summary>
    /// Pauses aren't counted: after two "pause" messages one "resume" sets time going again. The
    /// scale becomes exactly 1, whatever it was before the pause.
    /// </summary>
    private static void Pause(bool pause)
    {
        Engine.Time.Scale = pause ? 0 : 1;
        KVAudio.SetMuteAll(pause);
    }

    /// <summary>The old scene has gone, and the new one is still hidden.</summary>
    private static void EnterScene(Scene before, Scene now)
    {
        Log.Info($"{now.Number}");
        MakeRoom();
    }

    private static void MakeRoom()
    {
        // Sweeping comes first, so that objects it lets go of can be taken by the collection that
        // follows. The collection is a full one and holds up the caller until it is done.
        Assets.Sweep();
        GC.Collect();
    }

    private static void Quit()
    {
        Log.Info("Application is Quiting!!!");
        OnComplete?.Invoke();
    }

    // ---- speech

    private void ListenToSpeech()
    {
        Add("SOUNDEVALUATION_CALLBACK_ONREADY", _ => SpeechEval.BecomeReady());
        // The lambda looks up onBegin when the message comes, not when the table is filled, so a
        // later replacement is the one that gets called.
        Add("SOUNDEVALUATION_CALLBACK_ONBEGIN", _ => SpeechEval.onBegin.Invoke());
        Add("SOUNDEVALUATION_CALLBACK_ONBACKVADTIMEOUT", _ => SpeechEval.onBackVADTimeout.Invoke());
        Add("SOUNDEVALUATION_CALLBACK_ONFRONTVADTIMEOUT", _ => SpeechEval.onFrontVADTimeout.Invoke());
        Add("SOUNDEVALUATION_CALLBACK_ONRECORDLENGTHOUT", _ => SpeechEval.onRecordTimeout.Invoke());
        Add("SOUNDEVALUATION_ONPLAYCOMPELETED", _ => SpeechEval.onPlaybackComplete.Invoke());
        Add("SOUNDEVALUATION_ONRECORDSTOP", _ => SpeechEval.onStop.Invoke());
        Add("SOUNDEVALUATION_CALLBACK_REQUESTPERMISSION", SpeechEval.OnRecordPermissionCallback);
        Add("SOUNDEVALUATION_CALLBACK_ONRESULT", text => SpeechEval.onResult.Invoke(text));
        Add("SOUNDEVALUATION_CALLBACK_ONREALTIMEEVAL", text => SpeechEval.onRealtimeEval.Invoke(text));
        Add("SOUNDEVALUATION_CALLBACK_ONEND", SpeechEval.EndWith);
        Add("SOUNDEVALUATION_CALLBACK_ONAUDIOERROR", SpeechEval.Fail);
        Add("SOUNDEVALUATION_CALLBACK_ONRESULTFILENAME", text => SpeechEval.onResultFileName.Invoke(text));
        messages["SOUNDEVALUATION_CALLBACK_ONUPDATEVOLUME"] = text => SpeechEval.onVolumeUpdate.Invoke(text); // too often for the log

        // Wraps the action so that the message's name is logged before it runs. The text that came
        // with it is left out of the log.
        void Add(string message, Action<string> action) =>
            messages[message] = text =>
            {
                ULog.Info(message);
                action(text);
            };
    }
}
