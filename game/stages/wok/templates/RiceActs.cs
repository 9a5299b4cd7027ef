namespace Kitchen.Stages.Wok;

/// <summary>How a ball of rice moves: it wobbles to the left, to the right or on the spot, and leaps high in a tossed pan.</summary>
internal sealed class RiceActs(SceneObject rice)
{
    private const float StirTime = 0.45f;
    private const float RollTime = 0.8f;
    private const float LandTime = 0.55f;

    // how far it is pushed; degrees
    private const float Aside = 0.05f;
    private const float Lean = 24;
    private const float Turn = 100;
    private const float LeapHeight = 0.26f;
    private const float DropHeight = 0.2f;

    public AnimatorStates States()
    {
        var states = new AnimatorStates().Still("normal");
        Add("stir", 0, StirTime, part => Push(part, -1));
        Add("stir", 1, StirTime, part => Push(part, 1));
        Add("stir", 2, StirTime, Spin);
        Add("roll", null, RollTime, Leap);
        Add("land", null, LandTime, Land);
        return states;

        void Add(string trigger, int? index, float seconds, Action<float> pose)
        {
            string name = trigger + index;
            states.Add(name, seconds, pose);
            states.Go(
                new(null, name)
                {
                    Trigger = trigger,
                    When = index == null ? null : animator => animator.Whole("index") == index,
                    Fade = 0,
                }
            );
            states.Go(name, "normal");
        }
    }

    private void Push(float part, int way)
    {
        float swing = MathF.Sin(part * MathF.PI),
            back = MathF.Sin(part * MathF.Tau) * (1 - part);
        Pose(
            new(way * Aside * swing, 0.02f * swing, 0),
            new(0, 20 * way * swing, -way * Lean * (swing + 0.4f * back)),
            0.06f * back
        );
    }

    private void Spin(float part) =>
        Pose(Vector3.Zero, new(0, Turn * Ease.InOutSine.At(part), 0), 0.1f * MathF.Sin(part * MathF.Tau) * (1 - part));

    private void Leap(float part)
    {
        float air = Math.Clamp((part - 0.08f) / 0.72f, 0, 1),
            landed = Math.Clamp((part - 0.8f) / 0.2f, 0, 1);
        Pose(
            new(0, LeapHeight * 4 * air * (1 - air), 0),
            new(-360 * Ease.InOutSine.At(air), 0, 0),
            0.16f * MathF.Sin(landed * MathF.PI)
        );
    }

    private void Land(float part) =>
        Pose(
            new(0, DropHeight * (1 - Ease.InQuad.At(part / 0.5f)), 0),
            Vector3.Zero,
            0.2f * MathF.Sin(Math.Clamp(part - 0.5f, 0, 1) * MathF.Tau)
        );

    /// <summary>`flat`: so much wider than high.</summary>
    private void Pose(Vector3 at, Vector3 angles, float flat) =>
        rice.Pose = new(at, World.Turn(angles), new(1 + flat / 2, 1 - flat, 1 + flat / 2));
}
