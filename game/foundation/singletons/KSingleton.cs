namespace Kitchen.Foundation.Singletons;

/// <summary>
/// The usual base for a manager, the one of its kind: the first registers itself, later ones remove themselves. Without one,
/// <see cref="Instance"/> is null and the log says so; what may well be missing holds a <see cref="PerGame{T}"/> instead.
/// </summary>
public abstract class KSingleton<T> : Component
    where T : KSingleton<T>
{
    private static readonly PerGame<T?> _instance = new();

    public static T Instance
    {
        get
        {
            if (_instance.Value == null)
                Log.Info($"Wrong Singon {typeof(T).FullName}");
            return _instance.Value.Alive()!;
        }
        private set
        {
            if (value is null || _instance.Value == null)
                _instance.Value = value;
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
            Destroy();
            return;
        }
        Instance = (T)this;
        OnAwake();
    }

    protected override void Destroyed()
    {
        if (_instance.Value == this)
            Instance = null!;
    }
}
