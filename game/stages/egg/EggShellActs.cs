namespace Kitchen.Stages.Egg;

/// <summary>
/// How the egg moves: it leaps out of its cup, waits eagerly at the place where it is tapped, wobbles at each tap, opens above the
/// bowl, and its shell goes home.
/// </summary>
internal sealed class EggShellActs(SceneObject egg, SceneObject cup, Pose waits, SceneObject aboveBowl)
{
    // seconds of each movement
    private const float Come = 0.7f;
    private const float Wait = 1.8f;
    private const float Wobble = 0.55f;
    private const float Break = 1.15f;

    // seconds after the third tap
    private const float Leapt = 0.28f;
    private const float Opened = 0.4f;
    private const float GoesHome = 0.75f;
    private const float HopHeight = 0.022f;
    private const float LeapHeight = 0.1f;
    private static readonly Pose stacked = new(new(0, 0.094f, 0), World.Turn(new(172, 40, 0)), new(0.93f)); // the upper half in the lower one

    private readonly SceneObject top = egg["egg_top"],
        bottom = egg["egg_bottom"];
    private readonly SceneObject[] cracks = [egg["egg_crack_0"], egg["egg_crack_1"], egg["egg_crack_2"]];
    private readonly Pose closed = egg["egg_top"].Pose,
        topOpen = egg["egg_top_open"].Pose,
        bottomOpen = egg["egg_bottom_open"].Pose;

    public AnimatorStates States()
    {
        var states = new AnimatorStates();
        Add("Reset", new("come", Come, (_, time) => Leave(time / Come)));
        states.Add(new("wait", new("wait", Wait, (_, time) => Await(time)) { Loops = true })).Go("Reset", "wait");
        Add("Tap1", new("tap", Wobble, (_, time) => Shake(time, tap: 1)));
        Add("Tap2", new("tap", Wobble, (_, time) => Shake(time, tap: 2)));
        Add(
            "Tap3",
            new Clip("break", Break, (_, time) => Open(time))
                .At(Leapt, nameof(EggShellModelController.OnEggBreaks))
                .At(
                    Leapt + EggShellModelController.FallTime,
                    nameof(EggShellModelController.OnBreakEggAnimationFinished)
                )
        );
        return states;

        void Add(string name, Clip clip) => states.Add(new(name, clip)).Go(null, name, trigger: name);
    }

    /// <summary>From its cup.</summary>
    private void Leave(float part)
    {
        Show(broken: 0);
        Stand(0, tilt: 20 * MathF.Sin(part * MathF.PI), squash: 0);
        float way = Ease.InOutSine.At(part);
        egg.At =
            Vector3.Lerp(cup.At, waits.At, way)
            + Vector3.UnitY
                * (LeapHeight * MathF.Sin(way * MathF.PI) * Math.Min(Vector3.Distance(cup.At, waits.At), 1));
        egg.Scale = Vector3.Lerp(Vector3.One, waits.Scale, way);
    }

    /// <summary>A little hop now and then: touch me!</summary>
    private void Await(float time)
    {
        Show(broken: 0);
        float hop = Math.Clamp((time - Wait + 0.5f) / 0.5f, 0, 1),
            high = MathF.Sin(hop * MathF.PI);
        Stand(HopHeight * high, tilt: 9 * MathF.Sin(hop * MathF.Tau), squash: 0.05f * MathF.Sin(hop * MathF.Tau));
    }

    private void Shake(float time, int tap)
    {
        Show(broken: tap);
        float part = time / Wobble,
            calm = (1 - part) * (1 - part);
        Stand(
            0,
            tilt: (12 + 4 * tap) * MathF.Sin(part * MathF.Tau * 2.5f) * calm,
            squash: -0.16f * MathF.Cos(part * MathF.Tau * 2) * calm
        );
        var crack = cracks[tap - 1];
        crack.Scale = new(1 + 0.12f * calm);
    }

    private void Open(float time)
    {
        Show(broken: time < Leapt ? 3 : 0);
        float there = Ease.OutQuad.At(time / Leapt),
            back = Ease.InOutQuad.At((time - GoesHome) / (Break - GoesHome));
        float way = there - back,
            open = Ease.OutBack.At((time - Leapt) / (Opened - Leapt));
        var from = back > 0 ? cup.At : waits.At;
        egg.At = Vector3.Lerp(from, aboveBowl.At, way) + Vector3.UnitY * LeapHeight * MathF.Sin(way * MathF.PI);
        egg.Turn = World.Turn(new(0, 0, 25 * MathF.Sin(there * MathF.PI)));
        egg.Scale = Vector3.Lerp(waits.Scale, Vector3.One, there);
        top.Pose = Pose.Blend(Pose.Blend(closed, topOpen, open), stacked, back);
        bottom.Pose = Pose.Blend(Pose.Blend(closed, bottomOpen, open), closed, back);
    }

    /// <summary>`squash`: so much wider than high.</summary>
    private void Stand(float high, float tilt, float squash)
    {
        egg.Pose = new(
            waits.At + Vector3.UnitY * high,
            World.Turn(new(0, 0, tilt)),
            waits.Scale * new Vector3(1 + squash / 2, 1 - squash, 1 + squash / 2)
        );
        (top.Pose, bottom.Pose) = (closed, closed);
    }

    private void Show(int broken)
    {
        for (int i = 0; i < cracks.Length; i++)
            cracks[i].IsOn = i < broken;
    }
}
