namespace Kitchen.Stages.Wok;

/// <summary>How a nest of noodles moves: it leans to where a finger pulls it and springs back, twirls, and leaps in a tossed pan.</summary>
internal sealed class NoodleActs(SceneObject nest)
{
    // seconds
    private const float LeanTime = 0.9f;
    private const float StirTime = 0.7f;
    private const float RollTime = 0.85f;

    // how far it is pulled; degrees
    private const float Aside = 0.045f;
    private const float Lean = 16;
    private const float Twirl = 140;
    private const float LeapHeight = 0.26f;

    private Animator? leads;

    /// <summary>Adds the animator to the thing that answers the child.</summary>
    public void LeadBy(SceneObject noodles) =>
        leads = noodles.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Add(
                        new("normal", new("normal", LeanTime, (_, time) => Pull(time / LeanTime))) { SpeedFrom = "spd" }
                    )
                    .Add(new("stir", new("stir", StirTime, (_, time) => Stir(time / StirTime))))
                    .Add(new("roll", new("roll", RollTime, (_, time) => Leap(time / RollTime))))
                    .Go(new("stir", "normal") { Fade = 0 })
                    .Go(new("roll", "normal") { Fade = 0 }),
            }
        );

    /// <summary>Half over it leans furthest: there a finger holds it.</summary>
    private void Pull(float part)
    {
        float strength = MathF.Sin(Math.Clamp(part, 0, 1) * MathF.PI),
            right = Math.Clamp(leads!.Real("dirX"), -1, 1) * strength,
            up = Math.Clamp(leads.Real("dirY"), -1, 1) * strength;
        Pose(new(-Aside * right, 0, -Aside * up), new(-Lean * up, 30 * right, Lean * right), 0.06f * strength);
    }

    private void Stir(float part) =>
        Pose(Vector3.Zero, new(0, Twirl * Ease.InOutSine.At(part), 0), 0.1f * MathF.Sin(part * MathF.Tau) * (1 - part));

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

    /// <summary>`flat`: so much wider than high.</summary>
    private void Pose(Vector3 at, Vector3 angles, float flat) =>
        nest.Pose = new(at, World.Turn(angles), new(1 + flat / 2, 1 - flat, 1 + flat / 2));
}
