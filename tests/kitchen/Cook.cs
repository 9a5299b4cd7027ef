using Kelvo.Product;
using Kelvo.Zanbo;

namespace Tests.Cooking;

/// <summary>A child in the kitchen: all sounds are there, and a finger knows what to do at each stage.</summary>
internal static class Cook
{
    /// <summary>The kitchen as the recipe book opens it. `stage`: from 1, without the way there.</summary>
    public static Playthrough Enter(string dish, int? stage = null)
    {
        var settings = new Dictionary<string, string>();
        if (stage != null)
            settings["stage"] = $"{stage}";
        var play = new Playthrough(
            new GameOptions
            {
                Seed = 1,
                IsForDevelopers = stage != null,
                Settings = settings,
            }
        );
        Host.Registered = new DesktopHost();
        AppInitializer.Initialize(StartUp.Steps());
        StaticManager.ChosenDish = dish;
        Scenes.Load("厨房");
        play.Step(2);
        return play;
    }

    /// <summary>All that the game plays now.</summary>
    public static IEnumerable<SoundSource> Sounds =>
        (Tarnix.AudioManager.Instance.Alive()?.Object.AllBelow<SoundSource>() ?? []).Where(sound => sound.IsPlaying);

    /// <summary>The first tap on the house only asks.</summary>
    public static void GoHome(this Playthrough play)
    {
        play.Tap("home");
        play.Tap("home");
    }

    /// <summary>A quick child follows the hand until then.</summary>
    public static void CookUntil(this Playthrough play, Func<bool> condition, float atMost = 120)
    {
        var child = SceneObject.Create("child").Add(new Copycat { IsQuick = true });
        play.Until(condition, atMost);
        child.Object.DestroyNow();
        play.Step();
    }
}
