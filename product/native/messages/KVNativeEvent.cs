namespace Kelvo.Product;

/// <summary>Brings a grown-up's answer to whoever has asked, a frame after it came. Nobody asked: nobody hears it.</summary>
public sealed class KVNativeEvent : LazyMonoSingleton<KVNativeEvent>
{
    private readonly List<string> callbacks = [];
    private Action? railoExit;

    /// <summary>"1": a grown-up has answered rightly.</summary>
    public event Action<string>? VerifyCallback;

    public void DoVerifyCallback(string callback)
    {
        if (VerifyCallback != null)
            callbacks.Add(callback);
    }

    /// <summary>How to leave a part that is a program of its own, such as the maker's lessons.</summary>
    public void SetRailoCustomExit(Action? action) => railoExit = action;

    public void RailoExit() => Safely.Do(() => railoExit?.Invoke());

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
