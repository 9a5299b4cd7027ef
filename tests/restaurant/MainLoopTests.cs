using Engine.Tests;
using Kelvo.Product;
using Tests.Product;
using Tests.Testing;

namespace Tests.Restaurant;

/// <summary>No word is needed, and no quick computer: a child that only does what the hand shows finds its way.</summary>
public class MainLoopTests
{
    private const string Second = "ChaoFan";

    /// <summary>
    /// The whole road from the launch of a fresh game, on a tablet held upright: the first guests pay for the second recipe,
    /// the next ones for that dish.
    /// </summary>
    [Fact]
    public void FromLaunchToThePaidSecondRecipe()
    {
        using var play = RoadTests.Launch();
        play.FrameTime = 0.1f;
        using var heard = play.Game.Mixer.Record(isMixed: false);
        SceneObject.Create("child").Add(new Copycat { Finger = 1 });
        SceneObject.Create("other hand").Add(new RestingHand());
        Window.Size = new(600, 960);
        play.Until(() => RecipeBook.CheckUnlock(Second), atMost: 1800);
        int coins = Dinner.Coins;
        play.Until(() => GlobalIns.matchList.Match(Second), atMost: 900);
        play.Until(() => Dinner.Coins > coins, atMost: 100);
        Hearing.Heard.ExpectManners(heard);
    }

    /// <summary>
    /// Until every dish in the book is bought, cooked and sold: a new one at least every ten minutes in the first hour, the
    /// last one after three to five. "./bench road cook" really cooks them. A restless child touches anything in between.
    /// </summary>
    [Theory]
    [InlineData("A023_1", false, 180, 300)]
    [InlineData("A023_1", true, 180, 400)]
    [InlineData("A000", false, 60, 180)] // without the last pages and the diamond dishes
    public void FromTheFirstTapToTheLastRecipe(string channel, bool isRestless, float soonest, float latest)
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Seed = 1,
                Settings = new Dictionary<string, string> { ["channel"] = channel },
            }
        )
        {
            FrameTime = 0.1f,
        };
        var random = new Random(1);
        var road = RoadBench.Begin(CookingTimes.Middling);
        for (; !road.IsOver && road.Minutes < latest; play.Step())
            if (isRestless && Scenes.Active.Name == "餐厅" && random.Next(200) == 0)
                TouchAnything();
        Assert.Null(road.Trouble);
        int lastPage = AllDishes.InTheBook.Max(dish => dish.Page);
        var offered = AllDishes.InTheBook.Where(dish =>
            channel != "A000" || (dish.Page < lastPage - 1 && !dish.IsDiamond)
        );
        Assert.Equal(offered.Select(dish => dish.Name).Order(), road.Dishes.Keys.Order());
        Assert.True(road.Dishes.Values.Count(dish => dish.Bought < 60) >= 7);
        Assert.InRange(road.Minutes, soonest, latest);
        if (!isRestless)
            Assert.Empty(road.Errors);

        void TouchAnything()
        {
            var at = new Vector2(random.Next(1280), random.Next(720));
            play.Game.Hand.Press(1, at);
            play.Step();
            play.Game.Hand.Release(1, at);
        }
    }

    /// <summary>The first two minutes of the program itself: in its window, with the system's mouse and all pictures.</summary>
    [Fact]
    public void TheFirstTomatoIsCutInTheWindow()
    {
        string folder = Directory.CreateTempSubdirectory("pobbi").FullName;
        bool isCut = false;
        List<LogEntry> errors = [];
        Launch.Run(
            "Pobbi",
            ["--window", "320x180", "--folder", folder, "--hurry", "10"],
            start: () =>
            {
                StartUp.Begin();
                errors = Game.Current.Exceptions;
                var child = SceneObject.Create("child").Add(new Copycat());
                child.Object.Add(new SystemMouse());
                child.Run(LeaveWithTheTomato());
            }
        );
        Directory.Delete(folder, recursive: true);
        Assert.Empty(errors);
        Assert.True(isCut);

        Routine LeaveWithTheTomato()
        {
            while (!isCut && Time.Real < 150)
            {
                yield return null;
                isCut = Scenes.Active.First<GProgressManager>()?.processId == 1;
            }
            Game.Leave();
        }
    }
}
