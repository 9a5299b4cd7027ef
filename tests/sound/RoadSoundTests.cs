using Kelvo.Zanbo;
using Tarnix;
using Tests.Product;

namespace Tests.Sounds;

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
        var lines = SceneObject.Create("listener").Add<Listener>();

        play.Until(() => Scenes.Active.Named("play") != null, atMost: 12);
        play.Wait(1.1f);
        play.Tap("play");
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 8);
        float change = Time.Real;
        play.Wait(10);

        var heard = new Heard(recording.Samples);
        heard.Save(Path.Combine(Files.Resources.Root, "..", "out", $"road-{language}.wav"));
        Assert.InRange(heard.Peak, 0.5f, 0.9f);
        Assert.InRange(heard.Loudness(), -25, -18); // between music and speech
        Assert.InRange(heard.Loudness(change + Opening) - heard.Loudness(2, change), -3, 3); // no scene is louder than the other
        Assert.InRange(heard.LoudestMoment - heard.Loudness(), 0, 9); // nobody is startled

        Assert.Equal(["00001", "00003", "00004"], lines.Asked.Keys.Order());
        string[] cut =
        [
            .. lines
                .Asked.Where(line => lines.Heard.GetValueOrDefault(line.Key) < line.Value - 0.05f)
                .Select(line => line.Key),
        ];
        Assert.Empty(cut);
    }

    /// <summary>Notes the lines that the game wants to say, and how far each is heard.</summary>
    private sealed class Listener : Component
    {
        public Dictionary<string, float> Asked { get; } = [];
        public Dictionary<string, float> Heard { get; } = [];

        protected override void Created()
        {
            Object.KeepAcrossScenes();
            AudioMaster.DefaultAudioLoader = new Eavesdropper(AudioMaster.DefaultAudioLoader!, Asked);
        }

        protected override void AfterUpdate()
        {
            foreach (var source in AudioManager.Instance.Alive()?.Object.AllBelow<SoundSource>() ?? [])
                if (source.Clip is { Kind: SoundKind.Speech } line)
                    Heard[line.Name] = Math.Max(Heard.GetValueOrDefault(line.Name), source.Position);
        }
    }

    private sealed class Eavesdropper(IAudioLoader loader, Dictionary<string, float> asked) : SyncAudioLoader
    {
        public override SoundClip? Load(string key, string? lang)
        {
            var clip = loader.Load(key, lang);
            if (clip is { Kind: SoundKind.Speech })
                asked[clip.Name] = clip.Length;
            return clip;
        }
    }
}
