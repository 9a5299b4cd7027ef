namespace Kitchen.Foundation.Singletons;

/// <summary>
/// Like <see cref="KSingleton{T}"/>, for a manager that others ask for before it is created: <see cref="Instance"/> looks for
/// it in the scene. A second one stays, and the log calls it an error.
/// </summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    private static readonly PerGame<T?> _instance = new();

    public static T Instance
    {
        get
        {
            if (_instance.Value == null)
                _instance.Value = Scenes.Active.First<T>();
            return _instance.Value!;
        }
        set
        {
            if (value is null || _instance.Value == null)
                _instance.Value = value;
        }
    }

    public static bool InstanceIsNull => _instance.Value == null;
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

    protected override void Created()
    {
        if (Instance == null)
            Instance = (T)this;
        else if (Instance != this)
            Log.Error($"{GetType().FullName} 多个实例存在！");
    }

    protected override void Destroyed()
    {
        if (_instance.Value == this)
            _instance.Value = null;
    }
}
