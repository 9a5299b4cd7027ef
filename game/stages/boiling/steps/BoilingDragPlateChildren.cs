using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

/// <summary>All food of a plate, carried at once. Over the pot, or its net, it falls in.</summary>
public sealed class BoilingDragPlateChildren : PlaneDragging, ICommonStep
{
    // how the pieces hop in boiling water
    private const float HopForce = 25;
    private const float HopSpeed = 1.5f;

    // within each other they would burst apart
    private const float Layer = 0.008f; // each falls from higher up
    private const float Wider = 0.5f; // than on their plate, as a share of the way from its middle

    public bool StepCompleted { get; private set; }

    private BoilingStageController controller = null!;
    private Collider dropCol = null!;

    protected override void Created() => Draggable = false;

    public void StartStep(object controller)
    {
        this.controller = (BoilingStageController)controller;
        dropCol = this.controller.DropCollider!;
        SetDraggingPlane(this.controller.dragPlaneObj);
        Draggable = true;
    }

    protected override void OnDragging()
    {
        if (!FFU.DoRaycastFromMouseAll(dropCol))
            return;
        var finger = Object.WorldAt;
        Object.WorldAt = dropCol.Bounds.Middle with { Y = finger.Y };
        var way = Object.WorldAt - finger;
        for (float height = 0; Object.Children is [var piece, ..]; height += Layer)
            Drop(piece, way, height);
        (StepCompleted, Draggable) = (true, false);
        OnMouseButtonUp();
        Tweens.Stop(Object, complete: true);
        Object.WorldAt = origin;
    }

    /// <summary>`way`: it has just gone from the finger to the middle of the pot.</summary>
    private void Drop(SceneObject piece, Vector3 way, float height)
    {
        var from = piece.WorldAt - way;
        var aside = (piece.WorldAt - Object.WorldAt) with { Y = 0 };
        piece.MoveUnder(dropCol.Object);
        if (piece.Get<Body>() is { } body)
        {
            piece.WorldAt += height * Vector3.UnitY + Wider * aside;
            body.IsHeld = false;
            piece.Add(
                new StirFryFoodShake
                {
                    stirfryRandomForceMultiplier = HopForce,
                    speed = HopSpeed,
                    stirfryRandomForceSwitch = true, // the fire burns already
                }
            );
        }
        piece.Get<IBoilingDetailedIngredient>()?.OnPlace(controller);
        piece.FlyFrom(from);
    }
}
