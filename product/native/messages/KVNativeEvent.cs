namespace Kelvo.Product;

/// <summary>Brings a grown-up's answer to whoever has asked, a frame after it came. Nobody asked: nobody hears it.</summary>
public sealed class KVNativeEvent : LazyMonoSingleton<KVNativeEvent>
{
    private readonly List<string> callbacks = [];

    /// <summary>"1": a grown-up has answered rightly.</summary>
    public event Action<string>? VerifyCallback;

    public void DoVerifyCallback(string callback)
    {
        if (VerifyCallback != null)
            callbacks.Add(callback);
    }

    protected override void OnAwake() => Object.KeepAcrossScenes();

    /// <summary>The newest first: who then stops listening never hears of the older ones.</summary>
    protected override void Update()
    {
        for (int i = callbacks.Count - 1; i >= 0; i--)
        {
            string callback = callbacks[i];
            callbacks.RemoveAt(i);
            VerifyCallback?.Invoke(callback);
        }
    }
}
