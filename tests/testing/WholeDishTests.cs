using Kitchen.Foundation.Sound;

namespace Tests.Testing;

/// <summary>
/// Every dish in the book, cooked by a child that only does what the hand shows. Nothing here knows a single dish. The patient
/// child plays on a tablet held upright on which its other hand lies, the one with the slow computer plays by touch, too, and has a
/// friend whose finger taps into whatever it does. On the slowest computer the child lifts its finger only where it must.
/// </summary>
public class WholeDishTests
{
    // of the time; seconds for each gesture, which begins and ends with a picture
    private const float Tolerance = 0.04f;
    private const float Late = 0.1f;

    private const int Slowest = 5; // pictures a second

    private static readonly Vector2 upright = new(600, 960);

    private sealed record Visit(string? Trouble, List<string> Errors, float Seconds, int Gestures);

    // one for each core: tests that wait for a server wouldn't get a thread if all were cooked at once
    private static readonly TaskScheduler stoves = new ConcurrentExclusiveSchedulerPair(
        TaskScheduler.Default,
        Environment.ProcessorCount
    ).ConcurrentScheduler;

    private static readonly Dictionary<(DishesType Dish, int Pictures, bool IsQuick), Lazy<Task<Visit>>> visits = Book()
        .SelectMany(dish => new[] { (dish, 20, true), (dish, 60, true), (dish, 20, false), (dish, Slowest, true) })
        .ToDictionary(
            one => one,
            one => new Lazy<Task<Visit>>(() =>
                Task.Factory.StartNew(() => Cook(one.dish, one.Item2, one.Item3), default, default, stoves)
            )
        );

    public static TheoryData<DishesType> InTheBook => new(Book());

    internal static DishesType[] Book()
    {
        using var _ = new Playthrough();
        return
        [
            .. Menu
                .Today.Food.foodList.SelectMany(group => group.foodType)
                .Select(food => Enum.Parse<DishesType>(food.name)),
        ];
    }

    /// <summary>No step is skipped, nothing of one stage is left or heard in the next, and a slow computer takes as long.</summary>
    [Theory]
    [MemberData(nameof(InTheBook))]
    public async Task AChildCooksIt(DishesType dish)
    {
        foreach (var visit in visits.Values)
            _ = visit.Value;
        var (slow, fast) = (await visits[(dish, 20, true)].Value, await visits[(dish, 60, true)].Value);
        var patient = await visits[(dish, 20, false)].Value; // it needs to be shown everything
        foreach (var visit in new[] { slow, fast, patient, await visits[(dish, Slowest, true)].Value })
        {
            Assert.Null(visit.Trouble);
            Assert.Empty(visit.Errors);
        }
        Assert.Equal(fast.Seconds, slow.Seconds, fast.Seconds * Tolerance + fast.Gestures * Late);
    }

    private static Visit Cook(DishesType dish, int pictures, bool isQuick)
    {
        var settings = new Dictionary<string, string> { ["language"] = isQuick ? "en" : "zh" }; // lines of other lengths
        using var play = new Playthrough(DishTrial.Options(null) with { Settings = settings })
        {
            FrameTime = 1f / pictures,
        };
        using var heard = play.Game.Mixer.Record(isMixed: false);
        var trial = SceneObject
            .Create("trial")
            .Add(
                new DishTrial
                {
                    Dish = dish,
                    IsQuick = isQuick,
                    Clings = pictures == Slowest,
                    Finger = isQuick && pictures == 60 ? 0 : 1,
                }
            );
        if (!isQuick)
        {
            Window.Size = upright;
            SceneObject.Create("other hand").Add(new RestingHand());
        }
        else if (pictures == 20)
            SceneObject.Create("friend").Add(new StrayFinger { Child = trial.Child });
        for (int opened = 0; !trial.IsOver; play.Step())
        {
            if (
                Scenes.Active.First<GProgressManager>()?.processId != opened
                || Scenes.Active.Named("strip") is not { Scale.X: > 0 }
                || opened == trial.Stages.Length
            )
                continue;
            opened++;
            Assert.Single(play.Find<GKitchen>().Stations, one => one.IsOn);
            Assert.True(Scenes.Active.All<CookingStageBaseController>(withInactive: true).Count <= 1);
            Assert.DoesNotContain(Cooking.Cook.Sounds, sound => sound.Loop);
        }
        Assert.DoesNotContain(Cooking.Cook.Sounds, sound => sound.Loop);
        Hearing.Heard.ExpectManners(heard);
        Assert.InRange(heard.Sounds.Count(one => one.Name == Sounds.BareKey(Sfx.Yippee)), 1, trial.Stages.Length); // only when a stage is done
        if (pictures == 60 || !isQuick) // nobody who does as the hand shows is told that this was wrong
            Assert.DoesNotContain(heard.Sounds, one => one.Name == Sounds.BareKey(Sfx.Wobble));
        return new(trial.Trouble, trial.Errors, play.Game.Time.Now, trial.Gestures);
    }
}
