using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.BowlFilling;

/// <summary>The hand takes the next thing of a step to the bowl, until none is left.</summary>
internal sealed class NextPiece : Component, IBowlFiller
{
    public required string Voice { get; init; } // said when the step came, and again when the child rests

    /// <summary>Shows with a thing what to do at a point of the world.</summary>
    public Func<SceneObject, Vector3, SceneObject> Hand { get; init; } = (thing, to) => Glove.Carry(thing, to);

    private readonly List<PlaneDragging> pieces = [];
    private SceneObject? bowl,
        prompt;
    private PlaneDragging? shown;

    public void SetBowl(IBowl bowl)
    {
        this.bowl = (bowl as Component)?.Object;
        Object.AllBelow(pieces);
    }

    protected override void Update()
    {
        PlaneDragging? next = null;
        foreach (var piece in pieces)
            if (piece.Object.IsActive && (piece.CanDrag || piece == shown && piece.Draggable))
            {
                next = piece;
                break;
            }
        if (next == shown)
            return;
        Stop();
        shown = next;
        if (next != null)
            prompt = Scene.Add(Prompt.Create(Hand(next.Object, bowl!.WorldAt), Voice, speaks: false));
    }

    protected override void SwitchedOff() => Stop();

    private void Stop()
    {
        prompt.Alive()?.Destroy();
        (prompt, shown) = (null, null);
    }
}
