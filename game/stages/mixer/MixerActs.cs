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
    private const float Grows = 0.05f; // of the lid's way: in a tall window one sees where it comes from

    public static AnimatorStates States(SceneObject machine)
    {
        var (lid, up, button) = (machine["mixer_lid"], machine["mixer_lid_up"], machine["mixer_button"]);
        var (closed, open) = (lid.At, up.At);
        var (released, pressed) = (button.At, button.At - button.Up * ButtonDepth);
        var (size, lidSize) = (machine.Scale, lid.Scale);
        Close(0);

        return new AnimatorStates()
            .Add(new Clip("lid up", 1, (_, _) => Close(0)))
            .Add(new Clip("lid comes", LidComes, (_, time) => Close(Ease.InQuad.At(time / (LidComes - 0.1f)))))
            .Add(new Clip("lid down", 1, (_, _) => Close(1)))
            .Add("lid leaves", LidLeaves, part => Close(1 - Ease.InQuad.At(part)))
            .Go(null, "lid comes", trigger: "LowerTop")
            .Go("lid comes", "lid down")
            .Go(new("lid down", "lid leaves") { When = animator => animator.IsSet("IsStirFinished"), Fade = 0 })
            .Go("lid leaves", "lid up")
            .Add(new Clip("out", 1, (_, _) => button.At = released), layer: 1)
            .Add(new Clip("in", 1, (_, _) => button.At = pressed), layer: 1)
            .Go(new("out", "in") { When = animator => animator.IsSet("IsPressedDown"), Fade = ButtonFade })
            .Go(new("in", "out") { When = animator => !animator.IsSet("IsPressedDown"), Fade = ButtonFade })
            .Still("still", layer: 2)
            .Add("wakes", Wakes, Wake, layer: 2)
            .Go(null, "wakes", trigger: "PushButton")
            .Go("wakes", "still");

        void Close(float part) =>
            (lid.At, lid.Scale) = (Vector3.Lerp(open, closed, part), lidSize * Math.Min(part / Grows, 1));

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
