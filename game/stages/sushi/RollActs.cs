namespace Kitchen.Stages.Sushi;

/// <summary>The mat lets go of the roll and slides back below it, so the roll turns. In the end it hops for joy.</summary>
internal sealed class RollActs(SceneObject inside, SceneObject roll, float radius)
{
    private const float Length = 4.2f; // seconds
    private const float HopTime = 0.5f; // seconds of these, at the end
    private const float HopHeight = 0.05f;
    private const float Pressed = 0.86f; // share of its thickness, while the mat is around it

    private readonly Vector3 middle = roll.At;

    /// <summary>"roll" shows everything by its time.</summary>
    public static AnimatorStates States(Action<float> show) =>
        new AnimatorStates()
            .Still("rest")
            .Add(new Clip("roll", Length, (_, time) => show(Math.Min(time, Length))))
            .Go(null, "roll", trigger: "roll");

    public void Show(float time)
    {
        inside.IsOn = time >= RollsUp.CloseTime;
        if (!inside.IsOn)
            return;
        float free = Ease.OutQuad.At((time - RollsUp.CloseTime) / RollsUp.OpenTime),
            thick = Pressed + (1 - Pressed) * free,
            hop = Math.Clamp((time - Length + HopTime) / HopTime, 0, 1);
        roll.Scale = new(1, thick, thick);
        roll.At = middle + new Vector3(0, HopHeight * 4 * hop * (1 - hop) - radius * (1 - thick), 0);
        roll.Turn = World.Turn(new(float.RadiansToDegrees(RollsUp.Drawn(time) / radius), 0, 0));
    }
}
