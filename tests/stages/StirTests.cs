using Kitchen.Blocks.Condiments;
using Kitchen.Dishes;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Stirring;
using Kitchen.Testing;
using Tests.Cooking;

namespace Tests.Stages;

public class StirTests
{
    public static TheoryData<DishesType, int> Dishes
    {
        get
        {
            using var _ = new Playthrough();
            var cases = new TheoryData<DishesType, int>();
            foreach (var dish in AllDishes.InTheBook)
                if (StirStageMainController.Stage.Cooks!(dish.Name, 0))
                    cases.Add(dish.Name, Array.FindIndex(dish.Stages, stage => stage.Id == "stir"));
            return cases;
        }
    }

    /// <summary>Also before the other stages of a dish are there.</summary>
    [Theory]
    [MemberData(nameof(Dishes))]
    public void WhateverIsStirredTheHandShowsHow(DishesType dish, int stage)
    {
        using var play = new Playthrough(DishTrial.Options(stage));
        var trial = DishTrial.Begin(dish, stage);
        play.Until(() => trial.IsOver || trial.Current > stage, atMost: 150);
        Assert.Null(trial.Trouble);
        Assert.Empty(trial.Errors);
    }

    /// <summary>A tap on the bottle's far side doesn't count for the next stroke.</summary>
    [Fact]
    public void EachStrokeBeginsAnew()
    {
        using var play = Cook.Enter("TianTianQuan", stage: 1);
        play.CookUntil(() => Scenes.Active.First<StirStageLiquidIngredientController>() != null);
        play.Wait(1);
        var jug = play.Find<StirStageLiquidIngredientController>();
        var at = Scenes.Active.Camera.ToScreen(jug.triggerCollider.Bounds.Middle);
        Vector2 Beside(float pixels) => new(at.X + pixels, at.Y);
        play.Tap(Beside(-25));
        play.Drag(Beside(25), Beside(0));
        play.Wait(1);
        Assert.True(jug.hasStartedPouring);
    }

    private static Playthrough Stir()
    {
        var play = Cook.Enter("doufu", stage: 3);
        play.CookUntil(() => play.Find<StirStageSubMainController>().stirInputReceiver.IsOn);
        play.Wait(1);
        return play;
    }

    /// <summary>The mixture waits for the finger: three seconds of circles, in one go or in several.</summary>
    [Theory]
    [InlineData("3.2", true)]
    [InlineData("2.7", false)]
    [InlineData("1.5, 1.8", true)]
    [InlineData("0.2, 0.2, 0.2", false)]
    public void CirclesStir(string times, bool isDone)
    {
        using var play = Stir();
        var stage = play.Find<StirStageSubMainController>();
        foreach (string time in times.Split(", "))
        {
            play.Press("detector").Rub(float.Parse(time)).Release();
            play.Step(2);
            Assert.DoesNotContain(Cook.Sounds, sound => sound.Loop);
            play.Wait(1);
        }
        Assert.Equal(!isDone, stage.stirInputReceiver.IsOn);
    }

    [Theory]
    [InlineData(2100, 900)]
    [InlineData(1920, 1080)]
    [InlineData(1440, 960)]
    [InlineData(1024, 768)]
    [InlineData(720, 1280)]
    public void TheBarHidesNeitherBowlNorWhisk(int width, int height)
    {
        const float Shadow = 18; // around its picture
        using var play = Stir();
        Window.Size = new(width, height);
        play.Step(3);
        var bar = play.Find<ProgressBar2>().Object.Get<Element>()!;
        var seen = new Area(bar.Area.Corner + new Vector2(Shadow), bar.Area.Size - new Vector2(2 * Shadow));
        Assert.True(new Area(Vector2.Zero, Window.Size).Contains(bar.ToScreen(seen.Corner)));
        Assert.True(new Area(Vector2.Zero, Window.Size).Contains(bar.ToScreen(seen.High)));

        var stage = play.Find<StirStageSubMainController>();
        var middle = ToScreen(stage.container.WorldAt);
        var finger = play.Press(middle);
        foreach (var way in (Vector2[])[new(90, 0), new(0, 90), new(-90, 0), new(0, -90)])
        {
            finger.MoveTo(middle + way, 0.2f);
            foreach (var thing in (SceneObject[])[stage.Whisk.Object, stage.container["stir_bowl"]])
                Assert.DoesNotContain(
                    thing.Get<Renderer>()!.Mesh.Vertices,
                    point => seen.Contains(bar.FromScreen(ToScreen(thing.ToWorld(point.At))))
                );
        }

        static Vector2 ToScreen(Vector3 point) => Scenes.Active.Camera.ToScreen(point).AsVector2();
    }

    [Fact]
    public void TheWhiskComesToAFingerThatOnlyLiesThere()
    {
        using var play = Stir();
        var stage = play.Find<StirStageSubMainController>();
        var (whisk, middle) = (stage.Whisk.Object, stage.Whisk.Middle.WorldAt);
        Assert.Equal(middle.X - stage.Whisk.Radius, whisk.WorldAt.X, 0.002f); // though the bowl came, too
        var finger = play.Press(Scenes.Active.Camera.ToScreen(middle + 0.1f * Vector3.UnitX).AsVector2());
        play.Step(2);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Take));
        finger.Rest(0.3f);
        Assert.True(whisk.WorldAt.X > middle.X);
    }

    [Fact]
    public void ATapIntoTheBowlIsAnswered()
    {
        using var play = Stir();
        play.Press(Scenes.Active.Camera.ToScreen(play.Find<StirStageSubMainController>().container.WorldAt).AsVector2())
            .Release();
        play.Step(3);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));
    }

    /// <summary>Small hands are quick: the plate was still on its way. What isn't over the bowl lies on it again.</summary>
    [Fact]
    public void FoodThatWasTakenTooEarlyIsBackOnItsPlate()
    {
        using var play = Cook.Enter("doufu", stage: 3);
        play.Until(() => Scenes.Active.First<StirStageIngredientController>() != null, atMost: 12);
        var plate = play.Find<StirStageIngredientController>().Object;
        var food = plate["IngredientParent"];
        var place = food.At;
        play.Until(() => play.Find<Camera>().ToScreen(plate.WorldAt).X < Window.Size.X - 90, atMost: 2);
        var finger = play.Press(plate.Name);
        play.Wait(1);
        finger.MoveTo(Window.Size * new Vector2(0.1f, 0.1f), 0.2f).Release();
        Assert.True(food.At.IsNear(place));
        Assert.True(food.Children.Count > 0);
    }

    /// <summary>The hand alone isn't enough for a child that looks away.</summary>
    [Theory]
    [InlineData("doufu", 3, Lines.WhiskIt)]
    [InlineData("HeiJiaoNiuPai", 2, Lines.TurnItOver)]
    public void PobbiAsksAgain(string dish, int stage, string line)
    {
        using var play = Cook.Enter(dish, stage);
        bool IsSaid() => Cook.Sounds.Any(sound => sound.Clip!.Name.EndsWith(line));
        play.CookUntil(IsSaid);
        play.Until(() => !IsSaid(), atMost: 5);
        play.Until(IsSaid, atMost: 11);
    }

    /// <summary>However quickly it is flicked in, all of it lands in the bowl.</summary>
    [Fact]
    public void FoodThatIsFlickedInLandsInTheBowl()
    {
        using var play = Cook.Enter("doufu", stage: 3);
        play.Until(() => Scenes.Active.First<StirStageIngredientController>() != null, atMost: 12);
        play.Wait(1);
        var plate = play.Find<StirStageIngredientController>().Object;
        var pieces = plate["IngredientParent"].Children.ToList();
        var bowl = play.Find<StirStageSubMainController>().container;
        play.Press(plate.Name).MoveTo(bowl, 0).Release();
        play.Wait(2);
        Assert.NotEmpty(pieces);
        foreach (var piece in pieces)
            Assert.InRange(Vector3.Distance(piece.WorldAt, bowl.WorldAt), 0, 0.18f);
    }

    /// <summary>Oil that runs dry grows quiet with its stream.</summary>
    [Fact]
    public void APouringSoundFades()
    {
        using var play = Cook.Enter("chunjuan", stage: 3);
        SoundSource? pours = null;
        play.CookUntil(() => (pours = Cook.Sounds.FirstOrDefault(sound => sound.Object.Name == Sfx.OilPours)) != null);
        var bottle = play.Find<StirStageLiquidIngredientController>();
        play.Until(() => bottle.IsDestroyed, atMost: 5);
        play.Wait(0.2f);
        Assert.InRange(pours!.Volume, 0.1f, 0.9f);
        play.Wait(0.5f);
        Assert.True(pours.IsDestroyed);
    }

    /// <summary>The splash comes 0.7 s after the stream, unless that has ended by then.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0.4f, false)]
    public void MilkSplashesAsLongAsItRuns(float pours, bool splashes)
    {
        using var play = new Playthrough();
        var bottle = SceneObject.Create("table").Add(SlidBottle.Milk());
        var milk = bottle.Get<CondimentTween>()!;
        milk.Reset(SlideDirection.left, pours, default, particleDelay: 0, default, "");
        var (stream, splash) = (bottle.Children[0].Children[0], bottle.Children[0].Children[1]);
        milk.Run(milk.StartTween());
        play.Wait(0.2f);
        Assert.Equal((true, false), (stream.IsOn, splash.IsOn));
        play.Wait(0.6f);
        Assert.Equal((splashes, splashes), (stream.IsOn, splash.IsOn));
        play.Wait(0.4f);
        Assert.Equal((false, false), (stream.IsOn, splash.IsOn));
    }

    /// <summary>Ten pats, or three and four turns, are enough; the next touch ends it.</summary>
    [Theory]
    [InlineData(11, 0, true)]
    [InlineData(10, 0, false)]
    [InlineData(3, 5, true)]
    [InlineData(2, 0, false)]
    public void ASteakIsPattedAndTurnedOver(int pats, int turns, bool isDone)
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 2);
        play.CookUntil(() => play.Find<StirStageSubMainController>().beefInputReceiver.IsOn);
        var area = play.Find<StirStageSubMainController>().beefInputReceiver;
        play.Wait(1);
        for (int i = 0; i < pats; i++)
        {
            play.Tap(Window.Size / 2);
            play.Wait(1.1f);
        }
        for (int i = 0; i < turns && area.IsOn; i++)
        {
            var finger = play.Press(Window.Size / 2); // which pats, too
            finger.MoveTo(Window.Size / 2 - new Vector2(0, 200), 0.2f).Release();
            play.Wait(1.1f);
        }
        Assert.Equal(!isDone, area.IsOn);
    }

    /// <summary>"Pat, pat, pat!" Only one in a second counts, but all of them are felt.</summary>
    [Fact]
    public void EachPatIsHeard()
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 2);
        play.CookUntil(() => play.Find<StirStageSubMainController>().beefInputReceiver.IsOn);
        play.Wait(1);
        HashSet<SoundSource> heard = [];
        for (int i = 0; i < 3; i++)
        {
            play.Tap(Window.Size / 2);
            heard.UnionWith(Cook.Sounds.Where(sound => sound.Object.Name == Sfx.Plop));
            play.Wait(0.25f);
        }
        Assert.Equal((3, 1), (heard.Count, play.Find<TurnOffBeefController>().count));
    }

    /// <summary>Salt, pepper and oil lie where they fell, however the steak is patted and turned.</summary>
    [Fact]
    public void WhatIsOnTheSteakStaysThere()
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 2);
        play.CookUntil(() => play.Find<StirStageSubMainController>().beefInputReceiver.IsOn);
        play.Wait(1);
        SceneObject[] strewn = [play.Named("Salt(Clone)"), play.Named("Pepper(Clone)"), play.Named("steak_oil")];
        var places = strewn.Select(one => one.WorldAt).ToArray();
        for (int i = 0; i < 4; i++)
        {
            play.Swipe(Window.Size / 2, Window.Size / 2 - new Vector2(0, 200), 0.2f);
            play.Wait(1.1f);
        }
        Assert.True(play.Find<TurnOffBeefController>().turnTime > 0);
        Assert.All(strewn, one => Assert.True(one.IsActive));
        Assert.All(strewn.Zip(places), one => Assert.Equal(0, Vector3.Distance(one.First.WorldAt, one.Second), 0.002f));
    }
}
