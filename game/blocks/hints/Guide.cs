using Kitchen.Blocks.Dragging;

namespace Kitchen.Blocks.Hints;

/// <summary>
/// The hand shows what can be done now: the first way that has a thing for it. Its line is spoken when it begins, and again when
/// the child rests.
/// </summary>
public sealed class Guide : Component
{
    public sealed record Way(Func<SceneObject?> Thing, Func<SceneObject, SceneObject> Hand, string Voice)
    {
        public bool Speaks { get; init; } = true; // else only when the child rests
        public Func<int>? Left { get; init; } // with each thing that is taken the hand comes anew, whichever it was
    }

    public required Way[] Ways { get; init; }
    public bool WaitsForFinger { get; init; } // what comes next isn't shown while one is still busy

    private SceneObject? shown,
        prompt;
    private Way? last;
    private int left;

    /// <summary>All children of `things` are carried to the same place, one after the other. `grip`: where one is taken.</summary>
    public static Guide ToCarry(
        Func<SceneObject?> things,
        Func<Vector3> target,
        string voice,
        Vector3 grip = default
    ) =>
        new()
        {
            Ways =
            [
                new(
                    () => things().Alive() is { Children: [var first, ..] } ? first : null,
                    thing => Glove.Carry(thing, target(), grip),
                    voice
                )
                {
                    Left = () => things().Alive()?.Children.Count ?? 0,
                },
            ],
            WaitsForFinger = true,
        };

    /// <summary>The first thing below this one that a finger may carry.</summary>
    public static SceneObject? Carried(SceneObject? things, bool isWanted = true)
    {
        if (!isWanted || things is not { IsActive: true })
            return null;
        if (things.Get<PlaneDragging>() is { Draggable: true })
            return things;
        for (int i = 0; i < things.Children.Count; i++)
            if (Carried(things.Children[i]) is { } found)
                return found;
        return null;
    }

    protected override void Update()
    {
        if (WaitsForFinger && Pointer.IsDown)
            return;
        var (way, thing) = FindNext();
        int remain = way?.Left?.Invoke() ?? 0;
        if (thing == null ? prompt == null : thing == shown && way == last && remain == left)
            return;
        Stop();
        if (way == null || thing == null)
            return;
        (shown, left) = (thing, remain);
        prompt = Scene.Add(Prompt.Create(way.Hand(thing), way.Voice, speaks: way.Speaks && way != last));
        last = way;
    }

    private (Way? Way, SceneObject? Thing) FindNext()
    {
        foreach (var way in Ways)
            if (way.Thing().Alive() is { } thing)
                return (way, thing);
        return default;
    }

    protected override void SwitchedOff() => Stop();

    private void Stop()
    {
        prompt.Alive()?.Destroy();
        (prompt, shown) = (null, null);
    }
}
