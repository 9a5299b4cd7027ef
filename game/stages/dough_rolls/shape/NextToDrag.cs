using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Shape;

/// <summary>
/// The hand shows the first thing that a finger may carry now. Each way's line is spoken when its first thing can be taken, and
/// again when the child rests.
/// </summary>
internal sealed class NextToDrag : Component
{
    /// <summary>`Things`: below this object they wait. `To`: a point of the world.</summary>
    public sealed record Way(Func<SceneObject?> Things, Func<Vector3> To, string Voice)
    {
        public Func<SceneObject, Vector3, SceneObject> Hand { get; init; } =
            static (thing, to) => Glove.Carry(thing, to);
        public Func<PlaneDragging, bool> Allowed { get; init; } = static _ => true;
    }

    public required Way[] Ways { get; init; }

    private readonly List<PlaneDragging> things = [];
    private PlaneDragging? shown;
    private SceneObject? prompt;
    private Way? spoken;

    protected override void Update()
    {
        var next = Find(out var way);
        if (next == shown)
            return;
        Stop();
        if (next == null)
            return;
        shown = next;
        prompt = Scene.Add(Prompt.Create(way!.Hand(next.Object, way.To()), way.Voice, speaks: way != spoken));
        spoken = way;
    }

    protected override void SwitchedOff() => Stop();

    private PlaneDragging? Find(out Way? found)
    {
        foreach (var way in Ways)
        {
            things.Clear();
            way.Things().Alive()?.AllBelow(things);
            foreach (var thing in things)
                if ((thing.CanDrag || thing == shown && thing.Draggable) && way.Allowed(thing))
                {
                    found = way;
                    return thing;
                }
        }
        found = null;
        return null;
    }

    private void Stop()
    {
        prompt.Alive()?.Destroy();
        (prompt, shown) = (null, null);
    }
}
