/*
 * Carries out what the touch receivers ask: it takes, moves and drops the food of a plate, and
 * turns the spoon. The steps learn of it through shared state: AddIngredientStep waits until
 * currentIngredientParent has no children left, StirStep until accumulatedStirRotation reaches its
 * limit.
 */
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Pot;

/// <summary>What fingers do: they carry all pieces of a plate at once, and turn the spoon.</summary>
public sealed partial class PotStageSubController
{
    private const float Reach = 100;
    private const int TurningFrames = 10; // of the food, after each step of the spoon

    private const float StirPause = 0.6f; // seconds from one sound to the next

    private float accumulatedStirRotation,
        heard; // when it was stirred

    /// <summary>The pieces that are offered now.</summary>
    public SceneObject? currentIngredientParent { get; private set; }
    /// <summary>
    /// Measured once, when the plate has arrived; it scales both the reach of a press and the depth
    /// at which food is held.
    /// </summary>
    public float currentIngredientParentDistanceToCamera { get; private set; }
    public InHand Hand { get; } = new();

    public void GrabIngredient(float x, float y)
    {
        Log.Info("GrabIngredient");
        Sounds.Take();
        // The zone over the pot counts only from a grab until a drop that succeeds.
        dropIngredientRaycastTarget.IsOn = true;
        foreach (var piece in currentIngredientParent!.Children)
            piece.Get<Body>()?.IsHeld = true;
        Hand.Take(currentIngredientParent, new Vector2(x, y), InHand.Nearer * currentIngredientParentDistanceToCamera);
    }

    public void UpdateCurrentIngredientPosition(float x, float y) => Hand.Follow(new Vector2(x, y));

    public void DropIngredient()
    {
        // A release after the plate was emptied ends here.
        if (currentIngredientParent.Alive() is not { Children.Count: > 0 } food)
            return;
        // The ray runs from the camera through the food, not the finger: food counts as over the
        // pot when it covers the opening as seen from the eye.
        var eye = Camera.Object.WorldAt;
        var target = dropIngredientRaycastTarget.Get<Collider>()!;
        if (
            !dropIngredientRaycastTarget.IsOn
            || !target.Hit(new(eye, Vector3.Normalize(food.WorldAt - eye)), Reach, out _)
        )
        {
            Log.Info("Set current ingredient parent position = zero");
            Hand.GoHome();
            return;
        }
        Hand.Leave();
        dropIngredientRaycastTarget.IsOn = false;
        var from = food.WorldAt;
        food.WorldAt = DropPosition.WorldAt;
        // MoveUnder takes each piece out of the list, so the first child is read anew until none
        // is left.
        while (food.Children is [var piece, ..])
        {
            // The parent has already jumped to the drop point, so its jump is taken back to find
            // where the piece was held. With the parent going from (1, 1, 1) to (0, 2, 0), a piece
            // now at (0.1, 2, 0) was held at (1.1, 1, 1).
            var held = piece.WorldAt + from - food.WorldAt;
            if (piece.Get<InThePot>() is { } place)
                piece.At += place.Near * Vector3.UnitZ;
            piece.FlyFrom(held);
            piece.Get<Body>()?.IsHeld = false;
            piece.Add<PotStageIngredientController>();
            piece.MoveUnder(resultingIngredientParent);
        }
        AudioManager.Play(Sfx.IntoTheWater, AudioPlayMode.Multiple);
        uiController!.SwitchAllUICollection(false);
    }

    public void UpdateStirerParentRotation(float angle)
    {
        Refusal.On(resultingIngredientParent).Succeeded();
        accumulatedStirRotation += angle;
        if (Time.Now - heard > StirPause)
        {
            heard = Time.Now;
            AudioManager.Play(Sfx.NoodlesAreStirred, AudioPlayMode.Multiple);
        }
        stirrerParent.Angles = new(0, -accumulatedStirRotation, 0);
        // Each step of the spoon sets the count again, so the food stops soon after the finger
        // does.
        resultingIngredientParentTR.playingFramesNumber = TurningFrames;
    }

    public void OnPointerInputReceived(bool isDown)
    {
        stirrerParent.IsOn = isDown;
        if (isDown)
            Refusal.On(resultingIngredientParent).BeginAnywhere();
    }
}

/// <summary>Where food swims: so far from the middle towards the child.</summary>
internal sealed class InThePot : Component
{
    public required float Near { get; init; }
}

/// <summary>Marks a piece that lies in the pot.</summary>
public sealed class PotStageIngredientController : Component
{
    public void StartRandomForce() { }
}
