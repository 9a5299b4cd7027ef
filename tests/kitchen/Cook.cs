using Kelvo.Product;
using Kelvo.Zanbo;

namespace Tests.Cooking;

/// <summary>A child in the kitchen: all sounds are there, and a finger knows what to do at each stage.</summary>
internal static class Cook
{
    /// <summary>The next move of a child that looks at a stage. Where nothing is written a touch is enough.</summary>
    private static readonly Dictionary<string, Action<Playthrough>> moves = new()
    {
        ["cut"] = play =>
        {
            if (Scenes.Active.First<CutStrip>()?.Object.Get<Element>() is { } line)
                play.Swipe(
                    line.ToScreen(new(0, line.Area.Size.Y / 2)),
                    line.ToScreen(new(0, -line.Area.Size.Y / 2)),
                    0.2f
                );
            else if (Scenes.Active.Named("DragUI") != null)
                play.Swipe(Window.Size / 2, "IngredientContainer", 0.5f);
            else if (Scenes.Active.First<CuttingBoardKnifeModelController>() != null)
                play.Tap(Window.Size / 2);
        },
        ["egg"] = play =>
        {
            if (play.Named("stirring").IsActive)
                play.Press("detector").Rub(5.05f).Release();
            else if (play.Find<EggShellModelController>().tapCount < 3)
                play.Tap("egg");
        },
        ["wok"] = Wok.AtTheWok.Move,
    };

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
        Saved.Set(GProgressManager.HandedOver, dish);
        Scenes.Load("厨房");
        play.Step(2);
        return play;
    }

    /// <summary>All that the game plays now.</summary>
    public static IEnumerable<SoundSource> Sounds =>
        Tarnix.AudioManager.Instance.Object.AllBelow<SoundSource>().Where(sound => sound.IsPlaying);

    public static void Move(Playthrough play, string stage) =>
        moves.GetValueOrDefault(stage, play => play.Tap(new Vector2(640, 300)))(play);

    /// <summary>Once the round window has opened on the stage the child goes on in its own rhythm, until it is done.</summary>
    public static void DoStage(this Playthrough play, string id, Func<bool> isDone)
    {
        const float Beat = 0.4f; // a swipe and a breath, however long the frames are
        play.Wait(1.1f);
        for (float end = play.Game.Time.Now + 90; !isDone(); )
        {
            float start = play.Game.Time.Now;
            Move(play, id);
            play.Wait(Beat - (play.Game.Time.Now - start) % Beat);
            if (play.Game.Time.Now > end)
                throw new TimeoutException($"The stage \"{id}\" has no end.");
        }
    }
}
