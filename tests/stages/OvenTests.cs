using Kitchen.Foundation.Sound;
using Kitchen.Stages.Bake;
using Kitchen.Stages.Bake.Dishes;

namespace Tests.Stages;

public class OvenTests
{
    private const float Shut = 1.7f; // seconds that the door takes, and a breath
    private const float Baked = OvenTemplate.BakeTime + 1.5f; // it stops by itself, and rings

    public static TheoryData<DishesType, string> Food
    {
        get
        {
            using var _ = new Playthrough();
            var all = new TheoryData<DishesType, string>();
            foreach (var dish in GProcessDict.Release().dishes)
            foreach (string stage in dish.stepIdList.Where(id => id is "oven" or "freezer"))
                all.Add(dish.dishType, stage);
            return all;
        }
    }

    /// <summary>Also on a slow computer, and by a child that waits for the hand.</summary>
    [Theory]
    [MemberData(nameof(Food))]
    public void EachDishComesOutDone(DishesType dish, string stage)
    {
        int place = Array.IndexOf(DishTrial.StagesOf(dish), stage);
        foreach (bool isQuick in new[] { true, false })
        {
            using var play = new Playthrough(DishTrial.Options(place)) { FrameTime = isQuick ? 1 / 60f : 1 / 20f };
            var trial = SceneObject
                .Create("trial")
                .Add(
                    new DishTrial
                    {
                        Dish = dish,
                        Stage = place,
                        IsQuick = isQuick,
                    }
                );
            play.Until(() => trial.IsOver, atMost: 150);
            Assert.Null(trial.Trouble);
            Assert.DoesNotContain(trial.Errors, error => !error.Contains("unseen")); // its stages after this one are missing
        }
    }

    /// <summary>What a finger does, and whether the door is open then and the oven bakes.</summary>
    [Theory]
    [InlineData("up", false, false)]
    [InlineData("a little up", true, false)]
    [InlineData("down", true, false)]
    [InlineData("button", true, false)]
    [InlineData("up, down", true, false)]
    [InlineData("up, button", false, true)]
    [InlineData("up, button, down", false, true)]
    [InlineData("up, button, button", false, true)]
    [InlineData("up, button, rest, up", false, false)]
    public void TheDoorIsShutWhileItBakes(string doing, bool isOpen, bool isBaking)
    {
        using var play = Cooking.Cook.Enter("quqi", Place("quqi"));
        play.Wait(1);
        foreach (string what in doing.Split(", "))
        {
            if (what == "button")
                play.Tap("oven_button");
            else if (what != "rest")
                Swipe(
                    play,
                    what == "down" ? -0.3f
                        : what == "up" ? 0.3f
                        : 0.15f
                );
            play.Wait(what == "rest" ? Baked : Shut);
        }
        var oven = play.Find<Oven>();
        Assert.Equal((isOpen, isBaking), (oven.IsOpen, oven.IsRunning));
    }

    /// <summary>The door gives way as soon as it is pushed or pulled.</summary>
    [Fact]
    public void NobodyWaitsForTheDoor()
    {
        using var play = Cooking.Cook.Enter("quqi", Place("quqi"));
        play.Wait(1);
        foreach (float way in new[] { 0.3f, -0.3f })
        {
            var before = play.Named("oven_door").Up;
            Swipe(play, way);
            play.Wait(0.1f);
            Assert.True(World.AngleBetween(before, play.Named("oven_door").Up) > 8);
            play.Wait(Shut);
        }
    }

    /// <summary>Whoever pulls the handle down to the picture's edge opens the door; swaying about meanwhile doesn't shut it on what is done.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void ItOpensByItsHandle(float wide, float high)
    {
        using var play = Cooking.Cook.Enter("quqi", Place("quqi"));
        Window.Size = new(wide, high);
        play.Wait(1);
        Swipe(play, 0.3f);
        play.Wait(Shut);
        play.Tap("oven_button");
        play.Wait(Baked);

        var seen = play.Find<Camera>().ToScreen(play.Named("oven_door").ToWorld(new(0, 0.25f, 0.1f)));
        var finger = play.Press(new Vector2(seen.X, seen.Y)).MoveTo(new Vector2(seen.X, 5)).Rest(0.2f);
        finger.MoveTo(Window.Size * 0.8f);
        play.Wait(2 * Shut);
        var oven = play.Find<Oven>();
        Assert.Equal((true, true), (oven.OperationCompleted, oven.IsOpen));
    }

    /// <summary>Also to one that has done it before the last line was over.</summary>
    [Fact]
    public void PobbiAsksForEachStrokeOfTheDough()
    {
        using var play = Cooking.Cook.Enter("SanMingZhi", Place("SanMingZhi"));
        List<string> lines = [];
        play.Until(() => Speaks());
        foreach (int up in new[] { 1, -1, 1 })
        {
            play.Swipe(Window.Size / 2, Window.Size / 2 + new Vector2(0, 150 * up), 0.05f);
            for (int i = 0; i < 120; i++, play.Step())
                Speaks();
        }
        Assert.Equal([Lines.PushItUp, Lines.PullDown, Lines.PushItUp], lines);

        bool Speaks()
        {
            var said = Cooking.Cook.Sounds.FirstOrDefault(sound => sound.Clip!.Kind == SoundKind.Speech)?.Clip!.Name;
            if (said != null && lines.LastOrDefault() != said)
                lines.Add(said);
            return said != null;
        }
    }

    /// <summary>Strokes that a child makes, and how many of them were the ones that Pobbi asked for. The dough gives way to each.</summary>
    [Theory]
    [InlineData("up, down, up", 3)]
    [InlineData("right, up, up, left, down, tap", 2)]
    public void TheBreadsDoughIsKneadedAsPobbiSays(string strokes, int right)
    {
        using var play = Cooking.Cook.Enter("SanMingZhi", Place("SanMingZhi"));
        play.Wait(1.5f);
        var dough = play.Find<SanMingZhiDough>();
        foreach (string stroke in strokes.Split(", "))
        {
            var way = stroke switch
            {
                "up" => Vector2.UnitY,
                "down" => -Vector2.UnitY,
                "right" => Vector2.UnitX,
                "left" => -Vector2.UnitX,
                _ => Vector2.Zero,
            };
            play.Swipe(Window.Size / 2, Window.Size / 2 + way * 150);
            play.Wait(0.1f);
            Assert.Contains(Cooking.Cook.Sounds, sound => Sfx.DoughIsKneaded.EndsWith(sound.Clip!.Name));
            play.Wait(0.9f);
        }
        Assert.Equal(right, dough.CurrentStep);
    }

    /// <summary>A wrist that lies on the screen when the hand appears hasn't swiped.</summary>
    [Fact]
    public void AFingerThatWasThereBeforeShutsNothing()
    {
        using var play = Cooking.Cook.Enter("quqi", Place("quqi"));
        var finger = play.Press(Window.Size * new Vector2(0.3f, 0.6f));
        play.Wait(2);
        Assert.True(play.Find<Oven>().IsOpen);
        finger.Release();
    }

    /// <summary>The next stage begins in silence, and without last week's cookies.</summary>
    [Fact]
    public void NothingIsLeftInIt()
    {
        using var play = Cooking.Cook.Enter("quqi", Place("quqi"));
        play.Wait(1);
        Swipe(play, 0.3f);
        play.Wait(Shut);
        play.Tap("oven_button");
        play.Wait(2);
        play.Find<BakeStageControl>().CleanUp();
        play.Wait(Shut);
        Assert.Empty(play.Find<Oven>().tray.Children);
        Assert.DoesNotContain(Cooking.Cook.Sounds, sound => sound.Clip!.Name.StartsWith("CJ07"));
    }

    private static int Place(string dish) =>
        Array.IndexOf(DishTrial.StagesOf(Enum.Parse<DishesType>(dish)), "oven") + 1;

    private static void Swipe(Playthrough play, float share)
    {
        var from = Window.Size * new Vector2(0.3f, 0.5f);
        play.Swipe(from, from + new Vector2(0, Window.Size.Y * share));
    }
}
