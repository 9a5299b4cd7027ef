namespace Kelvo.Zanbo;

/// <summary>For a service that needs no scene: one plain object for each running game, made when it is first needed.</summary>
public abstract class LazyEasyAccess<T>
    where T : new()
{
    private static readonly PerGame<T> _ins = new(() => new T());

    public static T Ins => _ins.Value;
}

/// <summary>
/// What the next two share: one component for each running game. It registers itself when it is created; a second one has to go.
/// </summary>
public abstract class LegitSingletonBase<T> : Component
    where T : LegitSingletonBase<T>
{
    private static readonly PerGame<T?> _instance = new();

    private protected static T? Registered => _instance.Value.Alive();

    /// <summary>A second one takes its whole object with it.</summary>
    protected virtual bool DestroyWhenMultiple => true;

    /// <summary>A second one takes the place of the first.</summary>
    protected virtual bool OverrideWhenMultiple => false;

    protected virtual void OnAwake() { }

    protected virtual void OnDestroying() { }

    protected override void Created()
    {
        if (Registered is { } first)
        {
            if (!OverrideWhenMultiple)
            {
                Log.Error($"There's already an instance of Singleton \"{GetType().FullName}\" present!");
                if (DestroyWhenMultiple)
                    Object.Destroy();
                return;
            }
            Log.Info($"A new instance is replacing the old one: {GetType().FullName}");
            first.Object.Destroy();
        }
        _instance.Value = (T)this;
        OnAwake();
    }

    protected override void Destroyed()
    {
        OnDestroying();
        if (ReferenceEquals(_instance.Value, this))
            _instance.Value = null;
    }
}

/// <summary>For a service that lives by frames: it makes itself, on an object of its own, when it is first needed.</summary>
public abstract class LazyMonoSingleton<T> : LegitSingletonBase<T>
    where T : LazyMonoSingleton<T>, new()
{
    public static T Ins => Registered ?? SceneObject.Create($"{typeof(T).Name}(LazyMonoSingleton)").Add<T>();
}

/// <summary>For a component that a scene or the start-up puts in its place; null until then.</summary>
public abstract class MonoSingleton<T> : LegitSingletonBase<T>
    where T : MonoSingleton<T>
{
    public static T? Ins => Registered;
}
