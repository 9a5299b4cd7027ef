namespace Engine;

/// <summary>
/// A thing in a scene: a name, a place, what it does and what belongs to it. `new` makes a sleeping one for templates; it
/// wakes when it comes into a scene, by <see cref="Scene.Add"/>, <see cref="MoveUnder"/> or `Templates.Create`.
/// </summary>
public sealed class SceneObject : Living
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private Pose pose = Pose.None;
    private Matrix4x4 matrix = Matrix4x4.Identity;
    private bool isStale;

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
            if (field == value) return;
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>It and all above it are on, in a running scene.</summary>
    public bool IsActive { get; private set; }
    public bool IsKept => Root.Scene?.IsKeeper == true;
    public SceneObject Root => Parent == null ? this : Parent.Root;

    /// <summary>Still there until the end of the frame, but no longer drawn.</summary>
    public bool IsLeaving { get; internal set; }

    /// <summary>A new object in the running game, awake at once: in the parent, or in the active scene.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null)
    {
        var thing = new SceneObject(name);
        if (parent != null) thing.MoveUnder(parent, keepPlace: false);
        else Scenes.Active.Add(thing);
        return thing;
    }

    // ---- place

    /// <summary>Within the parent.</summary>
    public Pose Pose { get => pose; set { pose = value; Moved(); } }
    public Vector3 At { get => pose.At; set { pose = pose with { At = value }; Moved(); } }
    public Quaternion Turn { get => pose.Turn; set { pose = pose with { Turn = value }; Moved(); } }
    public Vector3 Scale { get => pose.Scale; set { pose = pose with { Scale = value }; Moved(); } }
    public Vector3 Angles { get => World.Angles(pose.Turn); set => Turn = World.Turn(value); }

    /// <summary>The same in the world.</summary>
    public Pose Place
    {
        get => new(WorldAt, WorldTurn, WorldScale);
        set
        {
            if (Parent == null) { Pose = value; return; }
            var up = Parent.WorldScale;
            pose = new(Parent.ToLocal(value.At), Quaternion.Conjugate(Parent.WorldTurn) * value.Turn, new(Part(value.Scale.X, up.X), Part(value.Scale.Y, up.Y), Part(value.Scale.Z, up.Z)));
            Moved();

            static float Part(float whole, float of) => of == 0 ? whole : whole / of; // a size of 0 above says nothing about ours
        }
    }

    public Vector3 WorldAt { get => Matrix.Translation; set => At = Parent == null ? value : Parent.ToLocal(value); }
    public Quaternion WorldTurn
    {
        get => Parent == null ? pose.Turn : Quaternion.Normalize(Parent.WorldTurn * pose.Turn);
        set => Turn = Parent == null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.WorldTurn) * value);
    }
    public Vector3 WorldAngles { get => World.Angles(WorldTurn); set => WorldTurn = World.Turn(value); }
    public Vector3 WorldScale => Parent == null ? pose.Scale : Parent.WorldScale * pose.Scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldTurn);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldTurn);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldTurn);

    /// <summary>From within to the world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            if (isStale)
            {
                matrix = Parent == null ? pose.Matrix : pose.Matrix * Parent.Matrix;
                isStale = false;
            }
            return ref matrix;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    public Vector3 ToLocal(Vector3 point)
    {
        if (Matrix4x4.Invert(Matrix, out var back)) return Vector3.Transform(point, back);
        return Vector3.Transform(point - WorldAt, Quaternion.Conjugate(WorldTurn)); // flattened to nothing: the turn alone
    }

    // ---- family

    /// <summary>A child by name or path, also if it is off.</summary>
    public SceneObject this[string path] =>
        Find(path) ?? throw new ArgumentException($"{Name} has no \"{path}\". It has: {string.Join(", ", children.Select(child => child.Name))}.");

    public SceneObject? Find(string path)
    {
        int end = path.IndexOf('/');
        var name = end < 0 ? path.AsSpan() : path.AsSpan(0, end);
        foreach (var child in children)
        {
            if (child.IsDestroyed || !name.SequenceEqual(child.Name)) continue;
            if (end < 0) return child;
            if (child.Find(path[(end + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>The first one below with this name, however deep; self first.</summary>
    public SceneObject? FindBelow(string name, bool withInactive = true)
    {
        if (!withInactive && !IsOn) return null;
        if (Name == name) return this;
        foreach (var child in children)
            if (child.FindBelow(name, withInactive) is { } found) return found;
        return null;
    }

    /// <summary>The place among its siblings.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? Scene?.Things.IndexOf(this) ?? 0;
        set
        {
            var row = Parent?.children ?? Scene?.Things;
            if (row == null || IsDestroyed) return;
            row.Remove(this);
            row.Insert(Math.Clamp(value, 0, row.Count), this);
        }
    }

    /// <summary>Null: to the top of its scene. Keeps the place in the world, or the values within the parent.</summary>
    public void MoveUnder(SceneObject? parent, bool keepPlace = true)
    {
        if (IsDestroyed || parent is { IsDestroyed: true }) return;
        for (var up = parent; up is not null; up = up.Parent)
            if (ReferenceEquals(up, this)) throw new ArgumentException($"{Name} can't hang below itself.");
        var place = Place;
        var scene = parent is null ? Scene : parent.Scene;
        (Parent?.children ?? Scene?.Things)?.Remove(this);
        Parent = parent;
        (parent is null ? scene?.Things : parent.children)?.Add(this);
        if (keepPlace) Place = place;
        else Moved();
        foreach (var component in components) component.Hung(keepPlace);
        Enter(scene);
    }

    public SceneObject Add(SceneObject child)
    {
        child.MoveUnder(this, keepPlace: false);
        return child;
    }

    /// <summary>Stays when the scene changes, with all below it.</summary>
    public void KeepAcrossScenes()
    {
        if (Parent is not null) MoveUnder(null);
        Game.Current.Scenes.Keeper.Add(this);
    }

    // ---- components

    /// <summary>Answers the component; in a running scene its Created has run by then.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.Object is not null) throw new ArgumentException($"{typeof(T).Name} already belongs to {component.Object.Name}: make another one.");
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

    public T Add<T>() where T : Component, new() => Add(new T());
    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type, nonPublic: true)!);

    /// <summary>By class, base class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components) if (component is T wanted) return wanted;
        return null;
    }

    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>Self first, depth first.</summary>
    public T? GetBelow<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !IsOn) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children) if (child.GetBelow<T>(withInactive) is { } found) return found;
        return null;
    }

    public void AllBelow<T>(List<T> into, bool withInactive = false) where T : class
    {
        if (!withInactive && !IsOn) return;
        foreach (var component in components) if (component is T wanted) into.Add(wanted);
        foreach (var child in children) child.AllBelow(into, withInactive);
    }

    public List<T> AllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        AllBelow(found, withInactive);
        return found;
    }

    /// <summary>Calls an operation by name on all components; none at all is fine. Only for names in our own code and data.</summary>
    public void Tell(string operation, object? argument = null)
    {
        for (int i = 0; i < components.Count; i++) Messages.Call(components[i], operation, argument);
    }

    public void SetLayer(int layer, bool below = false)
    {
        Layer = layer;
        if (below) foreach (var child in children) child.SetLayer(layer, true);
    }

    public void SetLayer(string name, bool below = false) => SetLayer(Layers.Number(name), below);

    // ---- end and copy

    /// <summary>At the end of the frame, or after some seconds of scaled time.</summary>
    public void Destroy(float after = 0) => Game.Current.Remove(this, after);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        (Parent?.children ?? Scene?.Things)?.Remove(this);
        Die();
    }

    /// <summary>With the pose, names and flags of now; under the same parent unless another is given.</summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copier = new Copier();
        var copy = copier.MakeTree(this);
        copier.FillTree(this);
        copy.Name = Name + "(Clone)";
        var target = parent ?? Parent;
        if (target is not null) copy.MoveUnder(target, keepPlace: false);
        else (Scene ?? Scenes.Active).Add(copy);
        return copy;
    }

    public override string ToString() => Name;

    // ---- inside

    internal SceneObject Bare() => new(Name) { Tag = Tag, Layer = Layer, pose = pose, isStale = true, IsOn = IsOn };
    internal void Release(Component component) => components.Remove(component);

    private void Moved()
    {
        if (isStale) return; // then all below are stale, too
        isStale = true;
        foreach (var child in children) child.Moved();
    }

    /// <summary>Into a scene with all below; wakes what has slept so far.</summary>
    internal void Enter(Scene? scene)
    {
        SetScene(scene);
        Refresh();
    }

    private void SetScene(Scene? scene)
    {
        if (ReferenceEquals(Scene, scene)) return;
        Scene = scene;
        foreach (var child in children) child.SetScene(scene);
    }

    internal void Refresh()
    {
        if (IsDestroyed) return;
        bool active = IsOn && Scene is { IsAwake: true } && (Parent is null || Parent.IsActive);
        if (active == IsActive) return;
        var touched = Game.Current.Borrow();
        SetActive(active, touched);
        Switch(touched, active);
    }

    /// <summary>All that stands in a scene, as one.</summary>
    internal static void Wake(List<SceneObject> things)
    {
        var touched = Game.Current.Borrow();
        foreach (var thing in things) if (thing.IsOn) thing.SetActive(true, touched);
        Switch(touched, active: true);
    }

    /// <summary>All flags are set: now Created of whatever is new, then the switching hooks.</summary>
    private static void Switch(List<Component> touched, bool active)
    {
        if (active)
        {
            Sort(touched);
            for (int i = 0; i < touched.Count; i++)
                if (touched[i].Object.IsActive) touched[i].Create();
        }
        for (int i = 0; i < touched.Count; i++)
        {
            if (!active) touched[i].ObjectWentOff();
            touched[i].Refresh();
        }
        Game.Current.Return(touched);
    }

    private void SetActive(bool active, List<Component> touched)
    {
        IsActive = active;
        touched.AddRange(components);
        foreach (var child in children)
            if (child.IsOn && child.IsActive != active) child.SetActive(active, touched);
    }

    private static void Sort(List<Component> components)
    {
        for (int i = 1; i < components.Count; i++) // stable, and nearly always in order already
        {
            var one = components[i];
            int at = i;
            for (; at > 0 && components[at - 1].Traits.Order > one.Traits.Order; at--) components[at] = components[at - 1];
            components[at] = one;
        }
    }

    internal void Die()
    {
        if (IsDestroyed) return;
        var all = Game.Current.Borrow();
        Collect(all);
        for (int i = 0; i < all.Count; i++) all[i].Die();
        Game.Current.Return(all);
        Bury();
    }

    private void Collect(List<Component> into)
    {
        into.AddRange(components);
        foreach (var child in children) child.Collect(into);
    }

    private void Bury()
    {
        IsActive = false;
        IsDestroyed = true;
        foreach (var child in children) child.Bury();
    }
}
