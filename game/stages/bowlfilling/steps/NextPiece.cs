using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.BowlFilling;

/// <summary>The hand takes the next thing of a step to the bowl, until none is left.</summary>
internal sealed class NextPiece : Component, IBowlFiller
{
    public required string Voice { get; init; } // said when the step came, and again when the child rests

    /// <summary>Shows with a thing what to do at a point of the world.</summary>
    public Func<SceneObject, Vector3, SceneObject> Hand { get; init; } = (thing, to) => Glove.Carry(thing, to);

    public void SetBowl(IBowl bowl)
    {
        if (Object.Get<Guide>() != null)
            return; // a plate passes on what the stage tells everybody
        Object.Add(
            new Guide
            {
                Ways =
                [
                    new(() => Guide.Carried(Object), thing => Hand(thing, ((Component)bowl).Object.WorldAt), Voice)
                    {
                        Speaks = false,
                    },
                ],
            }
        );
    }
}
