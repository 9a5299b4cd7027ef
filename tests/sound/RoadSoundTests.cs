using Kelvo.Zanbo;
using Kitchen.Foundation.Sound;
using Tests.Product;

namespace Tests.Hearing;

public class RoadSoundTests
{
    private const float Opening = 1; // second until a new scene is seen

    /// <summary>
    /// From the splash until Pobbi has asked for the recipe book. The mix lies in `out/` afterwards, for whoever wants to
    /// listen; `sound/README.md` has the rules.
    /// </summary>
    [Theory]
    [InlineData("en")]
    [InlineData("zh")]
    public void TheRoadToTheRestaurantSoundsWell(string language)
    {
        using var play = RoadTests.Launch(language: language);
        using var recording = play.Game.Mixer.Record();

        play.Until(() => Scenes.Active.Named("play") != null, atMost: 12);
        play.Wait(1.1f);
        play.Tap("play");
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 8);
        float change = Time.Real;
        play.Wait(10);

        var heard = new Heard(recording.Samples);
        recording.Save(Path.Combine(Files.Resources.Root, "..", "out", $"road-{language}.wav"));
        Assert.InRange(heard.Peak, 0.5f, 0.9f);
        Assert.InRange(heard.Loudness(), -25, -18); // between music and speech
        Assert.InRange(heard.Loudness(change + Opening) - heard.Loudness(2, change), -3, 3); // no scene is louder than the other
        Assert.InRange(heard.LoudestMoment - heard.Loudness(), 0, 9); // nobody is startled

        Assert.Equal(
            [Lines.HelloIAmPobbi, Lines.HereComesAGuest, Lines.OpenTheRecipeBook],
            Heard.ExpectManners(recording).Select(line => line.Name)
        );
    }
}
