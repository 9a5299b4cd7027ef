namespace Kitchen.Stages.Wok;

/// <summary>Three marks that wander round each other, for noodles to follow. Nests in the pan follow the finger instead.</summary>
public sealed class KuanfenStirController : Component
{
    private const float Period = 1; // seconds until the speeds change
    private const float Slower = 5; // so many times is the outer mark

    // degrees a second
    public required float markerRotateLowerBound { get; init; }
    public required float markerRotateUpperBound { get; init; }

    private SceneObject marker1 = null!,
        marker2 = null!,
        marker3 = null!;
    private Running? wandering;

    protected override void Created() =>
        (marker1, marker2, marker3) = (Object["Marker1"], Object["Marker2"], Object["Marker3"]);

    protected override void FirstFrame() => StartRandomSimulation();

    public void StartRandomSimulation()
    {
        wandering?.Stop();
        wandering = Run(Wander());
    }

    private Routine Wander()
    {
        while (true)
        {
            float inner = Chance.Real(markerRotateLowerBound, markerRotateUpperBound),
                outer = Chance.Real(markerRotateLowerBound, markerRotateUpperBound) / Slower;
            for (float time = 0; time < Period; time += Time.Delta)
            {
                Circle(marker2, marker1, inner * Time.Delta);
                Circle(marker3, marker2, outer * Time.Delta);
                yield return null;
            }
            yield return null;
        }
    }

    private static void Circle(SceneObject mark, SceneObject around, float degrees)
    {
        var turn = World.Turn(new(0, degrees, 0));
        mark.WorldAt = around.WorldAt + Vector3.Transform(mark.WorldAt - around.WorldAt, turn);
        mark.WorldTurn = turn * mark.WorldTurn;
    }
}
