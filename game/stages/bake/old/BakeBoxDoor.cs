namespace Kitchen.Stages.Bake.Old;

/// <summary>A door that was tried out with the keys C and O. The game's own door belongs to the oven's animator.</summary>
public sealed class BakeBoxDoor : Component
{
    private const float Wide = 90; // degrees
    private const float Step = 9; // a picture
    private const int Rest = 2; // pictures

    public required SceneObject point { get; init; } // on its hinge

    private Vector3 pointNext; // the hinge goes through both

    protected override void FirstFrame() => pointNext = point.WorldAt + Vector3.UnitX;

    protected override void Update()
    {
        if (!Game.IsForDevelopers)
            return;
        if (Keys.WentDown(Key.C))
            OpenDoor();
        if (Keys.WentDown(Key.O))
            CloseDoor();
    }

    public void OpenDoor() => Run(TurnBy(Wide));

    public void CloseDoor() => Run(TurnBy(-Wide));

    public void OpenDoorImmediate() => Turn(-Wide);

    private Routine TurnBy(float degrees)
    {
        for (float left = degrees; left != 0; )
        {
            float step = Math.Clamp(left, -Step, Step);
            Turn(step);
            left -= step;
            yield return null;
        }
        for (int i = 0; i < Rest; i++)
            yield return null;
    }

    private void Turn(float degrees)
    {
        var axis = Vector3.Normalize(point.WorldAt - pointNext);
        var turn = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));
        var hinge = point.WorldAt;
        Object.WorldAt = hinge + Vector3.Transform(Object.WorldAt - hinge, turn);
        Object.WorldTurn = turn * Object.WorldTurn;
    }
}
