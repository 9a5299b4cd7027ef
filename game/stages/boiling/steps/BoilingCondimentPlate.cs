using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Boiling;

/// <summary>A tray with bottles for the pot.</summary>
public sealed class BoilingCondimentPlate : CondimentPlate, ICommonStep
{
    public bool StepCompleted { get; private set; }

    private BoilingStageController ctrl = null!;

    protected override void FirstFrame() => StartSteps(() => { });

    public void StartStep(object controller)
    {
        ctrl = (BoilingStageController)controller;
        Object.MoveUnder(ctrl.dishTrans, keepPlace: false);
        Object.At = Vector3.Zero;
        pourDetectionCollider = pourDetectionCollider.Alive() ?? ctrl.pot.dropCollider;
        base.FirstFrame();
    }

    protected override void OnAllComplete() => StepCompleted = true;
}
