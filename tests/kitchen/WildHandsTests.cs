using Tests.Testing;

namespace Tests.Cooking;

public class WildHandsTests
{
    /// <summary>
    /// Several children at once, a parent who looks something up, a window pulled about, a computer that sleeps: afterwards
    /// a calm child can finish the dish all the same.
    /// </summary>
    [Theory]
    [MemberData(nameof(EachKind))]
    public void AfterAnyMessTheDishCanBeFinished(DishesType dish, int stage)
    {
        for (int seed = 1; seed <= Messes; seed++)
        {
            using var play = Cook.Enter($"{dish}", stage);
            play.Wait(0.5f);
            var hands = new WildHands(seed);
            for (float end = Time.Real + 15 + seed % 20; Time.Real < end && Scenes.Active.Name == "厨房"; )
                play.Game.Frame(hands.Next(canLeave: false));
            hands.Rest(new(1280, 720));
            play.Wait(1);
            SceneObject.Create("child").Add(new Copycat { IsQuick = true });
            play.Until(() => Scenes.Active.Name == "餐厅", atMost: 300);
        }
    }

    /// <summary>WILD=50 ./test WildHands looks more closely.</summary>
    private static int Messes => int.TryParse(Environment.GetEnvironmentVariable("WILD"), out int count) ? count : 1;

    /// <summary>From the harbour to the kitchen and back, by turns with a calm child. "./bench wild 20" plays longer.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NothingGoesWrongOnAWildDay(int seed)
    {
        string folder = Directory.CreateTempSubdirectory("wild").FullName;
        var troubles = new List<string>();
        using (var day = new WildDay(seed, folder, troubles.Add))
            day.Play(seconds: 1200);
        Directory.Delete(folder, recursive: true);
        Assert.Empty(troubles);
    }

    /// <summary>Each kind of stage, in the first and in the last dish of the book that has it.</summary>
    public static TheoryData<DishesType, int> EachKind => Cases(kind => [kind.First(), kind.Last()]);

    public static TheoryData<DishesType, int> FirstOfEachKind => Cases(kind => [kind.First()]);

    private static TheoryData<DishesType, int> Cases(
        Func<IEnumerable<(DishesType Dish, int Stage)>, (DishesType, int)[]> choose
    )
    {
        var kinds =
            from dish in WholeDishTests.Book()
            from place in Enumerable.Range(0, DishTrial.StagesOf(dish).Length)
            group (Dish: dish, Stage: place + 1) by DishTrial.StagesOf(dish)[place];
        var cases = new TheoryData<DishesType, int>();
        foreach (var (dish, stage) in kinds.SelectMany(choose).Distinct())
            cases.Add(dish, stage);
        return cases;
    }
}
