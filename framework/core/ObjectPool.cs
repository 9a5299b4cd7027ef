/*
 * Keeps idle objects in a queue so that they can be used again instead of being made anew. Get
 * takes the oldest or makes one, and Set takes it back or disposes of it when the pool is full.
 * Subclasses supply the making, the disposing and the hooks as delegates; GameObjectPool also
 * switches objects on and off and moves them. Objects that are handed out aren't tracked, so Purge
 * and Dispose reach only the idle ones.
 */
namespace Kelvo.Zanbo;

public interface IObjectPool<T> : IDisposable
{
    T? Get();
    bool Set(T item);
    void DisposeObject(T item);
}

/// <summary>Keeps idle things for later, first in, first out.</summary>
public class ObjectPool<T>(int capacity = 20, int maxCapacity = 500) : IObjectPool<T>
    where T : class
{
    private readonly Queue<T> pool = new();
    private bool disposed;

    protected Func<T>? instantiateFn;
    protected Action<T>? disposeFn;
    protected Action<T>? inPoolFn;
    protected Action<T>? outPoolFn;

    public bool AutoExpand { get; set; } = true;
    public int Capacity => capacity;
    public int MaxCapacity => maxCapacity;

    public virtual T? Get()
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        // A new object doesn't go through outPoolFn, so whatever that hook prepares must already
        // hold for a fresh one. Without instantiateFn an empty pool gives null.
        if (!pool.TryDequeue(out var item))
            return instantiateFn?.Invoke();
        outPoolFn?.Invoke(item);
        return item;
    }

    /// <summary>False: there was no room, and the thing is gone.</summary>
    public virtual bool Set(T item)
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        // With 20 and 500, AutoExpand keeps the 21st idle object, and the 501st is logged and
        // disposed of. Without AutoExpand the 21st is disposed of with no log.
        if (pool.Count < Capacity || AutoExpand)
        {
            if (pool.Count < MaxCapacity)
            {
                inPoolFn?.Invoke(item);
                pool.Enqueue(item);
                return true;
            }
            Log.Error("缓存池溢出!请检查缓存操作是否正确!");
        }
        DisposeObject(item);
        return false;
    }

    public virtual void Purge()
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        while (pool.TryDequeue(out var item))
            DisposeObject(item);
    }

    public void Dispose()
    {
        if (disposed)
            return;
        // Has to come before the flag is set, because Purge throws on a disposed pool.
        Purge();
        disposed = true;
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Doesn't check `disposed`, so objects still in use can be got rid of after the pool itself is
    /// gone.
    /// </summary>
    public void DisposeObject(T item) => disposeFn?.Invoke(item);
}

/// <summary>Components that all live on one object.</summary>
public sealed class MonoBehaviourPool<T> : ObjectPool<T>
    where T : Component, new()
{
    public MonoBehaviourPool(
        SceneObject container,
        Action<T>? inPoolFn = null,
        Action<T>? outPoolFn = null,
        int capacity = 20,
        int maxCapacity = 50
    )
        : base(capacity, maxCapacity)
    {
        // Only the component is added and destroyed; the container stays. Nothing is switched off
        // while idle unless inPoolFn does it.
        instantiateFn = container.Add<T>;
        disposeFn = item => item.Destroy();
        this.inPoolFn = inPoolFn;
        this.outPoolFn = outPoolFn;
    }
}

/// <summary>Whole objects, switched off while they are idle. A pool that outlives scenes keeps them in a container.</summary>
public class GameObjectPool : ObjectPool<SceneObject>
{
    private readonly string? _name;
    private SceneObject? _containerObj;

    public GameObjectPool(bool crossScenePool, string? name = null, int capacity = 20, int maxCapacity = 500)
        : base(capacity, maxCapacity)
    {
        CrossScenePool = crossScenePool;
        _name = name;
        // Both methods are virtual, and the delegates call the override, so a subclass changes how
        // objects are made without touching these fields.
        instantiateFn = CreateGameObject;
        disposeFn = DestroyGameObject;
    }

    public bool CrossScenePool { get; }

    /// <summary>
    /// Ignored by a pool that lives within one scene. Objects that are already idle stay where they
    /// are; only later ones go to the new container.
    /// </summary>
    public void SetContainer(SceneObject container)
    {
        if (CrossScenePool)
            _containerObj = container;
    }

    public override bool Set(SceneObject item)
    {
        // When this is false the object has already been destroyed and must not be touched.
        // inPoolFn runs in here, while the object is still on.
        if (!base.Set(item))
            return false;
        item.IsOn = false;
        item.MoveUnder(Container());
        return true;
    }

    public override SceneObject? Get()
    {
        if (base.Get() is not { } item)
            return null;
        item.IsOn = true;
        // Idle objects lie in a container that outlives scenes, so they have to be handed to the
        // active scene. New ones take the same way.
        if (CrossScenePool)
            Scenes.Active.Add(item);
        return item;
    }

    protected virtual SceneObject CreateGameObject() => SceneObject.Create("");

    protected virtual void DestroyGameObject(SceneObject item) => item.Destroy();

    private SceneObject? Container()
    {
        // Null for a pool within one scene. Otherwise the container is made when the first object
        // comes back, unless SetContainer gave one.
        if (!CrossScenePool || _containerObj != null)
            return _containerObj;
        _containerObj = SceneObject.Create(_name ?? "[GameObjectPool]");
        _containerObj.KeepAcrossScenes();
        return _containerObj;
    }
}
