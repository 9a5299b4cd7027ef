/*
 * Turns the text messages of the native program into actions: ending the start scene, passing on a
 * verification answer, pausing or clearing memory. Receive is the way in for them. OnAwake
 * separately hooks into the game's resume and quit events, so OnComplete is invoked on quitting
 * only if this object has awakened before.
 */
namespace Kelvo.Product;

/// <summary>Takes the messages of the native program: those of its table, and no others.</summary>
public sealed class NativePluginEventHandler : MonoSingleton<NativePluginEventHandler>
{
    /// <summary>The game is about to end.</summary>
    public static Action? OnComplete
    {
        get => onComplete.Value;
        set => onComplete.Value = value;
    }
    private static readonly PerGame<Action?> onComplete = new();

    /// <summary>
    /// Names must match exactly, including case. `text` is used by "VERIFY_CALLBACK" alone.
    /// </summary>
    public void Receive(string message, string text = "")
    {
        switch (message)
        {
            case "END_SPLASH":
                END_SPLASH();
                break;
            case "VERIFY_CALLBACK":
                KVNativeEvent.Ins.DoVerifyCallback(text);
                break;
            case "pause":
                Pause(true);
                break;
            case "resume":
                Pause(false);
                break;
            case "removeUnused":
                Assets.Sweep();
                // Collecting comes after the sweep, so that whatever the sweep lets go of can be
                // freed in the same round.
                GC.Collect();
                break;
            default:
                Log.Error($"The native program says \"{message}\": nobody knows what that means.");
                break;
        }
    }

    protected override void OnAwake()
    {
        Game.Resumed += Analytics.ReSubmitActivateView;
        Game.Quitting += Quit;
    }

    private static void END_SPLASH()
    {
        Log.Info("END_SPLASH");
        if (Scenes.Active.First<KVInitScene>() is { } start)
            start.EndInitScene();
        else
            Log.Info("KVInitScene object is null");
    }

    private void Pause(bool pause)
    {
        // Resuming sets the scale to 1, whatever it was before the pause, and lifts the mute from
        // all sound.
        Time.Scale = pause ? 0 : 1;
        KVAudio.SetMuteAll(pause);
    }

    private static void Quit()
    {
        Log.Info("Application is Quiting!!!");
        OnComplete?.Invoke();
    }
}
