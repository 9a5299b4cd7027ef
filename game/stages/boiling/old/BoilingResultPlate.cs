namespace Kitchen.Stages.Boiling;

/// <summary>A plate that slides in beside the pot. The game celebrates with the food in its net instead.</summary>
public sealed class BoilingResultPlate : Component
{
    private const float SlideTime = 0.5f; // seconds
    private static readonly Vector3 outside = new(-1, 0, 0); // to the right

    private BoilingStageController? ctrl;

    public void Init(BoilingStageController controller)
    {
        ctrl = controller;
        Object.MoveUnder(ctrl.dishTrans, keepPlace: false);
        Object.At = outside;
    }

    public void MoveIn() => Object.MoveLocalTo(Vector3.Zero, SlideTime);

    public void MoveOut() => Object.MoveLocalTo(outside, SlideTime);
}
