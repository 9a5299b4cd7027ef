namespace Kitchen.Stages.Wok;

/// <summary>The egg in the pan as it is seen: it lies against the pan wherever it is pushed, and looks more torn after each tear.</summary>
public sealed class EggSheet : Component
{
    private const float Roundness = 0.3f; // radius of the ball that would fit into the pan
    private const float Slowness = 0.1f; // seconds until it has come to the finger

    public required EggTearing Tearing { get; init; }
    public required SceneObject[] Sheets { get; init; }

    private Vector3 middle,
        way;
    private int shown;

    protected override void FirstFrame() => middle = Object.WorldAt;

    protected override void AfterUpdate()
    {
        if (shown != Tearing.curStage && Tearing.curStage < Sheets.Length)
        {
            Sheets[shown].IsOn = false;
            Sheets[shown = Tearing.curStage].IsOn = true;
        }
        way = Vector3.Lerp(way, Tearing.Object.WorldAt - middle, Math.Min(Time.Delta / Slowness, 1));
        float far = new Vector2(way.X, way.Z).Length();
        var turn =
            far == 0
                ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(new(-way.Z / far, 0, way.X / far), far / Roundness);
        Object.WorldTurn = turn;
        Object.WorldAt = middle + Roundness * (Vector3.UnitY - Vector3.Transform(Vector3.UnitY, turn));
    }
}
