namespace Kitchen.Stages.Stirring;

/// <summary>A steak in the bowl: it gives way where it is patted, and leaps when it is turned over.</summary>
internal static class BeefActs
{
    public const string Pats = "捶"; // and a number, 1 to 3: where
    public const string TurnsOver = "翻面";

    public const float PatTime = 0.5f;
    private const float FlipTime = 0.7f;
    private const float Leap = 0.13f;
    private const float Thick = 0.04f;

    public static readonly Pose Rest = Pose.None with { At = new(0, Thick, 0), Scale = new(1.15f, 1.15f, 1.15f) };

    public static AnimatorStates States()
    {
        var states = new AnimatorStates().Still("rest");
        for (int i = 1; i <= 3; i++)
        {
            float lean = (i - 2) * 16;
            states.Add(new Clip($"{Pats}{i}", PatTime, (beef, time) => Pat(beef, time / PatTime, lean)));
        }
        return states.Add(new Clip(TurnsOver, FlipTime, (beef, time) => Flip(beef, time / FlipTime)));
    }

    private static void Pat(SceneObject beef, float part, float lean)
    {
        float soft = MathF.Sin(part * MathF.Tau * 1.5f) * (1 - part) * (1 - part);
        Meat(beef).Pose = Rest with
        {
            Turn = World.Turn(new(0, 0, lean * soft)),
            Scale = Rest.Scale * new Vector3(1 + 0.08f * soft, 1 - 0.25f * soft, 1 + 0.08f * soft),
        };
    }

    private static void Flip(SceneObject beef, float part) =>
        Meat(beef).Pose = Rest with
        {
            At = Rest.At + Leap * MathF.Sin(part * MathF.PI) * Vector3.UnitY,
            Turn = World.Turn(new(Ease.InOutSine.At(part) * 360, 0, 0)),
        };

    private static SceneObject Meat(SceneObject beef) => beef.Children[0];
}
