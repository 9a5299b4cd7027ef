using Kitchen.Blocks.Bending;

namespace Kitchen.Stages.Shape;

/// <summary>
/// Garlic sauce on both halves of a served roll. Its material knows how far the pan has come round the dish: as soon as the pan
/// is past a half, sauce spreads there on the top and runs down.
/// </summary>
internal sealed class PouredSauce : Component
{
    public const string PanCameRound = "_Poured"; // 0 to 1

    private const float RunTime = 0.5f; // seconds
    private const float Spread = 0.4f; // of that time, before it runs down
    private const float Edge = 0.066f; // of the top
    private const float Lowest = 0.026f;

    /// <summary>The middle of each half, and how far the pan comes before its sauce begins.</summary>
    public required (Vector3 Middle, float After)[] Halves { get; init; }

    private SoftSheet sheet = null!;
    private Material look = null!;
    private float[] run = [];

    protected override void Created()
    {
        look = Object.Get<Renderer>()!.Material;
        run = new float[Halves.Length];
        sheet = Object.Add(new SoftSheet { Bend = (point, _) => Run(point) });
    }

    protected override void Update()
    {
        float round = look.GetNumber(PanCameRound),
            all = 0;
        for (int i = 0; i < run.Length; i++)
        {
            if (round > Halves[i].After)
                run[i] = Math.Min(run[i] + Time.Delta / RunTime, 1);
            all += run[i];
        }
        sheet.Progress = all;
    }

    private Vector3 Run(Vector3 point)
    {
        int half = 0;
        for (int i = 1; i < Halves.Length; i++)
            if (Vector3.DistanceSquared(point, Halves[i].Middle) < Vector3.DistanceSquared(point, Halves[half].Middle))
                half = i;
        var middle = Halves[half].Middle with { Y = point.Y };
        float wide = Ease.OutQuad.At(run[half] / Spread),
            down = Ease.InOutSine.At((run[half] - Spread) / (1 - Spread));
        return Vector3.Lerp(middle, point, wide) with { Y = Math.Max(point.Y, float.Lerp(Edge, Lowest, down)) };
    }
}
