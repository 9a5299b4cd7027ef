using Kitchen.Foundation.Sound;
using Kitchen.Stages.Pounding;
using Tests.Cooking;

namespace Tests.Stages;

public class PoundingTests
{
    /// <summary>Only swipes down are blows, and each takes its time. Any other one is answered softly.</summary>
    [Theory]
    [InlineData(-200, 0, 1.7f, 6)]
    [InlineData(-200, 0, 0.3f, 3)] // hasty: most find the hammer busy
    [InlineData(200, 0, 1.7f, 0)]
    [InlineData(0, 200, 1.7f, 0)]
    [InlineData(0, 0, 1.7f, 0)]
    public void TheHammerComesDownWithTheFinger(int up, int right, float pause, int blows)
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 1);
        play.Wait(2);
        var stage = play.Find<BeatBeefMainController>();
        for (int i = 0; i < 7 && !stage.IsDestroyed; i++)
        {
            play.Swipe(Window.Size / 2, Window.Size / 2 + new Vector2(right, up), 0.1f);
            play.Step(3);
            Assert.Equal(blows == 0, Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble)));
            play.Wait(pause - 0.15f);
        }
        Assert.Equal(blows, stage.sum);
        Assert.Equal(blows == 6, play.Find<GProgressManager>().Engineer.GetMakeProcess("HeiJiaoNiuPai") == 1);
    }

    /// <summary>It rises out of the picture, and nobody sees it vanish.</summary>
    [Fact]
    public void AfterTheLastBlowTheHammerLeaves()
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 1);
        play.Wait(2);
        var (stage, hammer) = (play.Find<BeatBeefMainController>(), play.Named("meat_hammer"));
        float high = 0;
        while (!hammer.IsDestroyed)
        {
            if (!stage.isBeat)
                play.Swipe(Window.Size / 2, Window.Size / 2 - new Vector2(0, 200), 0.1f);
            high = Scenes.Active.Camera.ToScreen(hammer.WorldAt).Y;
            play.Step();
        }
        Assert.True(high > Window.Size.Y, $"{high}");
    }
}
