using Kitchen.Blocks.Bending;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Shape;
using Kitchen.Stages.Wrap;
using Tests.Cooking;

namespace Tests.Stages;

public class ShapeTests
{
    /// <summary>A child that waits until a hand is seen, and does nothing else.</summary>
    [Theory]
    [InlineData("chunjuan", 4)]
    [InlineData("yerongqiu", 2)]
    [InlineData("SuanNiBaiRou", 5)]
    [InlineData("BeiJingKaoYa", 5)]
    [InlineData("TianTianQuan", 5)]
    public void WhoFollowsTheHandFinishesEachCourse(string dish, int stage)
    {
        using var play = Cook.Enter(dish, stage);
        SceneObject.Create("child").Add(new Copycat());
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 240);
    }

    /// <summary>Pulls in one direction only, from the middle of what one sees, from the pin's handle, and from beside a ball.</summary>
    [Theory]
    [InlineData(0, 0, -200)]
    [InlineData(0, 200, 0)]
    [InlineData(260, 0, 200)]
    [InlineData(-260, -200, 0)]
    public void AnyPullRollsOutTheDoughAndMakesBalls(float beside, float x, float y)
    {
        using var play = Cook.Enter("yerongqiu", stage: 2);
        var course = play.Find<YeRongDoughRolling>();
        play.Wait(1);
        for (int i = 0; i < 20 && !course.rawDough!.OperationCompleted; i++)
            Pull(course.rawDough.Object.WorldAt, new(beside, 0));
        Assert.True(course.rawDough!.OperationCompleted);

        var roller = play.Find<YeRongDoughRollingMultiple>();
        play.CookUntil(() => roller.Unfinished != null);
        play.Wait(1);
        var piece = roller.doughPieces[0];
        for (int i = 0; i < 10 && roller.completeDoughs![0] == null; i++)
            Pull(piece.WorldAt, new(beside / 4, 0));
        Assert.NotNull(roller.completeDoughs![0]);

        void Pull(Vector3 thing, Vector2 aside)
        {
            var seen = play.Find<Camera>().ToScreen(thing);
            var from = new Vector2(seen.X, seen.Y) + aside;
            play.Swipe(from, from + new Vector2(x, y), 0.3f);
            play.Wait(0.3f);
        }
    }

    /// <summary>Up or down, from one edge of the picture to the other, also where that is far, or too quick to be seen on its way.</summary>
    [Theory]
    [InlineData(1280, 720, 0.9f, 0.1f, 60)]
    [InlineData(720, 1280, 0.85f, 0.44f, 60)]
    [InlineData(720, 1280, 0.02f, 0.55f, 60)]
    [InlineData(1280, 720, 0.9f, 0.1f, 8)]
    [InlineData(768, 1024, 0.97f, 0.4f, 60)]
    public void ALongSwipeCutsTheRoll(float wide, float high, float from, float to, int pictures)
    {
        using var play = Cook.Enter("yerongqiu", stage: 2);
        Window.Size = new(wide, high);
        var course = play.Find<YeRongDoughRolling>();
        play.CookUntil(() => course.longDough is { IsOperating: true });
        play.Wait(1);
        var line = course.longDough!.guideLine.Object;
        var (at, x) = (line.WorldAt, play.Find<Camera>().ToScreen(line.WorldAt).X);
        play.FrameTime = 1f / pictures;
        play.Swipe(new Vector2(x, high * from), new Vector2(x, high * to), 0.1f);
        play.Step();
        Assert.NotEqual(at, line.WorldAt);
    }

    /// <summary>Every piece gives way where it lies, not only one in the middle; the finger's way counts, however fast the pictures come.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void APieceOfDoughStaysNearItsPlaceWhileItIsRolled(int frames)
    {
        using var play = Cook.Enter("yerongqiu", stage: 2);
        var roller = play.Find<YeRongDoughRollingMultiple>();
        play.CookUntil(() => roller.Unfinished != null);
        play.Wait(1);
        var piece = roller.doughPieces[^1];
        var start = piece.WorldAt;
        var finger = play.Find<Camera>().ToScreen(start) is var at ? new Vector2(at.X, at.Y) : default;

        play.Game.Hand.Press(0, finger);
        play.Step();
        for (int i = 0; i < 240 && piece.Alive() != null; i += frames)
        {
            play.Game.Hand.Move(0, finger + new Vector2(0, 60 * MathF.Sin(i * 0.2f)));
            play.Game.Frame(frames / 60f);
            if (piece.Alive() != null)
                Assert.InRange(Vector3.Distance(piece.WorldAt, start), 0, 0.06f);
        }
        play.Game.Hand.Release(0, finger);

        Assert.NotNull(roller.completeDoughs![^1]);
    }

    /// <summary>At either end of the slice, and beside it; also by a finger that was there while the plates still left.</summary>
    [Theory]
    [InlineData(0.13f, false)]
    [InlineData(-0.2f, false)]
    [InlineData(0.13f, true)]
    public void ASwipeThatBeginsAnywhereOnTheMatRollsThePork(float x, bool isEarly)
    {
        using var play = Cook.Enter("SuanNiBaiRou", stage: 5);
        var roller = play.Find<DoughMeatRoller>();
        play.CookUntil(() =>
            isEarly ? play.Find<DoughSuanNiBaiRou>().ingPlacement.PlacementComplete : roller.IsWaiting
        );
        play.Wait(isEarly ? 0.3f : 1);
        var spot = play.Find<DoughSuanNiBaiRou>().dropArea.Object;
        var from = play.Find<Camera>().ToScreen(spot.ToWorld(new(x, 0, 0))) is var at
            ? new Vector2(at.X, at.Y)
            : default;
        var hand = play.Game.Hand;

        hand.Press(0, from);
        play.Until(() => roller.IsWaiting);
        play.Step(2);
        hand.Move(0, from - new Vector2(300, 0));
        play.Step(2);
        hand.Release(0, from - new Vector2(300, 0));
        play.Step();

        Assert.True(roller.RollComplete);
    }

    /// <summary>To where the hand swipes: 1 is to the right.</summary>
    [Theory]
    [InlineData("SuanNiBaiRou", -1)]
    [InlineData("BeiJingKaoYa", 1, -1)]
    public void ArrowsPointTheRightWay(string dish, params int[] ways)
    {
        using var play = Cook.Enter(dish, stage: 5);
        var camera = play.Find<Camera>();
        var arrows = Scenes.Active.All<TourObj>(withInactive: true).Select(tour => tour.targetObj);
        Assert.Equal(ways, arrows.Select(arrow => MathF.Sign(Seen(arrow, 1) - Seen(arrow, 0))));

        float Seen(SceneObject arrow, float towardsItsTip) =>
            camera.ToScreen(arrow.ToWorld(new(0, 0, towardsItsTip))).X;
    }

    /// <summary>Nothing comes of a shaker that is held still; whoever strews on and on is told that it is enough.</summary>
    [Theory]
    [InlineData(0, Lines.ShakeItUpAndDown)]
    [InlineData(1, Lines.LetGo)]
    public void PobbiTellsHowSprinklesFall(float shaking, string line)
    {
        using var play = Cook.Enter("TianTianQuan", stage: 5);
        var bottle = play.Find<DounutSugarBottle>();
        play.CookUntil(() => bottle.CanDrag);
        play.Wait(1);
        var over = play.Find<Camera>().ToScreen(play.Find<DoughTianTianQuan>().productPlate.Object.WorldAt).AsVector2();
        var finger = play.Press(bottle.Object).MoveTo(over, 0.5f);
        play.Until(
            () =>
            {
                finger.MoveTo(over + shaking * new Vector2(60 * MathF.Sin(8 * Time.Now), 0), 0);
                return Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(line));
            },
            atMost: 9
        );
    }

    [Fact]
    public void SauceAndDuckAreTakenWhereTheyAreSeen()
    {
        using var play = Cook.Enter("BeiJingKaoYa", stage: 5);
        var duck = play.Find<DoughBeiJingKaoYa>();
        play.CookUntil(() => duck.NextPiece(duck.group1) != null);
        play.Wait(0.5f);
        foreach (var kind in duck.group1.containers)
        foreach (var seen in kind.Object.AllBelow<Renderer>())
        foreach (float along in new[] { -0.35f, 0, 0.35f })
        {
            var spot = seen.Bounds.Middle + new Vector3(0, 0, along * seen.Bounds.Size.Z);
            var ray = play.Find<Camera>().Ray(play.Find<Camera>().ToScreen(spot).AsVector2());
            Assert.True(Rays.First(ray, out var hit));
            Assert.Equal(kind, hit.Object.GetAbove<DoughIngredientGroupItem>());
        }
    }

    /// <summary>The next piece is taken while the last one still falls. Of each kind one is enough: another one quivers.</summary>
    [Fact]
    public void AQuickHandFillsThePancake()
    {
        using var play = Cook.Enter("BeiJingKaoYa", stage: 5);
        var duck = play.Find<DoughBeiJingKaoYa>();
        play.Until(() => duck.NextPiece(duck.group0) != null);
        var (cucumber, onion) = (duck.group0.containers[0], duck.group0.containers[1]);
        var pancake = duck.mianpis[0];

        play.Press(cucumber.Object.Children[0]).MoveTo(pancake).Release();
        play.Press(onion.Object.Children[0]).Rest(1).MoveTo(pancake).Release();
        Assert.Equal((true, true), (cucumber.Complete, onion.Complete));
    }

    /// <summary>It would show that on the finished pancakes, too.</summary>
    [Fact]
    public void TheHandAsksForNothingThatLiesOnThePancake()
    {
        using var play = Cook.Enter("BeiJingKaoYa", stage: 5);
        var duck = play.Find<DoughBeiJingKaoYa>();
        var pancake = duck.mianpis[0];
        play.CookUntil(() => duck.Folder is { FoldComplete: true });
        Assert.Equal(4, pancake.AllBelow<IngredientDragDropArea>().Count);
        Assert.Null(Guide.Carried(pancake));
    }

    /// <summary>Wherever a finger takes the folded pancake, the plate doesn't lie over it.</summary>
    [Fact]
    public void ThePlateStopsBesideThePancake()
    {
        using var play = Cook.Enter("BeiJingKaoYa", stage: 5);
        Window.Size = new(1024, 768);
        var duck = play.Find<DoughBeiJingKaoYa>();
        var pancake = duck.mianpis[0];
        play.CookUntil(() => Guide.Carried(pancake) == pancake);
        play.Wait(1);
        Assert.All(
            new[] { -0.07f, 0, 0.07f },
            x =>
            {
                var seen = play.Find<Camera>().ToScreen(pancake.WorldAt + new Vector3(x, 0.01f, 0));
                Assert.True(Rays.First(play.Find<Camera>().Ray(new(seen.X, seen.Y)), out var hit));
                Assert.Equal(pancake, hit.Object);
            }
        );
    }

    /// <summary>It curls up under the finger; let go too early, it lies down again and can still be rolled.</summary>
    [Fact]
    public void PorkFollowsTheFinger()
    {
        using var play = Cook.Enter("SuanNiBaiRou", stage: 5);
        var roller = play.Find<DoughMeatRoller>();
        play.CookUntil(() => roller.IsWaiting);
        play.Wait(1);
        var sheet = roller.CurrentRoll!.AllBelow<SoftSheet>()[0];
        var (hand, from) = (play.Game.Hand, Window.Size / 2);

        hand.Press(0, from);
        play.Step();
        hand.Move(0, from - new Vector2(300, 0));
        play.Wait(0.5f);
        Assert.InRange(sheet.Progress, 0.1f, 0.5f);

        hand.Move(0, from - new Vector2(40, 0));
        hand.Release(0, from - new Vector2(40, 0));
        play.Wait(0.5f);
        Assert.Equal(0, sheet.Progress);
        Assert.True(roller.IsWaiting);
    }

    /// <summary>A rim lifts with the finger. After a stroke in vain it lifts by itself; after the right one it goes on from there.</summary>
    [Theory]
    [InlineData("chunjuan", 4)]
    [InlineData("BeiJingKaoYa", 5)]
    public void AFoldBeginsUnderTheFinger(string dish, int stage)
    {
        using var play = Cook.Enter(dish, stage);
        var middle = Window.Size / 2;
        play.CookUntil(() =>
            WrapSpringRollSubController.instance?.AskedStroke == Vector2.UnitX
            || Scenes.Active.First<DoughBeiJingKaoYa>() is { Folder.Asked: 0 }
        );
        play.Wait(1);
        var sheet = Scenes.Active.All<SoftSheet>().First(one => one.Object.Name is "wrapper" or "pancake");

        var finger = play.Press(middle).MoveTo(middle + new Vector2(200, 0)).Rest(0.2f);
        float lifted = sheet.Progress;
        Assert.InRange(lifted, 0.1f, 0.5f);
        finger.MoveTo(middle - new Vector2(40, 0)).Release();
        play.Until(() => sheet.Progress > 0.1f, atMost: 0.5f); // it shows by itself what is wanted
        play.Wait(1);
        Assert.Equal(0, sheet.Progress);

        play.Press(middle).MoveTo(middle + new Vector2(200, 0)).Rest(0.2f).Release();
        for (int i = 0; i < 60; i++, play.Step())
            Assert.InRange(sheet.Progress, lifted - 0.01f, 1);
        Assert.Equal(1, sheet.Progress);
    }

    /// <summary>Held by its body or its handle, with its lip over the dish.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-0.2f)]
    public void TheGarlicSaucePoursWhereverItsPanIsHeld(float grip)
    {
        using var play = Cook.Enter("SuanNiBaiRou", stage: 5);
        var course = play.Find<DoughSuanNiBaiRou>();
        var pan = course.condimentBowl.Object.Get<IngredientDragDropArea>()!;
        play.CookUntil(() => pan.Draggable, atMost: 240);
        play.Wait(1);
        var from = OnScreen(pan.Object.ToWorld(new(grip, 0.06f, 0)));
        var way = OnScreen(course.product.WorldAt) - OnScreen(pan.Object.FindBelow("saucepan_lip")!.WorldAt);
        play.Press(from).MoveTo(from + way).Release();
        Assert.False(pan.Draggable);

        Vector2 OnScreen(Vector3 point) => play.Find<Camera>().ToScreen(point).AsVector2();
    }

    /// <summary>A hand that holds the shaker still lets nothing fall; one that lets go beside the bowl tries again.</summary>
    [Fact]
    public void SprinklesFallFromAMovingHandOnEveryDoughnut()
    {
        using var play = Cook.Enter("TianTianQuan", stage: 5);
        DounutSugarBottle Bottle() => play.Find<DounutSugarBottle>();
        play.CookUntil(() => Bottle().Draggable);
        var from = OnScreen(Bottle().Object.WorldAt);
        var to = OnScreen(play.Find<DoughTianTianQuan>().productPlate.Object.WorldAt);
        var hand = play.Game.Hand;

        hand.Press(0, from);
        play.Step();
        hand.Move(0, to);
        play.Wait(3);
        int still = Grains();
        for (int i = 0; i < 180; i++)
        {
            hand.Move(0, to + new Vector2(i % 20, 0));
            play.Step();
        }
        hand.Release(0, to);

        Assert.InRange(still, 0, 1);
        Assert.InRange(Grains(), 5, 20);
        Assert.All(
            play.Find<DoughTianTianQuan>().productPlate.Object.AllBelow<DoughDounut>(),
            doughnut => Assert.InRange(doughnut.Object.Children.Count, 5, 99)
        );

        Vector2 OnScreen(Vector3 point) => play.Find<Camera>().ToScreen(point) is var at ? new(at.X, at.Y) : default;
        static int Grains() => Scenes.Active.Objects.Sum(thing => thing.AllBelow<DounutSugarParticle>().Count);
    }
}
