/*
 * Plays the way from the start of the game through the harbour to the restaurant and back, and
 * tries what may disturb it. Launch builds a game with a desktop host and loads the first scene;
 * Learn then marks the lessons as done, which opens the way back. The tests drive the game by
 * taps, keys and waiting, with upper limits of time for each change of scene. Two small classes at
 * their side stand for a service that is slow and a host with one changed answer.
 */
using Kelvo.Product;
using Kelvo.Zanbo;

namespace Tests.Product;

public class RoadTests
{
    internal static Playthrough Launch(Func<IHost, IHost>? change = null, string language = "en") =>
        Launch(
            new GameOptions
            {
                Seed = 1,
                Settings = new Dictionary<string, string> { ["language"] = language },
            },
            change
        );

    /// <summary>
    /// The change runs once the game exists and before the first scene loads, so it can set the
    /// sound or listen to the log in time for the start. Without a change, the plain desktop host
    /// is used. The caller disposes the game.
    /// </summary>
    internal static Playthrough Launch(GameOptions options, Func<IHost, IHost>? change = null)
    {
        var play = new Playthrough(options);
        Host.Registered = change?.Invoke(new DesktopHost()) ?? new DesktopHost();
        Scenes.Load("");
        play.Step();
        return play;
    }

    /// <summary>Before the lessons are over there is no way back.</summary>
    private static void Learn()
    {
        // The names must match the saved keys letter for letter, "Finsh" included.
        foreach (string lesson in new[] { "FirstVeg", "Recipe", "Finsh" })
            Saved.Set(lesson, 1);
    }

    /// <summary>As a child does it, with the lessons already learnt: in, back, in again and out.</summary>
    [Fact]
    public void FromLaunchToTheRestaurantAndBack()
    {
        using var play = Launch();
        Learn();

        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        play.Step();
        Assert.Equal($"{Time.Date:yyyy-MM-dd}", Saved.Text("first_play_date"));
        // Two visits try both ways in and out: "play" and the Escape key first, then "door" and
        // "home".
        for (int visit = 0; visit < 2; visit++)
        {
            play.Until(() => Scenes.Active.Named("play") != null, atMost: 9);
            play.Wait(1.1f);
            play.Tap(visit == 0 ? "play" : "door");
            play.Until(() => Scenes.Active.Name == "餐厅", atMost: 8);
            play.Wait(1.2f); // the round window opens
            if (visit == 0)
                play.Press(Key.Escape);
            else
                play.Tap("home");
            play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 4);
        }

        play.Wait(1.2f);
        play.Press(Key.Escape);
        play.Wait(2.5f);
        play.Press(Key.Escape);
        // The second press came 2.5 seconds after the first, so it counts as a new first one. The
        // third follows it by one second and leaves the game.
        Assert.False(Game.IsLeaving); // too late: the tip comes again
        play.Wait(1);
        play.Press(Key.Escape);
        Assert.True(Game.IsLeaving);
    }

    /// <summary>The space bar leads in at once, and the story is told again on the next visit.</summary>
    [Fact]
    public void TheHarbourCanBeSkipped()
    {
        using var play = Launch();
        Learn();
        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        play.Step(2);
        // Pressed after two steps, without waiting for the play button to appear.
        play.Press(Key.Space);
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 4);
        play.Wait(1.2f);
        play.Press(Key.Escape);
        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 4);
        play.Until(() => Scenes.Active.Named("play") != null, atMost: 9);
    }

    /// <summary>Taps anywhere, keys, a window that comes and goes: the way in stays open, and nothing fails.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void WildHandsFindTheWayIn(int seed)
    {
        // A fixed seed makes the same wild hands again, so a failure can be repeated.
        var random = new Random(seed);
        using var play = Launch();
        Learn();
        for (int i = 0; i < 60; i++)
        {
            play.Wait(0.6f * random.NextSingle());
            var anywhere = new Vector2(random.Next(1280), random.Next(720));
            // Three of the eight numbers are keys and a pause; the other five fall to the default,
            // so most moves are taps.
            switch (random.Next(8))
            {
                case 0:
                    play.Press(Key.Space);
                    break;
                case 1:
                    play.Press(Key.Escape);
                    break;
                case 2:
                    play.Game.Pause(true);
                    play.Step();
                    play.Game.Pause(false);
                    break;
                default:
                    // A swipe that ends where it began, in no time, is a tap at a point and needs
                    // no object there.
                    play.Swipe(anywhere, anywhere, 0);
                    break;
            }
        }
        // The hands may already have gone inside, so the restaurant and the kitchen count as well
        // as a harbour with its play button.
        play.Until(() => Scenes.Active.Name is "餐厅" or "厨房" || Scenes.Active.Named("play") != null, atMost: 12);
    }

    /// <summary>Started again or restored, the game is as loud or as quiet as the player wanted it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMinimisedGameStandsStillAndSilent(bool wantsQuiet)
    {
        using var play = Launch(desktop =>
        {
            // The wish is stored first and the sound then switched on, so a muted game afterwards
            // shows that the start has applied the wish.
            KVAudio.IsOff = wantsQuiet; // in an earlier game
            Sound.IsMuted = false;
            return desktop;
        });
        Assert.Equal(wantsQuiet, Sound.IsMuted);
        Tarnix.AudioManager.Init();
        play.Game.Pause(true);
        Assert.Equal((0, true), (Time.Scale, AudioMaster.Get("sfx")!.Mute));
        play.Game.Pause(false);
        // Coming back undoes what the pause did to time and effects, but the player's own mute
        // stays as it was.
        Assert.Equal((1, false, wantsQuiet), (Time.Scale, AudioMaster.Get("sfx")!.Mute, Sound.IsMuted));
    }

    /// <summary>The harbour opens once the splash has had its time and the services are there, whichever comes last.</summary>
    [Theory]
    [InlineData(0.3f, 0.1f, 0.3f)]
    [InlineData(0.1f, 0.3f, 0.3f)]
    [InlineData(0, 0.2f, 99)] // the splash can't end before the harbour is on its way
    public void TheHarbourWaitsForSplashAndServices(float splash, float services, float opens)
    {
        using var play = new Playthrough();
        // Launch isn't used here, because the slow service has to be registered before the first
        // scene loads.
        AppInitializer.Initialize(new SlowService { Seconds = services });
        Scenes.Load("");
        play.Step();
        float start = Time.Real;
        var scene = play.Find<KVInitScene>();

        bool hasOpened = false;
        // The loop ends when the harbour opens or after 0.6 seconds. With 0.3 for the splash and
        // 0.1 for the services it must open at about 0.3, the later of the two.
        for (bool isSplashOver = false; Time.Real - start < 0.6f && !hasOpened; play.Step())
        {
            if (!isSplashOver && Time.Real - start >= splash)
                scene.EndInitScene();
            // Set after the check above, in the same round, so EndInitScene is called once.
            isSplashOver |= Time.Real - start >= splash;
            hasOpened = Scenes.Active.Number == 1;
            if (hasOpened)
                Assert.InRange(Time.Real - start, opens - 0.05f, opens + 0.1f);
        }
        // The 99 stands for a harbour that stays shut while the test watches: its splash is ended
        // in the first round and not again.
        Assert.Equal(opens < 1, hasOpened);
    }

    private sealed class SlowService : IAppAsyncInitializer
    {
        private float start;

        public required float Seconds { get; init; }
        /// <summary>
        /// Worked out from the clock at each question, so the service needs no updates; the time
        /// counts from Initialize.
        /// </summary>
        public bool Done => Time.Real - start >= Seconds;

        public void Initialize() => start = Time.Real;
    }

    /// <summary>Whatever is wrong, the child sees the harbour, and the log says what it was.</summary>
    [Theory]
    [InlineData("readFromAssets", "", "zanbo.cfg")]
    [InlineData("readFromAssets", "no settings at all", "Line 1")]
    [InlineData("readFromAssets", "[app]\nmanual_initialize = 1", "manual_initialize")]
    [InlineData("getLanguage", null, "no language today")]
    public void ABrokenStartIsStillAStart(string method, string? answer, string complaint)
    {
        var problems = new List<string>();
        var play = Launch(desktop =>
        {
            Log.Written += entry =>
            {
                // The "or" belongs to the pattern, so the exception for AccountCenter holds for
                // both kinds of entry.
                if (entry.Kind is LogKind.Error or LogKind.Exception && !entry.Text.StartsWith("AccountCenter")) // there is none
                    problems.Add(entry.Text);
            };
            return new ChangedHost(
                desktop,
                method,
                () =>
                    answer == null
                        ? throw new InvalidOperationException("no language today")
                        : System.Text.Encoding.UTF8.GetBytes(answer)
            );
        });
        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        // One fault may be reported once: a second entry would fail here, even if the right one is
        // among them.
        Assert.Contains(complaint, Assert.Single(problems));

        play.Game.Exceptions.Clear();
        play.Dispose();
    }

    /// <summary>
    /// Answers one method itself and passes the others on. The answer is worked out at each call,
    /// so it may also throw.
    /// </summary>
    private sealed class ChangedHost(IHost host, string changed, Func<object?> answer) : IHost
    {
        public object? Call(string type, string method, object?[] arguments) =>
            method == changed ? answer() : host.Call(type, method, arguments);
    }
}
