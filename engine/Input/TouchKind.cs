namespace Engine;

/// <summary>One kind of touch event: who handles it and how to tell them.</summary>
internal sealed class TouchKind
{
    public static readonly TouchKind Press = Of<IPressed>(
            static (one, touch) => one.Pressed(touch),
            static area => area.Pressed
        ),
        Release = Of<IReleased>(static (one, touch) => one.Released(touch), static area => area.Released),
        Click = Of<IClicked>(static (one, touch) => one.Clicked(touch), static area => area.Clicked),
        Select = Of<ISelected>(static (one, touch) => one.Selected(touch), static area => area.Selected),
        BeginDrag = Of<IDragBegun>(static (one, touch) => one.DragBegun(touch), static area => area.DragBegun),
        Drag = Of<IDragged>(static (one, touch) => one.Dragged(touch), static area => area.Dragged),
        EndDrag = Of<IDragEnded>(static (one, touch) => one.DragEnded(touch), static area => area.DragEnded),
        Enter = Of<IEntered>(static (one, touch) => one.Entered(touch), static area => area.Entered),
        Leave = Of<ILeft>(static (one, touch) => one.Left(touch), static area => area.Left),
        Rub = new(static one => one is TouchArea { Rubbed: not null }, static (one, _) => ((TouchArea)one).Rubbed!());

    private static readonly TouchKind[] all =
    [
        Press,
        Release,
        Click,
        Select,
        BeginDrag,
        Drag,
        EndDrag,
        Enter,
        Leave,
        Rub,
    ];

    private readonly Func<Component, bool> handles;
    private readonly Action<Component, Touch> tell;

    private TouchKind(Func<Component, bool> handles, Action<Component, Touch> tell) =>
        (this.handles, this.tell) = (handles, tell);

    /// <summary>The object itself or the nearest one above it with a handler for this kind.</summary>
    public SceneObject? Handler(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
        for (int i = 0; i < thing.Components.Count; i++)
            if (thing.Components[i].IsActive && handles(thing.Components[i]))
                return thing;
        return null;
    }

    /// <summary>Does this very object answer fingers in any way?</summary>
    public static bool IsAnsweredBy(SceneObject thing)
    {
        for (int i = 0; i < thing.Components.Count; i++)
            foreach (var kind in all)
                if (thing.Components[i].IsActive && kind.handles(thing.Components[i]))
                    return true;
        return false;
    }

    /// <summary>To all handlers of one object.</summary>
    public void Send(SceneObject? to, in Touch touch)
    {
        if (to == null)
            return;
        for (int i = 0; i < to.Components.Count; i++)
        {
            var component = to.Components[i];
            if (!component.IsActive || !handles(component))
                continue;
            try
            {
                tell(component, touch);
            }
            catch (Exception error)
            {
                Log.Escaped(error);
            }
        }
    }

    private static TouchKind Of<T>(Action<T, Touch> tell, Func<TouchArea, Action<Touch>?> binding)
        where T : class =>
        new(
            one => one is TouchArea area ? binding(area) != null : one is T,
            (one, touch) =>
            {
                if (one is TouchArea area)
                    binding(area)!(touch);
                else
                    tell((T)(object)one, touch);
            }
        );
}
