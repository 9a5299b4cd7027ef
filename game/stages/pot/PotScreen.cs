/*
 * Builds the touch layer of the pot stage: one screen-filling area for carrying food and one for
 * turning the spoon. In each area a child object catches the finger, while the area itself holds
 * the receiver and the hints. The receivers keep no state: they pass touches on to
 * PotStageSubController.instance, which moves food and spoon. Create hands both areas to
 * PotStageUIMainController under the step names with which the stage later shows them.
 */
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Pot;

/// <summary>The interface of the pot.</summary>
public sealed class PotStageUIMainController : StageScreenController<PotStageUIMainController>;

/// <summary>Carries the food that is offered.</summary>
public sealed class PotDragUIController : SlideInputReceiver
{
    private static PotStageSubController? Pot => PotStageSubController.instance;
    private static bool isGrabbing => Pot?.Hand.IsHeld == true;

    protected override void Update()
    {
        base.Update();
        // The plate is offered, not the food node on it. Alive drops a plate that was destroyed
        // meanwhile.
        if (Pot?.currentIngredientParent.Alive() is { Parent: { } plate })
            Grip.Offer(plate);
    }

    public override void OnTouchInputReceived(bool isDown, Touch eventData, SceneObject sender, int inputID)
    {
        base.OnTouchInputReceived(isDown, eventData, sender, inputID);
        if (Pot is not { } pot || pot.currentIngredientParent.Alive() is not { } food)
            return;
        // A release is passed on even if no press had hit the plate; DropIngredient decides what
        // it means. A press takes the food only if its ray meets the plate's collider, within
        // twice the distance measured when the plate arrived.
        if (!isDown)
            pot.DropIngredient();
        else if (
            food.Parent!.Get<Collider>()!
                .Hit(Camera.Ray(eventData.At), 2 * pot.currentIngredientParentDistanceToCamera, out _)
        )
            pot.GrabIngredient(eventData.At.X, eventData.At.Y);
    }

    public override void OnSlideInputReceived(
        Touch eventData,
        float verticalDistance,
        float horizontalDistance,
        SceneObject sender,
        int inputID
    )
    {
        base.OnSlideInputReceived(eventData, verticalDistance, horizontalDistance, sender, inputID);
        // A slide that began beside the plate moves nothing.
        if (isGrabbing)
            Pot?.UpdateCurrentIngredientPosition(eventData.At.X, eventData.At.Y);
    }
}

/// <summary>Turns the spoon.</summary>
public sealed class PotStirUIController : SpinInputReceiver
{
    /// <summary>
    /// Only the latest angle is passed on, because the stage keeps its own sum and clears it for
    /// each stirring step.
    /// </summary>
    public override void OnSpinInputReceived(float lastSpinAngle, float accumulatedSpinAngle) =>
        PotStageSubController.instance?.UpdateStirerParentRotation(lastSpinAngle);

    public override void OnPointerInputReceived(bool isDown) =>
        PotStageSubController.instance?.OnPointerInputReceived(isDown);
}

internal static class PotScreen
{
    private const float HandRadius = 150;
    private const float ArrowSize = 0.44f;
    private const float ArrowHeight = 0.11f; // over the water

    public static SceneObject Create()
    {
        var screen = new SceneObject("PotScreen");
        screen.Add(new Canvas { Order = WholeScreen.BelowButtons });
        screen.Add(new Element());

        var drag = Area(screen, "DragUI", out var detector);
        detector.Add<SlideInputDetector>();
        drag.Add<PotDragUIController>();
        // The places are functions, so the stage is looked up when the hint needs it and not while
        // the screen is built.
        drag.Add(
            Guide.ToCarry(
                () => PotStageSubController.instance?.currentIngredientParent,
                () => PotStageSubController.instance!.Middle.WorldAt,
                Lines.IntoThePot
            )
        );

        var stir = Area(screen, "StirUI", out detector);
        // The detector gets no practical limit: StirStep decides when enough has been turned.
        // Arrow and glove below must show the same direction as spinDirection.
        detector.Add(
            new AroundThePot { spinDirection = SpinDirection.counterClockwise, rotationLimitation = float.MaxValue }
        );
        stir.Add<PotStirUIController>();
        stir.Add(
            new RoundArrow
            {
                Middle = () => PotStageSubController.instance?.Middle,
                Size = ArrowSize,
                Height = ArrowHeight,
                IsAnticlockwise = true,
            }
        );
        stir.Add(
            new Guide
            {
                Ways =
                [
                    new(
                        () => PotStageSubController.instance?.Middle,
                        middle => Glove.Circle(middle, HandRadius, isAnticlockwise: true),
                        Lines.StirThisWay
                    ),
                ],
            }
        );

        // These names must equal those that AddIngredientStep and StirStep pass to
        // SwitchUICollection.
        screen.Add(
            new PotStageUIMainController
            {
                cookingStepUICollectionArray =
                [
                    new() { stepName = "DragStep", uiRootElement = drag },
                    new() { stepName = "StirStep", uiRootElement = stir },
                ],
            }
        );
        return screen;
    }

    /// <summary>
    /// Returns the area for receivers and hints, and through `detector` the child that takes the
    /// finger.
    /// </summary>
    private static SceneObject Area(SceneObject screen, string name, out SceneObject detector)
    {
        var area = screen.Add(name);
        area.Add(new Element()).Cover();
        detector = area.Add("detector");
        detector.Add(new Element { TakesFinger = true }).Cover();
        detector.Add<ReachesToys>();
        return area;
    }

    /// <summary>A finger may circle anywhere on the screen: it counts around the pot.</summary>
    private sealed class AroundThePot : SpinInputDetector
    {
        public override void OnPointerDown(Touch touch)
        {
            // The detector moves to the pot's middle on the screen, keeping its own depth, before
            // the base class handles the touch. Without a stage it stays where it is.
            if (PotStageSubController.instance is { } pot)
                Object.WorldAt = Camera.ToScreen(pot.Middle.WorldAt) with { Z = Object.WorldAt.Z };
            base.OnPointerDown(touch);
        }
    }
}
