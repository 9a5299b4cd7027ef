namespace Kitchen.Stages.Mixer;

/// <summary>How the machine moves: its lid comes down and flies up, the button gives way, at the first push all of it wakes.</summary>
internal static class MixerActs
{
    // seconds
    private const float LidComes = 1.1f;
    private const float LidLeaves = 0.5f;
    private const float Wakes = 0.45f;
    private const float ButtonFade = 0.07f;

    private const float ButtonDepth = 0.014f;

    public static AnimatorStates States(SceneObject machine)
    {
        var (lid, up, button) = (machine["mixer_lid"], machine["mixer_lid_up"], machine["mixer_button"]);
        var (closed, open) = (lid.At, up.At);
        var (released, pressed) = (button.At, button.At - button.Up * ButtonDepth);
        var size = machine.Scale;
        lid.At = open;

        return new AnimatorStates()
            .Add(new("lid up", new("up", 1, (_, _) => lid.At = open)))
            .Add(new("lid comes", new("comes", LidComes, (_, time) => Close(Ease.InQuad.At(time / (LidComes - 0.1f))))))
            .Add(new("lid down", new("down", 1, (_, _) => lid.At = closed)))
            .Add(new("lid leaves", new("leaves", LidLeaves, (_, time) => Close(1 - Ease.InQuad.At(time / LidLeaves)))))
            .Go(new(null, "lid comes") { Trigger = "LowerTop", Fade = 0 })
            .Go(new("lid comes", "lid down") { Fade = 0 })
            .Go(new("lid down", "lid leaves") { When = animator => animator.IsSet("IsStirFinished"), Fade = 0 })
            .Go(new("lid leaves", "lid up") { Fade = 0 })
            .Add(new("out", new("out", 1, (_, _) => button.At = released)), layer: 1)
            .Add(new("in", new("in", 1, (_, _) => button.At = pressed)), layer: 1)
            .Go(new("out", "in") { When = animator => animator.IsSet("IsPressedDown"), Fade = ButtonFade })
            .Go(new("in", "out") { When = animator => !animator.IsSet("IsPressedDown"), Fade = ButtonFade })
            .Add(new("still", null), layer: 2)
            .Add(new("wakes", new("wakes", Wakes, (_, time) => Wake(time / Wakes))), layer: 2)
            .Go(new(null, "wakes") { Trigger = "PushButton", Fade = 0 })
            .Go(new("wakes", "still") { Fade = 0 });

        void Close(float part) => lid.At = Vector3.Lerp(open, closed, part);

        void Wake(float part)
        {
            float wave = MathF.Sin(part * MathF.Tau * 1.5f) * (1 - part);
            machine.Scale = size * new Vector3(1 + 0.03f * wave, 1 - 0.05f * wave, 1 + 0.03f * wave);
        }
    }
}

/// <summary>It runs up and down: the heads turn, the machine trembles, and the food in the jar tumbles.</summary>
internal sealed class Motor : Component
{
    private const float Speed = 1500; // degrees a second
    private const float Quickness = 7; // the larger, the sooner it is at full speed, or still
    private const float Trembles = 0.7f; // degrees
    private const float TrembleSpeed = 55;
    private const float Tumbles = 420; // degrees a second

    public required Func<bool> IsRunning { get; init; }
    public required SceneObject[] Heads { get; init; }
    public required SceneObject Content { get; init; }

    private Quaternion rest;
    private float share; // of the full speed

    protected override void FirstFrame() => rest = Object.Turn;

    protected override void Update()
    {
        share += ((IsRunning() ? 1 : 0) - share) * (1 - MathF.Exp(-Quickness * Time.Delta));
        if (share < 0.002f)
        {
            if (share != 0)
                (Object.Turn, share) = (rest, 0);
            return;
        }
        foreach (var head in Heads)
            head.Turn *= World.Turn(new(0, Speed * share * Time.Delta, 0));
        var (sin, cos) = MathF.SinCos(Time.Now * TrembleSpeed);
        Object.Turn = World.Turn(new Vector3(sin, 0, cos) * Trembles * share) * rest;
        var tumble = World.Turn(new Vector3(1, 0.3f, 0.6f) * Tumbles * share * Time.Delta);
        foreach (var holder in Content.Children)
        foreach (var piece in holder.Children)
            if (piece.Get<Body>() != null)
                piece.Turn *= tumble;
    }
}
