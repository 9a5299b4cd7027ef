namespace Kitchen.Stages.Wok;

/// <summary>The bowl of egg pours by itself: it leaps to the pan, tips over, and goes back when it is empty.</summary>
internal sealed class BowlActs(SceneObject bowl, SceneObject stream)
{
    private const float Seconds = 2;
    public const float Arrives = 0.45f;
    private const float Tipped = 0.75f;
    private const float Empty = 1.45f;
    private const float Upright = 1.75f;

    // height of the way; degrees about z
    private const float Leap = 0.1f;
    private const float Tilt = -66;
    private const float Yaw = -75; // towards the child, or the bowl would hide what comes out
    private const float StreamLength = 0.28f; // of the model
    private static readonly Quaternion aside = World.Turn(new(0, Yaw, 0));
    private static readonly Vector3 abovePan = StoveSpots.Pan + Vector3.Transform(new(-0.19f, 0.23f, 0), aside),
        lip = new(0.168f, 0.155f, 0);

    private readonly Pose rest = bowl.Pose;
    private readonly SceneObject egg = bowl["dj_jidanyeti"];
    private readonly Vector3 full = bowl["dj_jidanyeti"].At;

    public AnimatorStates States() =>
        new AnimatorStates()
            .Still("rest")
            .Add(new Clip("pour", Seconds, (_, time) => Pour(time)))
            .Go(null, "pour", trigger: "Play")
            .Go("pour", "rest");

    private void Pour(float time)
    {
        float there = Part(time, 0, Arrives) - Part(time, Upright - 0.1f, Seconds),
            tip = Part(time, Arrives - 0.1f, Tipped) - Part(time, Empty, Upright);
        bowl.At = Vector3.Lerp(rest.At, abovePan, there) + Vector3.UnitY * Leap * MathF.Sin(there * MathF.PI);
        bowl.Turn = World.Turn(new(0, Yaw * there, 0)) * World.Turn(new(0, 0, Tilt * tip)) * rest.Turn;

        float left = 1 - Part(time, Tipped, Empty);
        egg.Scale = new(left);
        egg.At = full - new Vector3(0, 0.03f * (1 - left), 0);

        stream.IsOn = time > Tipped - 0.08f && time < Empty + 0.1f;
        (stream.At, stream.Turn) = (bowl.ToWorld(lip), aside);
        stream.Scale = new(1, (stream.At.Y - StoveSpots.Pan.Y) / StreamLength, 1);
    }

    private static float Part(float time, float from, float to) => Ease.InOutSine.At((time - from) / (to - from));
}
