namespace Engine;

/// <summary>
/// A thing in a scene: a name, a place, what it does and what belongs to it. `new` makes a sleeping one for templates; it
/// wakes when it comes into a scene, by <see cref="Scene.Add"/>, <see cref="MoveUnder"/> or `Templates.Create`.
/// </summary>
public sealed partial class SceneObject : Living
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];

    public SceneObject(string name = "") => Name = name;

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public SceneObject? Parent { get; private set; }
    public Scene? Scene { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Its own flag. Off: it and all below rest, their routines and delayed calls end.</summary>
    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>It and all above it are on, in a running scene.</summary>
    public bool IsActive { get; private set; }
    public bool IsKept => Root.Scene?.IsKeeper == true;
    public SceneObject Root => Parent == null ? this : Parent.Root;

    /// <summary>A new object in the running game, awake at once: in the parent, or in the active scene.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null)
    {
        var thing = new SceneObject(name);
        if (parent != null)
            thing.MoveUnder(parent, keepPlace: false);
        else
            Scenes.Active.Add(thing);
        return thing;
    }

    // ---- family

    /// <summary>A child by name or path, also if it is off.</summary>
    public SceneObject this[string path] =>
        Find(path)
        ?? throw new ArgumentException(
            $"{Name} has no \"{path}\". It has: {string.Join(", ", children.Select(child => child.Name))}."
        );

    public SceneObject? Find(string path)
    {
        int end = path.IndexOf('/');
        var name = end < 0 ? path.AsSpan() : path.AsSpan(0, end);
        foreach (var child in children)
        {
            if (child.IsDestroyed || !name.SequenceEqual(child.Name))
                continue;
            if (end < 0)
                return child;
            if (child.Find(path[(end + 1)..]) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first one below with this name, however deep; self first.</summary>
    public SceneObject? FindBelow(string name, bool withInactive = true)
    {
        if (!withInactive && !IsOn)
            return null;
        if (Name == name)
            return this;
        foreach (var child in children)
            if (child.FindBelow(name, withInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>The place among its siblings.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? Scene?.Things.IndexOf(this) ?? 0;
        set
        {
            var row = Parent?.children ?? Scene?.Things;
            if (row == null || IsDestroyed)
                return;
            row.Remove(this);
            row.Insert(Math.Clamp(value, 0, row.Count), this);
        }
    }

    /// <summary>Null: to the top of its scene. Keeps the place in the world, or the values within the parent.</summary>
    public void MoveUnder(SceneObject? parent, bool keepPlace = true)
    {
        if (IsDestroyed || parent is { IsDestroyed: true })
            return;
        for (var up = parent; up is not null; up = up.Parent)
            if (ReferenceEquals(up, this))
                throw new ArgumentException($"{Name} can't hang below itself.");
        var place = Place;
        var scene = parent is null ? Scene : parent.Scene;
        (Parent?.children ?? Scene?.Things)?.Remove(this);
        Parent = parent;
        (parent is null ? scene?.Things : parent.children)?.Add(this);
        if (keepPlace)
            Place = place;
        else
            Moved();
        foreach (var component in components)
            component.Hung(keepPlace);
        Enter(scene);
    }

    public SceneObject Add(SceneObject child)
    {
        child.MoveUnder(this, keepPlace: false);
        return child;
    }

    /// <summary>A new thing below it: a place, or what will hold others.</summary>
    public SceneObject Add(string name, Vector3 at = default) => Add(new SceneObject(name) { At = at });

    /// <summary>Stays when the scene changes, with all below it.</summary>
    public void KeepAcrossScenes()
    {
        if (Parent is not null)
            MoveUnder(null);
        Game.Current.Scenes.Keeper.Add(this);
    }

    // ---- components

    /// <summary>Answers the component; in a running scene its Created has run by then.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (component.Object is not null)
            throw new ArgumentException(
                $"{typeof(T).Name} already belongs to {component.Object.Name}: make another one."
            );
        component.Object = this;
        components.Add(component);
        component.Hung(keptPlace: false);
        if (IsActive)
        {
            component.Create();
            component.Refresh();
        }
        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type, nonPublic: true)!);

    /// <summary>By class, base class or interface.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T wanted)
                return wanted;
        return null;
    }

    public T? GetAbove<T>()
        where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>Self first, depth first.</summary>
    public T? GetBelow<T>(bool withInactive = false)
        where T : class
    {
        if (!withInactive && !IsOn)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.GetBelow<T>(withInactive) is { } found)
                return found;
        return null;
    }

    public void AllBelow<T>(List<T> into, bool withInactive = false)
        where T : class
    {
        if (!withInactive && !IsOn)
            return;
        foreach (var component in components)
            if (component is T wanted)
                into.Add(wanted);
        foreach (var child in children)
            child.AllBelow(into, withInactive);
    }

    public List<T> AllBelow<T>(bool withInactive = false)
        where T : class
    {
        var found = new List<T>();
        AllBelow(found, withInactive);
        return found;
    }

    /// <summary>Calls an operation by name on all components. False if none has it. Only for names in our own code and data.</summary>
    public bool Tell(string operation, object? argument = null)
    {
        bool isHeard = false;
        for (int i = 0; i < components.Count; i++)
            isHeard |= Messages.Call(components[i], operation, argument);
        return isHeard;
    }

    public void SetLayer(int layer, bool below = false)
    {
        Layer = layer;
        if (below)
            foreach (var child in children)
                child.SetLayer(layer, true);
    }

    public void SetLayer(string name, bool below = false) => SetLayer(Layers.Number(name), below);

    // ---- end and copy

    /// <summary>At the end of the frame, or after some seconds of scaled time.</summary>
    public void Destroy(float after = 0) => Game.Current.Remove(this, after);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        (Parent?.children ?? Scene?.Things)?.Remove(this);
        Die();
    }

    /// <summary>With the pose, names and flags of now; under the same parent unless another is given.</summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = CopyAsleep();
        var target = parent ?? Parent;
        if (target is not null)
            copy.MoveUnder(target, keepPlace: false);
        else
            (Scene ?? Scenes.Active).Add(copy);
        return copy;
    }

    internal SceneObject CopyAsleep()
    {
        var copier = new Copier();
        var copy = copier.MakeTree(this);
        copier.FillTree(this);
        copy.Name = Name + "(Clone)";
        return copy;
    }

    public override string ToString() => Name;
}
