using Kelvo.Product;
using Kelvo.Zanbo;
using Kitchen;

namespace Tests.Cooking;

/// <summary>A child in the kitchen: all sounds are there, and a finger knows what to do at each stage.</summary>
internal static class Cook
{
    /// <summary>What a child does at a stage from the moment it can see it. Where nothing is written a touch is enough.</summary>
    private static readonly Dictionary<string, Action<Playthrough>> stages = new()
    {
        ["egg"] = play =>
        {
            for (int i = 0; i < 3; i++) play.Tap("egg");
            play.Until(() => play.Named("stirring").IsActive, atMost: 4);
            play.Press("detector").Rub(5.1f).Release();
        },
    };

    /// <summary>The kitchen as the recipe book opens it. `stage`: from 1, without the way there.</summary>
    public static Playthrough Enter(string dish, int? stage = null)
    {
        var settings = new Dictionary<string, string>();
        if (stage != null) settings["stage"] = $"{stage}";
        var play = new Playthrough(new GameOptions { Seed = 1, IsForDevelopers = stage != null, Settings = settings });
        Host.Registered = new DesktopHost();
        AppInitializer.Initialize(StartUp.Steps());
        Saved.Set(GProgressManager.HandedOver, dish);
        Scenes.Load("厨房");
        play.Step(2);
        return play;
    }

    /// <summary>All that the game plays now.</summary>
    public static IEnumerable<SoundSource> Sounds => Tarnix.AudioManager.Instance.Object.AllBelow<SoundSource>().Where(sound => sound.IsPlaying);

    /// <summary>Waits until the round window has opened on the stage, then does all that it asks for.</summary>
    public static void DoStage(this Playthrough play, string id)
    {
        play.Wait(1.1f);
        if (stages.TryGetValue(id, out var work)) work(play);
        else play.Tap(new Vector2(640, 300));
    }
}
