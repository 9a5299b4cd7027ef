namespace Kitchen.Blocks.Bending;

/// <summary>Sways the thing that a <see cref="BendObject"/> bends, to and fro between two angles.</summary>
public sealed class RandomBendController : Component
{
    // what `randomize` does: degrees at most, seconds
    private const float Spread = 5;
    private const float Quickest = 3;
    private const float Slowest = 10;

    public BendObject? bendObjectScript { get; private set; }
    public bool randomize { get; init; } // no two things sway alike

    // degrees
    public float xBendMinDegree { get; set; } = -20;
    public float xBendMaxDegree { get; set; } = 20;
    public float yBendMinDegree { get; set; } = -20;
    public float yBendMaxDegree { get; set; } = 20;
    public float zBendMinDegree { get; set; } = -20;
    public float zBendMaxDegree { get; set; } = 20;

    public bool useXBend { get; set; }
    public bool useYBend { get; set; } = true;
    public bool useZBend { get; set; } = true;

    /// <summary>Where it is between the angles, from 0 to 1, over the share of a round.</summary>
    public Curve bendCurve { get; init; } = new();
    public float bendDuration { get; set; } = 1; // seconds of a round
    public Vector3 targetDegree { get; private set; }

    private Running? restartRandomBendingIEnumerator;

    protected override void Created() => bendObjectScript = Object.Get<BendObject>();

    protected override void FirstFrame()
    {
        if (randomize)
            Run(Randomize(Spread, useX: false, useY: true, useZ: true, Quickest, Slowest));
        RestartRandomBending();
    }

    public void RestartRandomBending()
    {
        StopRandomBending();
        restartRandomBendingIEnumerator = Run(Sway());
    }

    public void StopRandomBending()
    {
        restartRandomBendingIEnumerator?.Stop();
        restartRandomBendingIEnumerator = null;
    }

    private Routine Randomize(float spread, bool useX, bool useY, bool useZ, float shortest, float longest)
    {
        xBendMinDegree += Chance.Real(-spread, spread);
        xBendMaxDegree += Chance.Real(-spread, spread);
        yBendMinDegree += Chance.Real(-spread, spread);
        yBendMaxDegree += Chance.Real(-spread, spread);
        zBendMinDegree += Chance.Real(-spread, spread);
        zBendMaxDegree += Chance.Real(-spread, spread);
        bendDuration = Chance.Real(shortest, longest);
        while (!useXBend && !useYBend && !useZBend)
        {
            int axis = Chance.Whole(1, 4);
            useXBend = axis == 1 && useX;
            useYBend = axis == 2 && useY;
            useZBend = axis == 3 && useZ;
            yield return null;
        }
    }

    private Routine Sway()
    {
        if (bendObjectScript.Alive() is not { } bender)
            yield break;
        while (!bender.isReady)
            yield return null;
        targetDegree = default;
        for (float time = 0; ; )
        {
            bender.SetBendingAxis(useXBend, useYBend, useZBend);
            float part = bendCurve.At(time / bendDuration);
            targetDegree = Vector3.Lerp(
                new(xBendMinDegree, yBendMinDegree, zBendMinDegree),
                new(xBendMaxDegree, yBendMaxDegree, zBendMaxDegree),
                part
            );
            bender.rotationVector = targetDegree;
            bender.BendImmediately();
            time += Time.Delta;
            if (time >= bendDuration)
                time -= bendDuration;
            yield return null;
        }
    }
}
