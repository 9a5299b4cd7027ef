namespace Engine;

/// <summary>A place of the game with all that stands in it.</summary>
public sealed class Scene
{
    private Camera? camera;

    internal Scene(string name, int number) => (Name, Number) = (name, number);

    public string Name { get; }
    public int Number { get; }
    public IReadOnlyList<SceneObject> Objects => Things;
    internal List<SceneObject> Things { get; } = [];
    internal bool IsAwake { get; private set; }
    internal bool IsKeeper { get; init; }

    /// <summary>The main camera, also while it is off.</summary>
    public Camera Camera
    {
        get
        {
            if (camera is { IsDestroyed: false })
                return camera;
            camera = null;
            foreach (var one in All<Camera>(withInactive: true))
                if (camera is null || (one.IsMain && !camera.IsMain))
                    camera = one;
            if (camera is null && !ReferenceEquals(Scenes.Active, this))
                return Scenes.Active.Camera;
            return camera ?? throw new InvalidOperationException($"The scene {Name} has no camera.");
        }
    }

    internal bool HasCamera => First<Camera>(withInactive: true) != null;

    /// <summary>A new thing: a place, or what will hold others.</summary>
    public SceneObject Add(string name, Vector3 at = default) => Add(new SceneObject(name) { At = at });

    /// <summary>To the top of this scene; wakes it if the scene runs.</summary>
    public SceneObject Add(SceneObject thing)
    {
        if (thing.IsDestroyed)
            return thing;
        if (thing.Parent is not null)
            thing.MoveUnder(null);
        thing.Scene?.Things.Remove(thing);
        Things.Add(thing);
        thing.Enter(this);
        return thing;
    }

    public T? First<T>(bool withInactive = false)
        where T : class
    {
        foreach (var thing in Things)
            if (thing.GetBelow<T>(withInactive) is { } found)
                return found;
        return null;
    }

    public List<T> All<T>(bool withInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var thing in Things)
            thing.AllBelow(found, withInactive);
        return found;
    }

    /// <summary>The first one with this name, however deep.</summary>
    public SceneObject? Named(string name, bool withInactive = false)
    {
        foreach (var thing in Things)
            if (thing.FindBelow(name, withInactive) is { } found)
                return found;
        return null;
    }

    internal void Wake()
    {
        IsAwake = true;
        SceneObject.Wake(Things);
    }

    internal void End()
    {
        while (Things.Count > 0)
        {
            var thing = Things[^1];
            thing.DestroyNow();
            thing.Scatter();
        }
        IsAwake = false;
    }
}
