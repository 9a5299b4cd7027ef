using Kelvo.Product;
using Kitchen.DishRun;
using Kitchen.Foundation;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>
/// A child cooks one dish, from the moment the recipe book closes until the dish stands on the counter, or only one of its
/// stages. It notes all that went wrong.
/// </summary>
public sealed class DishTrial : Component
{
    internal const string WhereStagesLearn = "\"Add a dish\" in ARCHITECTURE.md tells where they learn of one.";

    private const float Brisk = 150, // seconds for a stage
        Calm = 400; // for a child that watches each hand first
    private const float Clumsy = 0.06f; // of the window's shorter side: so far beside things that child aims
    private const int InVain = 15; // times the same at the same place: some steps go on by themselves when nobody understands them
    private const float WayToTheCounter = 15;
    private const float LastLook = 4; // at the dish that flies to the counter

    public required DishesType Dish { get; init; }
    public int? Stage { get; init; } // from 0: only this one. The game needs its Options
    public bool IsQuick { get; init; } = true;
    public bool Clings { get; init; } // it lifts its finger only where it must
    public int Finger { get; init; } // 0: it plays with the mouse

    private float Patience => IsQuick ? Brisk : Calm;

    public bool IsOver => way.HasEnded;
    public string? Trouble { get; private set; } // where the child got stuck
    public List<string> Errors { get; } = []; // but for those that mean nothing
    public int Current { get; private set; } // the stage in which it is, from 0
    public string[] Stages { get; private set; } = [];
    public Copycat Child { get; private set; } = null!;
    public int Gestures { get; private set; } // that the dish took

    private Running way = null!;
    private string name = ""; // of the dish

    /// <summary>For the game in which a single stage is tried.</summary>
    public static GameOptions Options(int? stage) =>
        new()
        {
            IsVirtual = true,
            Seed = 1,
            IsForDevelopers = stage != null,
            Settings = stage is { } one
                ? new Dictionary<string, string> { ["stage"] = $"{one + 1}" }
                : new Dictionary<string, string>(),
        };

    /// <summary>In the running game.</summary>
    public static DishTrial Begin(DishesType dish, int? stage = null, bool isQuick = true) =>
        SceneObject
            .Create("trial")
            .Add(
                new DishTrial
                {
                    Dish = dish,
                    Stage = stage,
                    IsQuick = isQuick,
                }
            );

    public static string[] StagesOf(DishesType dish) => GProcessDict.Release().Find(dish)?.stepIdList ?? [];

    /// <summary>A visit to the kitchen for all of a dish in the book, else one for each stage that there is already.</summary>
    public static (int?[] Visits, string[] Missing) Plan(DishesType dish, string? only = null)
    {
        using var asked = new Game(Options(null)); // the stages look up their data
        string[] stages = StagesOf(dish);
        if (only != null)
            return int.TryParse(only, out int number) && number >= 1 && number <= stages.Length
                ? ([number - 1], [])
                : throw new ScriptException(
                    $"{dish} has the stages 1 to {stages.Length}: {string.Join(", ", stages)}."
                );
        if (KitchenStages.CanCook(dish))
            return ([null], []);
        var there = Enumerable.Range(0, stages.Length).ToLookup(i => KitchenStages.CanCook(dish, i));
        if (!there.Contains(true))
            throw new ScriptException(
                $"{dish} is unknown to all of its stages: {string.Join(", ", stages)}. {WhereStagesLearn}"
            );
        return ([.. there[true].Select(i => (int?)i)], [.. there[false].Select(i => stages[i])]);
    }

    protected override void Created()
    {
        Object.KeepAcrossScenes();
        Log.Written += Note;
        Host.Registered ??= new DesktopHost();
        Kelvo.Zanbo.AppInitializer.Initialize(StartUp.Steps());
        Stages = StagesOf(Dish);
        Current = Stage ?? 0;
        StaticManager.ChosenDish = name = $"{Dish}";
        Scenes.Load(nameof(SceneType.厨房));
        Child = SceneObject
            .Create("child")
            .Add(
                new Copycat
                {
                    IsQuick = IsQuick,
                    Misses = IsQuick ? 0 : Clumsy,
                    Clings = Clings,
                    Finger = Finger,
                }
            );
        way = Run(Follow(), pauses: true);
    }

    protected override void Destroyed() => Log.Written -= Note;

    private Routine Follow()
    {
        yield return Wait.Until(() => Scenes.Active.First<GProgressManager>() != null);
        int end = Stage + 1 ?? Stages.Length;
        for (float since = Time.Now; Current < end; )
        {
            yield return null;
            if (Scenes.Active.First<GProgressManager>() is not { } run)
            {
                GiveUp("the kitchen was left");
                yield break;
            }
            if (Child.Alive() is { Tries: InVain } child && child.Doing.Alive() is { Lasts: false } shown)
                Errors.Add($"The hand shows a {shown.Kind} at {child.At:0}, but nothing comes of it.");
            int done = run.Engineer.GetMakeProcess(name);
            if (done > Current)
                (Current, since) = (done, Time.Now);
            if (Time.Now - since <= Patience)
                continue;
            GiveUp($"nothing came of it for {Patience} s");
            yield break;
        }
        Gestures = Child.Gestures;
        Child.Object.Destroy();
        float ready = Time.Now;
        while (Stage == null && !IsOnTheCounter)
        {
            yield return null;
            if (Time.Now - ready <= WayToTheCounter)
                continue;
            GiveUp("it didn't get to the counter");
            yield break;
        }
        yield return Wait.Seconds(LastLook);
    }

    private bool IsOnTheCounter => Scenes.Active.Name == nameof(SceneType.餐厅) && GlobalIns.matchList.Match(name);

    private void GiveUp(string why)
    {
        string where = Current < Stages.Length ? $"stage {Current + 1}, {Stages[Current]}" : "on its way out";
        string hand = Child.Doing.Alive() is { } shown ? $"{shown.Kind} at {Child.At:0}" : "none at all";
        Trouble = $"{Dish} got stuck in {where}: {why}. The last hand: {hand}.";
    }

    // ---- errors

    private const string NoAccounts = "AccountCenter"; // this build has none, and says so at each start

    private void Note(LogEntry entry)
    {
        if (IsFault(entry))
            Errors.Add(entry.Text);
    }

    internal static bool IsFault(LogEntry entry) =>
        (entry is { Kind: LogKind.Error or LogKind.Exception, IsFixed: false } && !entry.Text.StartsWith(NoAccounts))
        || entry.Text.StartsWith(Tarnix.AudioManager.Missing);
}
