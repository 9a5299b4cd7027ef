namespace Kitchen.Stages.Wok;

/// <summary>How the pan tosses its food: down, up with its far side first, back onto the stove.</summary>
internal sealed class PanActs(SceneObject wok)
{
    private const float KnockTime = 0.35f; // seconds
    private const float Rattling = 3; // degrees
    private const int Later = 2; // frames
    private const float Seconds = 0.7f; // of a toss
    private const float High = 0.07f;
    private const float Far = 0.05f;
    private const float Tilt = 16;

    // below the food on its way up, and back before that comes down again
    private static readonly Curve lifts = Curve.Through((0, 0), (0.13f, -0.12f), (0.4f, 1), (0.7f, 0.08f), (1, 0));
    private static readonly Curve tilts = Curve.Through((0, 0), (0.15f, -0.35f), (0.42f, 1), (0.75f, -0.1f), (1, 0));

    private readonly Pose rest = wok.Pose;
    private float first,
        last = float.PositiveInfinity; // seconds into the toss
    private int frames;

    public AnimatorStates States() =>
        new AnimatorStates()
            .Still("rest")
            .Add(new Clip("toss", Seconds, (_, time) => Toss(Part(time))))
            .Add("knock", KnockTime, Rattle)
            .Go("rest", "knock", trigger: "Knock")
            .Go("knock", "rest")
            .Go(null, "toss", trigger: "Play")
            .Go("toss", "rest");

    /// <summary>The food begins to fly two frames later: on slow computers the pan would be lifted through it.</summary>
    private float Part(float time)
    {
        if (time <= last)
            frames = 0;
        if (frames++ < Later)
            first = time;
        last = time;
        return (time - first) / (Seconds - first);
    }

    private void Rattle(float part) =>
        wok.Turn = World.Turn(new(0, 0, Rattling * MathF.Sin(part * 3 * MathF.Tau) * (1 - part))) * rest.Turn;

    private void Toss(float part)
    {
        float lift = lifts.At(part);
        wok.At = rest.At + new Vector3(0, High * lift, -Far * lift);
        wok.Turn = World.Turn(new(Tilt * tilts.At(part), 0, 0)) * rest.Turn;
    }
}
