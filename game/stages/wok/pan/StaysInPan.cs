namespace Kitchen.Stages.Wok;

/// <summary>Keeps its place in the pan while that is tossed.</summary>
public sealed class StaysInPan : Component
{
    private SceneObject wok = null!;
    private Vector3 at;
    private Quaternion turn;

    protected override void FirstFrame()
    {
        wok = Object.GetAbove<StirFryController>()!.Object["wok"];
        (at, turn) = (wok.ToLocal(Object.WorldAt), Quaternion.Conjugate(wok.WorldTurn) * Object.WorldTurn);
    }

    protected override void AfterUpdate() =>
        (Object.WorldAt, Object.WorldTurn) = (wok.ToWorld(at), wok.WorldTurn * turn);
}
