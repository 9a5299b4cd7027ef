namespace Kelvo.Product;

/// <summary>Takes the messages of the native program: those of its table, and no others.</summary>
public sealed class NativePluginEventHandler : MonoSingleton<NativePluginEventHandler>
{
    public void Receive(string message)
    {
        switch (message)
        {
            case "END_SPLASH": END_SPLASH(); break;
            case "pause": Pause(true); break;
            case "resume": Pause(false); break;
            default: Log.Error($"The native program says \"{message}\": nobody knows what that means."); break;
        }
    }

    protected override void OnAwake() => Game.Resumed += Analytics.ReSubmitActivateView;

    private static void END_SPLASH()
    {
        Log.Info("END_SPLASH");
        if (Scenes.Active.First<KVInitScene>() is { } start) start.EndInitScene();
        else Log.Info("KVInitScene object is null");
    }

    private void Pause(bool pause)
    {
        Time.Scale = pause ? 0 : 1;
        KVAudio.SetMuteAll(pause);
    }
}
