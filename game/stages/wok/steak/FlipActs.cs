namespace Kitchen.Stages.Wok;

/// <summary>Something flat leaps up, turns over and lies on its other side, each time it is told to "roll".</summary>
internal sealed class FlipActs(SceneObject food, float height, Action landed)
{
    private const float Seconds = 0.8f;
    private const float InTheAir = 0.8f; // so much of it

    private readonly Pose rest = food.Pose;
    private int turned; // so often
    private bool isFlying;

    public AnimatorStates States() =>
        new AnimatorStates()
            .Still("rest")
            .Add("roll", Seconds, Turn, left: () => turned++)
            .Go("rest", "roll", trigger: "roll")
            .Go("roll", "rest");

    private void Turn(float part)
    {
        float air = Math.Clamp(part / InTheAir, 0, 1),
            down = Math.Clamp((part - InTheAir) / (1 - InTheAir), 0, 1),
            flat = 0.12f * MathF.Sin(down * MathF.PI);
        if (isFlying && air == 1)
            landed();
        isFlying = air < 1;
        food.At = rest.At + new Vector3(0, height * 4 * air * (1 - air), 0);
        food.Turn = World.Turn(new(-180 * (turned + Ease.InOutSine.At(air)), 0, 0)) * rest.Turn;
        food.Scale = rest.Scale * new Vector3(1 + flat / 2, 1 - flat, 1 + flat / 2);
    }
}
