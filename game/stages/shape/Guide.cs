using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Shape;

/// <summary>
/// The hand shows what can be done now: the first way that has a thing for it. Its line is spoken when it begins, and again when
/// the child rests.
/// </summary>
internal sealed class Guide : Component
{
    public sealed record Way(Func<SceneObject?> Thing, Func<SceneObject, SceneObject> Hand, string Voice)
    {
        public bool Speaks { get; init; } = true; // else only when the child rests
    }

    public required Way[] Ways { get; init; }

    private SceneObject? shown,
        prompt;
    private Way? last;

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
        SceneObject? next = null;
        Way? way = null;
        for (int i = 0; next == null && i < Ways.Length; i++)
            next = (way = Ways[i]).Thing().Alive();
        if (next == shown && (next == null || way == last))
            return;
        Stop();
        if (next == null)
            return;
        shown = next;
        prompt = Scene.Add(Prompt.Create(way!.Hand(next), way.Voice, speaks: way.Speaks && way != last));
        last = way;
    }

    protected override void SwitchedOff() => Stop();

    private void Stop()
    {
        prompt.Alive()?.Destroy();
        (prompt, shown) = (null, null);
    }
}
