namespace Kelvo.Product;

/// <summary>Draws the low arc from where it stands to the landing place. Its curve stands at the world's middle.</summary>
public sealed class WelcomeJumpCurveMaker : Component
{
    private const float HandlePart = 0.25f;

    public required BezierCurve curve { get; init; }
    public required SceneObject landPosition { get; init; }
    public float height { get; init; } = 0.1f;

    protected override void Created()
    {
        curve.AddNode();
        curve.AddNode(new() { type = ConnectionType.Linked });
        curve.AddNode();
    }

    public void UpdateCurve()
    {
        Vector3 from = Object.WorldAt,
            to = landPosition.WorldAt,
            way = to - from;
        curve[0].origin = from;
        curve[1].origin = (from + to) / 2 + Vector3.UnitY * height;
        curve[1].handle0 = -way * HandlePart;
        curve[1].handle1 = way * HandlePart;
        curve[2].origin = to;
        curve.UpdateCurveData();
    }
}
