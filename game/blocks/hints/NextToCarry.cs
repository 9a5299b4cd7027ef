namespace Kitchen.Blocks.Hints;

/// <summary>
/// Several things wait on a plate to be carried to the same place: the hand shows it with the first one, and when that has left
/// with the next. The line is spoken once, and again when the child rests.
/// </summary>
public sealed class NextToCarry : Component
{
    public required Func<SceneObject?> Pieces { get; init; } // its children are carried
    public required Func<Vector3> Target { get; init; } // a point of the world
    public required string Voice { get; init; }
    public Vector3 Offset { get; init; } // where a piece is taken, from its own place

    private SceneObject? shown,
        prompt;
    private bool hasSpoken;

    protected override void Update()
    {
        var next = Pieces().Alive() is { Children: [var first, ..] } ? first : null;
        if (next == shown || Pointer.IsDown)
            return;
        Stop();
        if (next == null)
            return;
        shown = next;
        prompt = Scene.Add(Prompt.Create(Glove.Carry(next, Target(), Offset), Voice, speaks: !hasSpoken));
        hasSpoken = true;
    }

    protected override void SwitchedOff() => Stop();

    private void Stop()
    {
        prompt.Alive()?.Destroy();
        (prompt, shown) = (null, null);
    }
}
