using Kitchen.Blocks.Noodles;

namespace Kitchen.Stages.Noodles;

/// <summary>The press at work: dough goes in behind, noodles come out in front, slide down and pile up.</summary>
internal sealed class PressActs
{
    public const float FinishTime = 1.8f; // seconds

    // shares of the pressing
    private const float FirstOut = 0.04f;
    private const float FirstDown = 0.2f;
    private const float DoughLeft = 0.25f; // it goes in while they finish

    private const float Rounds = 5; // of the rollers
    private const float Way = 0.27f; // from the rollers to the pile
    private const float Across = 0.36f;
    private const float Narrower = 42; // degrees between the outermost ones
    private const float Apart = 1.35f; // how wide they fall
    private const float Loops = 0.6f; // they fall in loose ones; 1 is a nest
    private const float Pile = 7.6f; // its height, in thicknesses of a noodle: in a lower one they would run into each other
    private static readonly Vector3 slideEnd = new(0, 0.035f, -0.1f); // from the pile

    private readonly SceneObject dough;
    private readonly SceneObject[] rollers;
    private readonly Quaternion[] rest;

    public SceneObject[] Strands { get; }
    public NoodleNest Nest { get; }

    /// <summary>`machine` has the parts that move; the noodles fall where `pile` is.</summary>
    public PressActs(SceneObject machine, SceneObject pile, NoodleKind kind, int strands)
    {
        dough = machine["noodles_dough"];
        rollers = [machine["noodles_roller_0"], machine["noodles_roller_1"]];
        rest = [.. rollers.Select(roller => roller.Turn)];
        Strands = HangingNoodles.Create(machine["noodles_out"], kind, strands, Across, Way, Narrower);
        Nest = new()
        {
            Kind = kind,
            High = Pile * kind.Thick,
            From = slideEnd,
            Piled = 0,
        };
        pile.Add(NoodleNest.Create(Nest));
        Press(0);
    }

    /// <summary>`part`: of all that there is to press.</summary>
    public void Press(float part)
    {
        HangingNoodles.Show(Strands, Math.Clamp((part - FirstOut) / (FirstDown - FirstOut), 0, 1), 0, Way);
        Nest.Piled = 0.8f * Math.Clamp((part - FirstDown) / (1 - FirstDown), 0, 1);
        (Nest.Wide, Nest.Curl) = (Apart, Loops);
        Work(part, 1 - (1 - DoughLeft) * part);
    }

    /// <summary>The last ones slide down, and all curl up.</summary>
    public void Finish(float part)
    {
        float down = Ease.InQuad.At(Math.Clamp(part / 0.45f, 0, 1));
        HangingNoodles.Show(Strands, 1, down, Way);
        Nest.Piled = 0.8f + 0.2f * Math.Clamp(part / 0.6f, 0, 1);
        Nest.Wide = float.Lerp(Apart, 1, Ease.InOutSine.At(Math.Clamp((part - 0.3f) / 0.6f, 0, 1)));
        Nest.Curl = float.Lerp(Loops, 1, Ease.InOutSine.At(Math.Clamp((part - 0.25f) / 0.7f, 0, 1)));
        Work(1 + 0.1f * Math.Min(part, 0.4f), DoughLeft * (1 - Math.Min(part * 4, 1)));
    }

    private void Work(float turned, float doughLeft)
    {
        dough.IsOn = doughLeft > 0;
        dough.Scale = new(1, 1, Math.Max(doughLeft, 0.01f));
        for (int i = 0; i < rollers.Length; i++)
            rollers[i].Turn = rest[i] * World.Turn(new((i == 0 ? 360 : -360) * Rounds * turned, 0, 0));
    }
}
