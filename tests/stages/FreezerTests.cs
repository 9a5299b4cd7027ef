using Kitchen.Stages.Freeze;

namespace Tests.Stages;

public class FreezerTests
{
    private const float Slide = 1.2f; // seconds, with a breath

    /// <summary>Only a push from the tray upwards brings it in.</summary>
    [Theory]
    [InlineData(0, 0.25f, false, true)]
    [InlineData(0.08f, 0.2f, false, true)] // small hands
    [InlineData(0, 0.02f, false, false)]
    [InlineData(0.25f, 0.05f, false, false)]
    [InlineData(0, -0.2f, false, false)]
    [InlineData(0, 0.25f, true, false)]
    public void TheTrayWantsAPush(float across, float up, bool beside, bool isIn)
    {
        using var play = Enter();
        var tray = play.Find<FreezerPlate>().Object;
        var outside = tray.At;
        var from =
            beside ? Window.Size * new Vector2(0.08f, 0.3f)
            : Scenes.Active.Camera.ToScreen(tray.WorldAt) is var seen ? new Vector2(seen.X, seen.Y)
            : default;
        play.Swipe(from, from + new Vector2(across, up) * Window.Size.Y);
        play.Wait(Slide);
        Assert.Equal(isIn, tray.At != outside);
    }

    /// <summary>Whoever lets go finds it as cold as it was; either way round helps.</summary>
    [Theory]
    [InlineData(80)] // pixels from the middle
    [InlineData(190)] // around the crank, not on it
    public void ItGetsColderOnlyWhileTheCrankTurns(float wide)
    {
        using var play = Enter();
        var tray = play.Find<FreezerPlate>().Object;
        play.Swipe(tray, Window.Size * new Vector2(0.4f, 0.95f));
        var freezer = play.Find<Freezer>();
        play.Until(() => freezer.spinDetector.IsOn, atMost: 6);

        Turn(1);
        float cold = freezer.Progress;
        Assert.InRange(cold, 0.05f, 0.5f);
        play.Wait(3);
        Assert.Equal(cold, freezer.Progress);
        Turn(-1);
        Assert.True(freezer.Progress > cold);

        void Turn(int way)
        {
            const int Steps = 60;
            var middle = Scenes.Active.Camera.ToScreen(freezer.spinDetector.Object.WorldAt);
            var finger = play.Press(At(0));
            for (int i = 1; i <= Steps; i++)
                finger.MoveTo(At(i * way), 0);
            finger.Release();

            Vector2 At(int step)
            {
                var (sin, cos) = MathF.SinCos(step * MathF.Tau / Steps);
                return new Vector2(middle.X, middle.Y) + new Vector2(sin, cos) * wide;
            }
        }
    }

    private static Playthrough Enter()
    {
        int place = Array.IndexOf(DishTrial.StagesOf(DishesType.MangGuoMuSi), "freezer");
        var play = Cooking.Cook.Enter("MangGuoMuSi", place + 1);
        play.Wait(1);
        return play;
    }
}
