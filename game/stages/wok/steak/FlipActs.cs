namespace Kitchen.Stages.Wok;

/// <summary>Something flat leaps up, turns over and lies on its other side, each time it is told to "roll".</summary>
internal sealed class FlipActs(SceneObject food, float height)
{
    private const float Seconds = 0.8f;

    private readonly Pose rest = food.Pose;
    private int turned; // so often

    public AnimatorStates States() =>
        new AnimatorStates()
            .Still("rest")
            .Add("roll", Seconds, Turn, left: () => turned++)
            .Go("rest", "roll", trigger: "roll")
            .Go("roll", "rest");

    private void Turn(float part)
    {
        float air = Math.Clamp(part / 0.8f, 0, 1),
            landed = Math.Clamp((part - 0.8f) / 0.2f, 0, 1),
            flat = 0.12f * MathF.Sin(landed * MathF.PI);
        food.At = rest.At + new Vector3(0, height * 4 * air * (1 - air), 0);
        food.Turn = World.Turn(new(-180 * (turned + Ease.InOutSine.At(air)), 0, 0)) * rest.Turn;
        food.Scale = rest.Scale * new Vector3(1 + flat / 2, 1 - flat, 1 + flat / 2);
    }
}
