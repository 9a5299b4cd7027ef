using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A knife that moves by itself and remembers where it met the food. Its way has to be bent: a straight one doesn't say how
/// the blade was held. On the board the child leads a `Knife`.
/// </summary>
public sealed class IngredientCutToolController : Component
{
    private const float LeadTime = 1; // seconds

    public required IngredientCutController cutController { get; init; }

    // in the world
    public Vector3 cuttingToolStartingPoint { get; private set; }
    public Vector3 cutStartingPoint { get; private set; }
    public Vector3 cutEndingPoint { get; private set; }

    private QPVMTweenPosition positionTweener = null!;

    protected override void Created()
    {
        positionTweener = Object.Get<QPVMTweenPosition>()!;
        Object.Get<Collider>()!.Entered += _ => cutStartingPoint = Object.WorldAt;
    }

    protected override void FirstFrame() => After(LeadTime, StartCutAnimation);

    public void StartCutAnimation()
    {
        cuttingToolStartingPoint = Object.WorldAt;
        positionTweener.Play();
    }

    /// <summary>For the end of its movement.</summary>
    public void OnCutAnimationFinishes()
    {
        cutEndingPoint = Object.WorldAt;
        cutController.CutIngredient(cutStartingPoint, cutEndingPoint, cuttingToolStartingPoint);
    }
}
