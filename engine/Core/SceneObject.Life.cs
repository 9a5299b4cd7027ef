namespace Engine;

/// <summary>How it wakes, rests and ends, with all that belongs to it.</summary>
public sealed partial class SceneObject
{
    internal SceneObject Bare() =>
        new(Name)
        {
            Tag = Tag,
            Layer = Layer,
            pose = pose,
            isStale = true,
            IsOn = IsOn,
        };

    internal void Release(Component component) => components.Remove(component);

    /// <summary>Into a scene with all below; wakes what has slept so far.</summary>
    internal void Enter(Scene? scene)
    {
        SetScene(scene);
        Refresh();
    }

    private void SetScene(Scene? scene)
    {
        if (ReferenceEquals(Scene, scene))
            return;
        Scene = scene;
        foreach (var child in children)
            child.SetScene(scene);
    }

    internal void Refresh()
    {
        if (IsDestroyed)
            return;
        bool active = IsOn && Scene is { IsAwake: true } && (Parent is null || Parent.IsActive);
        if (active == IsActive)
            return;
        var touched = Game.Current.Borrow();
        SetActive(active, touched);
        Switch(touched, active);
    }

    /// <summary>All that stands in a scene, as one.</summary>
    internal static void Wake(List<SceneObject> things)
    {
        var touched = Game.Current.Borrow();
        foreach (var thing in things)
            if (thing.IsOn)
                thing.SetActive(true, touched);
        Switch(touched, active: true);
    }

    /// <summary>All flags are set: now Created of whatever is new, then the switching hooks.</summary>
    private static void Switch(List<Component> touched, bool active)
    {
        if (active)
        {
            Sort(touched);
            for (int i = 0; i < touched.Count; i++)
                if (touched[i].Object.IsActive)
                    touched[i].Create();
        }
        for (int i = 0; i < touched.Count; i++)
        {
            if (!active)
                touched[i].ObjectWentOff();
            touched[i].Refresh();
        }
        Game.Current.Return(touched);
    }

    private void SetActive(bool active, List<Component> touched)
    {
        IsActive = active;
        touched.AddRange(components);
        foreach (var child in children)
            if (child.IsOn && child.IsActive != active)
                child.SetActive(active, touched);
    }

    private static void Sort(List<Component> components)
    {
        for (int i = 1; i < components.Count; i++) // stable, and nearly always in order already
        {
            var one = components[i];
            int at = i;
            for (; at > 0 && components[at - 1].Traits.Order > one.Traits.Order; at--)
                components[at] = components[at - 1];
            components[at] = one;
        }
    }

    /// <summary>It is leaving, or hangs on something that is.</summary>
    internal bool LeavesSoon
    {
        get
        {
            for (var at = this; at is not null; at = at.Parent)
                if (at.IsLeaving)
                    return true;
            return false;
        }
    }

    internal void Die()
    {
        if (IsDestroyed)
            return;
        EndComponents();
        MarkDestroyed(); // nothing that is added from now on wakes
        EndComponents(); // what the first ones have added while they went
    }

    private void EndComponents()
    {
        var all = Game.Current.Borrow();
        Collect(all);
        for (int i = 0; i < all.Count; i++)
            all[i].Die();
        Game.Current.Return(all);
    }

    private void Collect(List<Component> into)
    {
        into.AddRange(components);
        foreach (var child in children)
            child.Collect(into);
    }

    private void MarkDestroyed()
    {
        IsActive = false;
        IsDestroyed = true;
        foreach (var child in children)
            child.MarkDestroyed();
    }

    /// <summary>After its end: whoever still holds one part of it keeps no others in memory.</summary>
    internal void Scatter()
    {
        foreach (var child in children)
            child.Scatter();
        children.Clear();
        components.Clear();
    }
}
