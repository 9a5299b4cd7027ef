namespace Kitchen.Stages.Pounding;

/// <summary>The hammer waits behind the meat, swings up and comes down onto it, wherever it hangs.</summary>
internal static class HammerActs
{
    private const float Time = 0.95f;
    private const float Up = 0.24f; // seconds
    private const float Back = 0.5f;
    private const float Swing = 0.12f; // so high
    private const float Tilt = 38; // degrees
    private const float Hover = 0.13f; // over the board
    private const float Behind = 2.32f; // the steak, where it waits: all of that is seen
    private const float MeatHeight = 0.11f;
    private const float HighestSpot = 0.55f; // where it strikes; from there on it is seen to rise

    public static AnimatorStates States(float board)
    {
        return new AnimatorStates()
            .Add(new Clip("wait", 1.6f, Wait) { Loops = true })
            .Add(new Clip("beat", Time, Beat))
            .Go(null, "beat", trigger: "beat")
            .Go(new("beat", "wait"));

        void Wait(SceneObject hammer, float time) =>
            Put(hammer, Hover + 0.012f * MathF.Sin(time / 1.6f * MathF.Tau), Tilt / 3, 1);

        void Beat(SceneObject hammer, float time)
        {
            float hit = BeatBeefMainController.HitDelay;
            if (time < Up)
            {
                float part = time / Up;
                Put(
                    hammer,
                    Hover + Swing * Ease.OutQuad.At(part),
                    float.Lerp(Tilt / 3, Tilt, part),
                    1 - Ease.InOutSine.At(part)
                );
            }
            else if (time < hit)
            {
                float part = Ease.InQuad.At((time - Up) / (hit - Up));
                Put(hammer, float.Lerp(Hover + Swing, MeatHeight, part), Tilt * (1 - part), 0);
            }
            else
            {
                float part = Ease.InOutSine.At((time - Back) / (Time - Back));
                Put(hammer, float.Lerp(MeatHeight, Hover, part), Tilt / 3 * part, part);
            }
        }

        void Put(SceneObject hammer, float high, float tilt, float behind) =>
            hammer.Children[0].Pose = hammer.Children[0].Pose with
            {
                At = new(0, board + high - Math.Min(hammer.At.Y, HighestSpot), (Behind - hammer.At.Z) * behind),
                Turn = World.Turn(new(0, 0, tilt)),
            };
    }
}
