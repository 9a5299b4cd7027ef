namespace Kitchen.Stages.Sushi;

/// <summary>The mat lets go of the roll at its far edge; from there it rolls back into the middle.</summary>
internal sealed class RollActs(SceneObject inside, SceneObject roll, float radius)
{
    private const float Length = 4; // seconds of the whole
    private const float BackAfter = 2.5f;
    private const float BackTime = 1.1f;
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
            way = RollsUp.Depth / 2 * (1 - Ease.InOutSine.At((time - BackAfter) / BackTime));
        roll.Scale = new(1, thick, thick);
        roll.At = middle - new Vector3(0, radius * (1 - thick), way);
        roll.Turn = World.Turn(new(float.RadiansToDegrees(-way / radius), 0, 0));
    }
}
