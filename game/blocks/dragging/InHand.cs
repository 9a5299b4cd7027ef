namespace Kitchen.Blocks.Dragging;

/// <summary>
/// What a finger carries. It follows at its own distance from the camera; let go beside its goal it flies home with a sound.
/// </summary>
public sealed class InHand
{
    public const float Nearer = 0.8f; // than it lay, so that it hangs over everything else

    private SceneObject? thing;
    private int finger;

    public bool IsHeld => thing != null;
    public float Distance { get; private set; } // from the camera
    public Vector3 Origin { get; private set; } // where it was taken
    public Vector3 Home { get; private set; } // the same within its parent, which may still be on its way

    /// <summary>The main camera unless given.</summary>
    public Camera Eye
    {
        get => field.Alive() ?? Scenes.Active.Camera;
        set;
    } = null!;

    public float DistanceTo(SceneObject thing) => Vector3.Distance(thing.WorldAt, Eye.Object.WorldAt);

    /// <summary>`rises`: unless somebody else lets it be seen coming to the finger.</summary>
    public void Take(SceneObject thing, Vector2 at, float? distance = null, bool rises = true)
    {
        this.thing = thing;
        (Origin, Home) = (thing.WorldAt, thing.At);
        Distance = distance ?? Nearer * DistanceTo(thing);
        Follow(at);
        if (rises)
            thing.Rise(Origin);
    }

    public void Follow(Vector2 at)
    {
        if (IsHeld)
            thing!.WorldAt = Eye.FromScreen(new(at, Distance));
    }

    /// <summary>Answers whether the finger has brought it to its goal.</summary>
    public bool LetGo(Vector2 at, Collider goal)
    {
        bool isThere = IsHeld && goal.Hit(Eye.Ray(at), Eye.Far, out _);
        if (isThere)
            Leave();
        else
            GoHome();
        return isThere;
    }

    public void GoHome()
    {
        if (IsHeld)
            thing!.FlyBack(Home);
        Leave();
    }

    /// <summary>Somebody else has it now.</summary>
    public void Leave() => thing = null;

    // ---- for whoever feels all fingers: another one changes nothing

    public void Take(SceneObject thing, Touch touch, float? distance = null)
    {
        finger = touch.Finger;
        Take(thing, touch.At, distance);
    }

    public void Follow(Touch touch)
    {
        if (touch.Finger == finger)
            Follow(touch.At);
    }

    public bool LetGo(Touch touch, Collider goal) => touch.Finger == finger && LetGo(touch.At, goal);
}
