namespace Kitchen.Foundation.Singletons;

/// <summary>
/// Like <see cref="KSingleton{T}"/>, for a manager with an object of its own: that stays when the scene changes, and a second
/// one's object goes.
/// </summary>
public abstract class GlobalSingle<T> : Component
    where T : GlobalSingle<T>
{
    private static readonly PerGame<T?> _instance = new();

    public static T Instance
    {
        get
        {
            if (_instance.Value == null)
                Log.Info("Wrong Singon");
            return _instance.Value.Alive()!;
        }
    }

    public static bool activeSelf
    {
        get => Instance.Object.IsOn;
        set => Instance.Object.IsOn = value;
    }
    public static bool Enabled
    {
        get => Instance.IsOn;
        set => Instance.IsOn = value;
    }

    /// <summary>Only the first one gets this call: here it sets itself up.</summary>
    protected virtual void OnAwake() { }

    protected override void Created()
    {
        if (_instance.Value != null)
        {
            Object.Destroy();
            return;
        }
        _instance.Value = (T)this;
        Object.KeepAcrossScenes();
        OnAwake();
    }

    protected override void Destroyed()
    {
        if (_instance.Value == this)
            _instance.Value = null;
    }
}
