namespace Kitchen.Stages.Pounding;

/// <summary>The hammer swings up and comes down onto the meat, wherever it hangs.</summary>
internal static class HammerActs
{
    private const float Time = 0.95f;
    private const float Up = 0.24f; // seconds
    private const float Back = 0.5f;
    private const float Swing = 0.12f; // so high
    private const float Tilt = 38; // degrees
    private const float Hover = 0.165f; // over the board
    private const float MeatHeight = 0.092f;

    public static AnimatorStates States(float board)
    {
        return new AnimatorStates()
            .Add(new("wait", new Clip("wait", 1.6f, Wait) { Loops = true }))
            .Add(new("beat", new Clip("beat", Time, Beat)))
            .Go(new(null, "beat") { Trigger = "beat", Fade = 0 })
            .Go(new("beat", "wait"));

        void Wait(SceneObject hammer, float time) =>
            Put(hammer, Hover + 0.012f * MathF.Sin(time / 1.6f * MathF.Tau), Tilt / 3);

        void Beat(SceneObject hammer, float time)
        {
            float hit = BeatBeefMainController.HitDelay;
            if (time < Up)
                Put(hammer, Hover + Swing * Ease.OutQuad.At(time / Up), float.Lerp(Tilt / 3, Tilt, time / Up));
            else if (time < hit)
            {
                float part = Ease.InQuad.At((time - Up) / (hit - Up));
                Put(hammer, float.Lerp(Hover + Swing, MeatHeight, part), Tilt * (1 - part));
            }
            else
            {
                float part = Ease.InOutSine.At((time - Back) / (Time - Back));
                Put(hammer, float.Lerp(MeatHeight, Hover, part), Tilt / 3 * part);
            }
        }

        void Put(SceneObject hammer, float high, float tilt) =>
            hammer.Children[0].Pose = hammer.Children[0].Pose with
            {
                At = new(0, board + high - hammer.At.Y, 0),
                Turn = World.Turn(new(0, 0, tilt)),
            };
    }
}
