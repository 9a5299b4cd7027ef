using System.Diagnostics;
using System.Text.RegularExpressions;
using Kelvo.Product;
using Kelvo.Zanbo;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Transition;
using Kitchen.Dishes;
using Kitchen.DishRun;
using Kitchen.Foundation;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Testing;

/// <summary>
/// Wild hands and a calm child take turns in one game, from the harbour to the kitchen and back. Whatever the hands have
/// done, the child that follows the white hand must get on. All that goes wrong is told, with the moment in which it did. Some
/// days are spent at a slow computer, and on some a second calm child sits there, among the wild hands or beside the first one.
/// </summary>
public sealed partial class WildDay : IDisposable
{
    private const float Frame = 1 / 60f;
    private static readonly float[] computers = [1 / 8f, Frame, 1 / 5f, Frame]; // by turns, from day to day: how long a frame lasts

    // seconds
    private const float Patience = 150, // for a calm child to get on
        LongPatience = 450; // if it watches each hand first
    private const float NoHand = 15; // it has nothing to do
    private const float LongestSpell = 25;
    private const float InTheHarbour = 12; // then it presses the space bar
    private const float LongestWay = 30; // from one place to another
    private const float Settled = 3; // after a change of scene
    private const double Jerk = 100; // ms

    private const int StaysAtHome = 4; // one dish in so many is chosen by the child itself
    private const int CanLeave = 3; // in one kitchen of so many Escape leads home
    private const int Touch = 9, // the calm child's finger on a touch screen
        Friend = 10; // another one's

    private static readonly Vector2[] windows =
    [
        new(1280, 720),
        new(1024, 768),
        new(1920, 1080),
        new(2560, 1080),
        new(768, 1024),
        new(600, 960),
    ];

    private enum Company
    {
        TwoCalm,
        None,
        CalmAmongWild,
    }

    private readonly Random random;
    private readonly string folder;
    private readonly Action<string> tell;
    private readonly Dictionary<string, int> troubles = [];
    private readonly Queue<DishesType> dishes = [];
    private readonly List<Census> visits = []; // to the restaurant, when it has come to rest
    private readonly int seed;
    private readonly bool isVirtual;
    private readonly float frame; // seconds
    private readonly Company company;
    private Game game = null!;
    private FrameWatch watch = null!;
    private WildHands hands = null!;
    private float sceneSince;
    private string scene = "";
    private bool isCounted;
    private SoundClip? loop; // heard a moment ago
    private int worth; // by then

    /// <summary>
    /// `folder` holds what the child has reached; `tell` hears each trouble once. Places are built on another thread unless it
    /// `isVirtual`: then no two days with the same seed are the same.
    /// </summary>
    public WildDay(int seed, string folder, Action<string> tell, bool isVirtual = true)
    {
        (this.seed, this.folder, this.tell, this.isVirtual, random) = (seed, folder, tell, isVirtual, new(seed));
        frame = isVirtual ? computers[seed % computers.Length] : Frame;
        company = (Company)(seed % 3);
        Start();
    }

    public double Seconds { get; private set; }
    public int Dishes { get; private set; }
    public int Troubles => troubles.Values.Sum();
    public int Spells { get; init; } = 3; // at most, for a stage
    public bool FindsSlowFrames { get; init; } // which depend on the computer
    public Action? Played { get; set; } // after each frame
    public Action? Draw { get; set; } // the next one

    /// <summary>The least that lived in the restaurant at any visit since it was last asked: it mustn't grow from hour to hour.</summary>
    public string Living
    {
        get
        {
            string least = visits.Count == 0 ? "" : $"{visits.MinBy(one => one.Things)}";
            visits.Clear();
            return $"{least} {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB";
        }
    }

    /// <summary>Coins, what guests owe, and what was paid for recipes: it never gets less.</summary>
    public static int Worth =>
        Saved.Whole("money")
        + Saved.Whole("owed")
        + AllDishes.InTheBook.Sum(dish => Saved.Whole("dish-" + dish.Name) > 0 ? dish.Recipe : 0);

    /// <summary>Where the child is.</summary>
    public string Place =>
        Scenes.Active.First<GProgressManager>() is { VegName: not "" } run
            ? $"{run.VegName} {DishTrial.StagesOf(run.vegType).ElementAtOrDefault(run.processId)}"
            : Scenes.Active.Name;

    private (string Scene, int Done, int Worth) Progress =>
        (
            Scenes.Active.Name,
            Scenes.Active.First<GProgressManager>() is { VegName: not "" } run
                ? run.Engineer.GetMakeProcess(run.VegName)
                : 0,
            Worth
        );

    public void Play(double seconds)
    {
        for (double end = Seconds + seconds; Seconds < end; )
        {
            if (random.Next(StaysAtHome) > 0)
                Cook();
            for (int turns = random.Next(1, 3); turns > 0; turns--)
                TakeTurns();
        }
    }

    public void Dispose() => game.Dispose();

    // ---- the game

    private void Start()
    {
        game = new(
            new()
            {
                IsVirtual = isVirtual,
                Seed = seed,
                Folder = folder,
                Settings = new Dictionary<string, string> { ["language"] = random.Next(2) == 0 ? "en" : "zh" },
            }
        );
        watch = new(game);
        hands = new(random.Next());
        Log.Written += Hear;
        StartUp.Begin();
        Run(frame);
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Kind == LogKind.Exception)
            Complain(entry.Trace);
        else if (DishTrial.IsFault(entry) && !Expected.IsMatch(entry.Text))
            Complain(entry.Text);
    }

    /// <summary>`more` changes from time to time.</summary>
    private void Complain(string what, string more = "")
    {
        if (!troubles.TryAdd(what, 1))
            troubles[what]++;
        else
            tell($"day {seed}, {Seconds:0.0} s, {Place}: {what} {more}");
    }

    /// <summary>The crash report repeats each exception; the harbour counts anew at each visit.</summary>
    [GeneratedRegex("^UnhandledException|^[A-Za-z]+Exception: |多个实例存在")]
    private static partial Regex Expected { get; }

    private void Run(float seconds)
    {
        watch.Begin();
        long start = Stopwatch.GetTimestamp();
        string before = Scenes.Active.Name;
        game.Frame(seconds, Draw);
        Seconds += seconds;
        if (!isVirtual && Scenes.Active.Name is ("" or ZanboSceneLoader.LOADING_SCENE_NAME))
            Thread.Sleep(TimeSpan.FromSeconds(Frame));
        double own = watch.Own;
        if (
            FindsSlowFrames
            && seconds <= Frame // a long one has to catch up
            && own > Jerk
            && before == Scenes.Active.Name
            && ControlUV.Ins is { blackPanel.IsOn: false }
        )
            Complain(
                $"a frame took {own / Jerk:0} times {Jerk} ms",
                watch.Tell(Stopwatch.GetElapsedTime(start).TotalMilliseconds)
            );
        if (Scenes.Active.Name != scene)
            (scene, sceneSince, isCounted) = (Scenes.Active.Name, Time.Real, false);
        if (Passed(1, seconds))
            LookAround();
        Played?.Invoke();
        if (!Game.IsLeaving)
            return;
        game.Dispose();
        Start();
    }

    /// <summary>Once in so many seconds, or in each frame that lasts longer.</summary>
    private bool Passed(float pause, float frame) => (int)(Seconds / pause) != (int)((Seconds - frame) / pause);

    private void LookAround()
    {
        if (game.FindLost() is { } lost)
            Complain($"{lost} stands nowhere");
        if (Worth < worth)
            Complain($"{worth - Worth} coins are lost");
        worth = Worth;
        bool isCalm = scene == nameof(SceneType.餐厅) && Time.Real - sceneSince > Settled;
        var heard = FindLoop()?.Clip;
        if (heard != null && (isCalm || (heard == loop && ControlUV.Ins is { blackPanel.IsOn: true })))
            Complain($"{heard.Name} is still heard");
        loop = ControlUV.Ins is { blackPanel.IsOn: false } ? heard : null; // the next stage may begin with its own in the dark
        if (isCalm)
        {
            if (!isCounted)
                visits.Add(game.Count());
            isCounted = true;
            if (StaticManager.vegName != null && Time.Real - sceneSince > 3 * Settled)
                Complain("the finished dish doesn't come to the counter");
        }
    }

    /// <summary>A sound that goes round and round until somebody ends it.</summary>
    private static SoundSource? FindLoop() =>
        Tarnix
            .AudioManager.Instance?.Object.AllBelow<SoundSource>()
            .Find(sound => sound is { IsPlaying: true, Loop: true });

    // ---- by turns

    /// <summary>The next dish, from wherever the child is.</summary>
    private void Cook()
    {
        if (dishes.Count == 0)
            foreach (var dish in AllDishes.InTheBook.Select(one => one.Name).OrderBy(_ => random.Next()))
                dishes.Enqueue(dish);
        string name = $"{dishes.Dequeue()}";
        if (!Enter(nameof(SceneType.餐厅)))
            return;
        for (double start = Seconds; StaticManager.vegName != null && Seconds - start < LongestWay; )
            Run(frame); // nobody can choose while the last dish is shown
        StaticManager.flyId = DropFAareaManage.Instance.GetSpawnPosition(
            KeyConfigureManager.Instance.GetKeyByName(name)
        );
        StaticManager.ChosenDish = name;
        if (!Enter(nameof(SceneType.厨房)))
            return;
        bool isOpen = random.Next(CanLeave) == 0;
        while (Scenes.Active.Name == nameof(SceneType.厨房) && !Game.IsLeaving)
            TakeTurns(isOpen);
        if (StaticManager.vegName == name)
            Dishes++;
    }

    /// <summary>By the usual way, whatever the child does just now.</summary>
    private bool Enter(string place)
    {
        for (double start = Seconds; Scenes.Active.Name != place; Run(frame))
        {
            if (Scenes.Active.Name == SceneLoader.Welcome)
                Press(Key.Space);
            else
                Scenes.Active.First<SceneLoader>()?.LoadSceneName(place);
            if (Seconds - start <= LongestWay)
                continue;
            Complain($"there is no way to {place}");
            return false;
        }
        return true;
    }

    private void Press(Key key)
    {
        game.Hand.KeyDown(key);
        game.Hand.KeyUp(key);
    }

    /// <summary>Some wild spells, then the child gets on with whatever it does.</summary>
    private void TakeTurns(bool canLeave = true)
    {
        var before = Progress;
        for (int spells = random.Next(Spells + 1); spells > 0 && Progress == before; spells--)
        {
            Mess(LongestSpell * random.NextSingle(), canLeave);
            if (Progress == before)
                FollowTheHand(before, LongestSpell * random.NextSingle());
        }
        if (Progress != before || FollowTheHand(before))
            return;
        Scenes.Load(nameof(SceneType.餐厅));
        Run(frame);
    }

    private void Mess(float seconds, bool canLeave)
    {
        var calm = company == Company.CalmAmongWild ? Sit(Friend) : null;
        for (double end = Seconds + seconds; Seconds < end; )
        {
            float lasts = 0;
            while (lasts < frame - Frame / 2)
                lasts += hands.Next(canLeave);
            Run(lasts);
        }
        calm.Alive()?.Object.DestroyNow();
        hands.Rest(windows[random.Next(windows.Length)]);
        do Run(frame);
        while (game.Hand.IsAhead); // or a calm child would always be answered late
    }

    private static Copycat Sit(int finger, bool isQuick = true) =>
        SceneObject.Create("child").Add(new Copycat { IsQuick = isQuick, Finger = finger });

    private static bool SeesHand =>
        Scenes
            .Active.All<Gesture>()
            .Exists(one => one.Object.WorldScale.X > 0 && one.Object.GetBelow<Picture>() != null);

    /// <summary>False if there is no progress until then.</summary>
    private bool FollowTheHand((string, int, int) before, float? until = null)
    {
        bool isQuick = random.Next(3) > 0;
        float atMost = until ?? (isQuick ? Patience : LongPatience);
        var child = Sit(random.Next(2) * Touch, isQuick);
        var friend = company == Company.TwoCalm ? Sit(Friend, !isQuick) : null;
        int gestures = 0;
        double start = Seconds,
            busy = Seconds;
        bool hasSpoken = false;
        while (Progress == before && Seconds - start < atMost)
        {
            Run(frame);
            if (child.Gestures != gestures)
            {
                (gestures, busy, hasSpoken) = (child.Gestures, Seconds, false);
                if (child.At != Vector2.Clamp(child.At, Vector2.Zero, Window.Size))
                    Complain($"the hand shows a {child.Doing.Alive()?.Kind} outside the picture");
            }
            bool isHeld = Pointer.IsDown; // perhaps by a hand that only lies there: the game needs a while to know
            if (Passed(0.5f, frame) && (isHeld || SeesHand || ControlUV.Ins is { blackPanel.IsOn: true }))
                busy = Seconds;
            if (Seconds - busy > NoHand && !hasSpoken && scene == nameof(SceneType.厨房))
            {
                hasSpoken = true;
                Complain($"there is no hand for {NoHand} s");
            }
            if (scene == SceneLoader.Welcome && Seconds - start > InTheHarbour)
            {
                Press(Key.Space);
                start = Seconds;
            }
        }
        if (Progress == before && until == null)
            Complain(
                "nothing comes of it",
                $"for {atMost} s. The last hand: {child.Alive()?.Doing.Alive()?.Kind} at {child.Alive()?.At:0}, {child.Alive()?.Tries} times"
            );
        child.Alive()?.Object.DestroyNow();
        friend.Alive()?.Object.DestroyNow();
        Run(frame);
        return Progress != before;
    }
}
