using Tests.Cooking;

namespace Tests.Wok;

public class WokStepTests
{
    private static Playthrough Until<T>(Func<T, bool> isReady, DishesType dish = DishesType.chaodan)
        where T : Component
    {
        var play = AtTheWok.Enter(dish);
        play.CookUntil(() => Scenes.Active.First<T>() is { } thing && isReady(thing));
        return play;
    }

    /// <summary>
    /// Only a bottle that moves gives oil, and gets smaller. It stays where it was let go, half empty, and can be taken again.
    /// </summary>
    [Fact]
    public void OilRunsWhileTheBottleMoves()
    {
        using var play = Until<StirFryDragOil>(oil => oil.tour.IsOn);
        var oil = play.Find<StirFryDragOil>();
        var driver = play.Find<StirFryDragFoodIndex>();
        var shine = oil.OilComplete;

        using var heard = play.Game.Mixer.Record(isMixed: false);
        var finger = play.Press("bottle").Rub(1);
        Assert.True(play.Find<FallingStream>().Liquid.IsOn);
        finger.Rest(3);
        Assert.False(play.Find<FallingStream>().Liquid.IsOn);
        Assert.Single(heard.Sounds, one => one.Name == Lines.TurnItRoundAndRound);
        finger.Release();
        Assert.Equal(1, oil.timeDragged, 0.05f);
        Assert.Equal(0.5f, oil.Object.Scale.X, 0.03f);
        Assert.Equal(Bottles.Oil.Size / 2, oil.Object.GetBelow<Renderer>()!.Object.WorldScale.X, 0.01f);
        Assert.Equal(0.25f, shine.GetBelow<Renderer>()!.Material.Colour.A, 0.02f);
        Assert.True(oil.tour.IsOn);
        Assert.False(driver.timer.isRunning);

        var bottle = Scenes.Active.Camera.ToScreen(oil.Object.WorldAt); // the hand circles round it, however small it is
        play.Press(new Vector2(bottle.X - 110 * Window.Size.Y / 768, bottle.Y)).Rub(1.1f).Release();
        Assert.True(oil.IsDestroyed);
        Assert.True(driver.timer.isRunning);
        Assert.Equal(0.5f, shine.GetBelow<Renderer>()!.Material.Colour.A, 0.03f);
        play.Wait(0.5f);
        Assert.False(play.Find<FallingStream>().Liquid.IsOn); // none without a bottle
    }

    /// <summary>The bowl stays beside the pan, but is seen coming along; let go too early it is seen where it stands.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(5)]
    public void TheBowlOfEggGoesWithTheFinger(int pictures)
    {
        using var play = Until<SlideWan>(one => one.Object.IsActive);
        play.Wait(2);
        play.FrameTime = 1f / pictures;
        var (bowl, camera) = (play.Find<SlideWan>().Object, play.Find<Camera>());
        var seen = bowl.AllBelow<Renderer>();
        var start = At(bowl.WorldAt);
        var finger = play.Press(start).MoveTo(start + new Vector2(60, -60), 0.4f);
        play.Wait(0.4f);
        Assert.Equal(start, At(bowl.WorldAt));
        Assert.All(seen, one => Assert.Equal(0, Vector2.Distance(Pointer.At, At(bowl.WorldAt + one.Aside)), 5f));
        finger.Release();
        play.Wait(2);
        Assert.All(seen, one => Assert.Equal(default, one.Aside));

        Vector2 At(Vector3 place) => camera.ToScreen(place).AsVector2();
    }

    [Fact]
    public void TheEggTearsThreeTimes()
    {
        using var play = Until<EggTearing>(egg => egg.IsOn);
        var egg = play.Find<EggTearing>();
        var pieces = play.Find<StirFryDragFoodIndex>().foodParent.Children;
        play.Press(AtTheWok.Pan).Rest(5).Release();
        Assert.Empty(pieces);
        foreach (int expected in (int[])[3, 6, 9])
        {
            play.Press(AtTheWok.Pan).Rub(2.02f).Release();
            Assert.Equal(expected, pieces.Count);
        }
        Assert.True(egg.IsDestroyed);
    }

    /// <summary>Who stirs already when the step begins needn't lift its finger first.</summary>
    [Theory]
    [InlineData(DishesType.chaodan)]
    [InlineData(DishesType.shousi)]
    public void WhoStirsAlreadyIsHeard(DishesType dish)
    {
        using var play = dish == DishesType.chaodan ? Until<EggTearing>(_ => true) : Until<EggLiquid>(_ => true, dish);
        if (dish == DishesType.chaodan)
            play.CookUntil(() => play.Find<SlideWan>().dragComplete);
        float Dragged() =>
            Scenes.Active.First<EggTearing>() is { IsOn: true } sheet ? sheet.dragTime
            : Scenes.Active.First<DragEgg>() is { } omelette ? omelette.dragTime
            : 0;
        Assert.Equal(0, Dragged());
        play.Stir(20, isEnough: () => Dragged() > 1);
        Assert.True(Dragged() > 1);
    }

    /// <summary>Else the spatula would go round and the egg stay at the rim.</summary>
    [Theory]
    [InlineData(DishesType.chaodan)]
    [InlineData(DishesType.shousi)]
    public void TheEggComesWhereverTheSpatulaBegins(DishesType dish)
    {
        using var play =
            dish == DishesType.chaodan ? Until<EggTearing>(egg => egg.IsOn) : Until<DragEgg>(egg => egg.IsOn, dish);
        play.Wait(0.2f);
        var egg = dish == DishesType.chaodan ? play.Find<EggTearing>().Object : play.Find<DragEgg>().Object;
        foreach (int side in (int[])[1, -1, 1])
        {
            var finger = AtTheWok.Pan + new Vector2(90 * side, 0);
            play.Press(finger).MoveTo(finger + new Vector2(0, 20), 0.1f).Release();
            Assert.Equal(side, MathF.Sign(Scenes.Active.Camera.ToScreen(egg.WorldAt).X - AtTheWok.Pan.X));
        }
    }

    /// <summary>Let go too early it is back on its dish. In a cold pan it lies still.</summary>
    [Fact]
    public void FoodFallsIntoThePanAsSoonAsTheFingerIsOverIt()
    {
        using var play = Until<StirFryDragFood2>(food => food.CanDrag);
        play.Tap("knob");
        var food = play.Find<StirFryDragFood2>().Object;
        var rest = food.WorldAt;
        play.Drag(food, new Vector2(1150, 150));
        Assert.Equal((rest, 0), (food.WorldAt, food.Layer));

        var tomatoes = food.Children.ToArray();
        var finger = play.Press(food).MoveTo(AtTheWok.Pan);
        Assert.All(tomatoes, piece => Assert.Equal("foodParent", piece.Parent!.Name));
        Assert.All(tomatoes, piece => Assert.False(piece.Get<StirFryFoodShake>()!.stirfryRandomForceSwitch));
        finger.Release();
        play.Tap("knob");
        Assert.All(tomatoes, piece => Assert.True(piece.Get<StirFryFoodShake>()!.stirfryRandomForceSwitch));

        float Degree() => tomatoes[0].Get<Renderer>()!.Material.GetNumber(LookValue.Degree);
        play.Wait(4);
        Assert.All(tomatoes, piece => Assert.Equal(default, piece.Get<Renderer>()!.Aside)); // seen where it is
        Assert.InRange(Degree(), 0.35f, 0.55f);
        play.Wait(7);
        Assert.Equal(1, Degree(), 0.01f);
    }

    /// <summary>It comes wherever the finger gets into the pan, but not along with a bottle.</summary>
    [Theory]
    [InlineData("press 440,520; move above", true)]
    [InlineData("wait 2; press bottle; rub 1; move 560,400; release; press bottle; rub 0.3", false)]
    public void TheSpatulaFollowsTheFinger(string moves, bool comes)
    {
        using var play = AtTheWok.Enter();
        play.Tap("knob");
        play.Do(moves);
        Assert.Equal(comes, play.Find<DragPan>().colliderObj.IsOn);
    }

    /// <summary>A quick hand has let go of it in the very picture that shows it over the pan.</summary>
    [Fact]
    public void FoodThatIsThrownInStaysThere()
    {
        using var play = Until<StirFryDragFood2>(food => food.CanDrag);
        var food = play.Find<StirFryDragFood2>().Object;
        int pieces = food.Children.Count;
        var hand = play.Game.Hand;
        hand.Press(0, Scenes.Active.Camera.ToScreen(food.WorldAt).AsVector2());
        play.Step(3);
        hand.Move(0, AtTheWok.Pan);
        hand.Release(0, AtTheWok.Pan);
        play.Step(2);
        Assert.Equal((0, true), (food.Children.Count, pieces > 0));
    }

    /// <summary>
    /// Whoever only taps it or the pan, or lets go of it too early, hears that and soon sees the hand again. Over the pan it is no longer
    /// asked for: the hand would follow an empty bottle out of the picture.
    /// </summary>
    [Theory]
    [InlineData(DishesType.chaodan, Lines.PourInTheEgg)]
    [InlineData(DishesType.chaodan, Lines.PutInTheTomatoes)]
    [InlineData(DishesType.chaodan, Lines.ALittleSalt)]
    public void WhatIsCarriedShowsTheWayToThePan(DishesType dish, string line)
    {
        using var play = AtTheWok.Enter(dish);
        Gesture? Asked() =>
            Scenes
                .Active.All<IndicationUISetController>()
                .Find(one => one.Object.Get<SpokenReminder>()?.Voice == line && one.IsActive)
                ?.Asked;
        play.CookUntil(() => Asked() != null);
        play.Wait(2);
        foreach (var (from, to) in ((float, float)[])[(0, 0), (0, 0.3f), (1, 1)]) // shares of the way
        {
            var thing = Asked()!.Way(0);
            using var heard = play.Game.Mixer.Record(isMixed: false);
            play.Swipe(Vector2.Lerp(thing, AtTheWok.Pan, from), Vector2.Lerp(thing, AtTheWok.Pan, to));
            play.Wait(0.5f);
            Assert.Single(heard.Sounds, one => one.Name == Sounds.BareKey(Sfx.Wobble));
            play.Wait(from == 1 ? 5 : 2);
            Assert.Contains(Scenes.Active.All<IndicationUISetController>(), one => one.IsShown);
        }
        play.Swipe(Asked()!.Way(0), AtTheWok.Pan);
        play.Wait(0.5f); // a bottle first flies to its place
        for (int i = 0; i < 20; i++, play.Wait(0.2f))
            Assert.Null(Asked());
    }

    /// <summary>Who can't wait takes hold of it while the dish still slides in.</summary>
    [Fact]
    public void FoodThatIsHeldTooEarlyComesAlong()
    {
        using var play = Until<StirFryDragFood2>(_ => true);
        var food = play.Find<StirFryDragFood2>();
        play.Until(() => Scenes.Active.Camera.ToViewport(food.Object.WorldAt).X < 0.9f);
        Assert.False(food.CanDrag);
        var finger = play.Press(food.Object).Rest(1);
        finger.MoveTo(AtTheWok.Pan, 0.3f).Release();
        play.Step();
        Assert.Empty(food.Object.Alive()?.Children ?? []);
    }

    /// <summary>It is the food that has to be over the pan, not the finger that holds it by its edge.</summary>
    [Theory]
    [InlineData(0.15f, true)]
    [InlineData(0.4f, false)]
    public void FoodIsLetGoOverThePan(float beside, bool falls)
    {
        using var play = Until<StirFryDragFood2>(food => food.CanDrag);
        var food = play.Find<StirFryDragFood2>().Object;
        Vector2 RightOf(Vector3 at, float way) => Scenes.Active.Camera.ToScreen(at - way * Vector3.UnitX).AsVector2();
        const float Edge = 0.12f;
        var pan = play.Named("above").WorldAt;
        play.Drag(RightOf(food.WorldAt, Edge), RightOf(pan, beside + Edge));
        play.Step();
        Assert.Equal(falls, food.Children.Count == 0);
    }

    /// <summary>With the fire out nothing but the knob is shown; then the dish asks again.</summary>
    [Fact]
    public void ThereIsOneHandAtATime()
    {
        using var play = Until<StirFryDragFood2>(food => food.CanDrag);
        string[] Asking() =>
            [
                .. Scenes
                    .Active.All<IndicationUISetController>()
                    .Where(one => one.IsActive && one.Object.Get<Canvas>()!.IsActive)
                    .Select(one => one.Object.Parent!.Name),
            ];
        Assert.Equal(["dish(Clone)"], Asking());
        play.Tap("knob");
        play.Wait(1);
        Assert.Equal(["knob"], Asking());
        play.Tap("knob");
        play.Wait(1);
        Assert.Equal(["dish(Clone)"], Asking());
    }

    /// <summary>Pobbi reminds a child after 9 seconds, then after 18. Whoever has come back in between hears him after 9 again.</summary>
    [Fact]
    public void ATouchMakesPobbiAttentiveAgain()
    {
        using var play = Until<StirFryDragFood2>(food => food.CanDrag);
        play.Wait(3); // he has asked
        using var heard = play.Game.Mixer.Record(isMixed: false);
        int Times() => heard.Sounds.Count(one => one.Name == Lines.PutInTheTomatoes);
        play.Wait(40);
        Assert.Equal(2, Times());
        play.Press(new Vector2(300, 600)).Release();
        play.Wait(10);
        Assert.Equal(3, Times());
    }

    /// <summary>Where nothing has to be put in for some seconds, he asks in time.</summary>
    [Fact]
    public void WhoOnlyWatchesIsAskedToStir()
    {
        using var play = Until<DragPanEnabler>(one => one.enableDrag);
        play.CookUntil(() => play.Find<StirFryTimeControl>().isRunning);
        using var heard = play.Game.Mixer.Record(isMixed: false);
        play.Until(() => !play.Find<StirFryTimeControl>().isRunning, atMost: 10);
        Assert.Single(heard.Sounds, one => one.Name == Lines.MixItUp);
    }

    /// <summary>Also who has only watched for a while: a reminder would drown it.</summary>
    [Fact]
    public void APatientChildHearsHowGoodItSmells()
    {
        using var play = AtTheWok.Enter();
        using var heard = play.Game.Mixer.Record(isMixed: false);
        SceneObject.Create("child").Add(new Copycat());
        play.Until(() => heard.Sounds.Any(one => one.Name == Lines.TurnOffTheStove), atMost: 120);
        Assert.Single(heard.Sounds, one => one.Name == Lines.SmellsGood);
    }

    /// <summary>Nine pieces of egg go into the rice one by one, the last one when all is mixed. A finger beside the rice will do.</summary>
    [Fact]
    public void RubbedRiceTakesInTheEgg()
    {
        using var play = Until<IngredientMergeControllerTag>(_ => true, DishesType.ChaoFan);
        var pan = play.Find<StirFryDragFoodIndex>().foodParent;
        var rice = play.Find<FantuanMerge>();
        int Left() =>
            StirFrySpecialTag.FindManyWithTag(pan, "egg").Count(piece => piece.Object.Get<StirFryFoodShake>() != null);
        Assert.Equal(9, Left());
        play.Press(AtTheWok.Pan).Rest(3).Release();
        Assert.Equal(9, Left());

        for (int i = 0; i < 14; i++)
        {
            play.Press(AtTheWok.Pan + new Vector2(100, 0)).Rub(0.3f).Release();
            Assert.Equal(9 - MathF.Floor(9 * rice.Progress + 1e-4f), Left());
        }
        play.Wait(0.5f);
        Assert.Null(Scenes.Active.First<IngredientMergeControllerTag>());
        Assert.Single(pan.Children);
    }

    /// <summary>
    /// A quick hand has done its part before a slow computer shows the next picture. The shaker flies there 0.3, pours 1,
    /// stands up 0.4, rises 1: then the next step's time begins.
    /// </summary>
    [Fact]
    public void TheShakerPoursByItself()
    {
        using var play = Until<DragCondiment>(salt => Scenes.Active.Camera.ToViewport(salt.Object.WorldAt).X < 0.9f);
        play.Wait(0.5f);
        var driver = play.Find<StirFryDragFoodIndex>();
        var salt = Scenes.Active.Camera.ToScreen(play.Named("salt_shaker").WorldAt);
        var hand = play.Game.Hand;
        hand.Press(0, new(salt.X, salt.Y));
        hand.Move(0, AtTheWok.Pan);
        hand.Release(0, AtTheWok.Pan);
        float start = play.Game.Time.Now;
        play.Until(() => driver.timer.isRunning, atMost: 4);
        Assert.InRange(play.Game.Time.Now - start, 2.5f, 2.8f);
    }

    /// <summary>As far as the hand goes is far enough, also in upright windows.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(768, 1024)]
    [InlineData(720, 1280)]
    public void WhoPushesAsTheHandShowsPushesThePan(int width, int height)
    {
        using var play = AtTheWok.Enter();
        Window.Size = new(width, height);
        var isDone = AtTheWok.Begin(PanSteps.MayMove);
        play.Wait(0.5f);
        var shown = play.Find<StirFryController>().tour.GetBelow<Gesture>()!;
        play.Swipe(shown.Way(0), shown.Way(1), 0.3f);
        play.Step(2);
        Assert.True(isDone());
    }

    /// <summary>The first dish teaches the push, the second one the toss, whether the child does it or only looks on.</summary>
    [Fact]
    public void EachDishTeachesOneGesture()
    {
        using var play = AtTheWok.Enter();
        (bool Push, bool Toss) Lesson(Action answer)
        {
            var step = Templates.Create(PanSteps.MayMove);
            bool isDone = false;
            step.Get<IstirFryInterface>()!.StartSteps(() => isDone = true);
            play.Step(3);
            var seen = (play.Find<StirFryController>().tour.IsOn, step.Alive()?.Find("toss lesson") is { IsOn: true });
            answer();
            play.Step(2);
            Assert.True(isDone);
            return seen;
        }

        void OnlyTheLastCounts(Action vain, Action right)
        {
            using var heard = play.Game.Mixer.Record(isMixed: false);
            foreach (var stroke in (Action[])[vain, right])
            {
                stroke();
                play.Step(3);
                Assert.Single(heard.Sounds, one => one.Name == Sounds.BareKey(Sfx.Wobble) && one.Start > 0);
            }
        }

        Assert.Equal(
            (true, false),
            Lesson(() =>
                OnlyTheLastCounts(
                    () => play.Swipe(AtTheWok.Pan, AtTheWok.Pan + new Vector2(150, 0)),
                    () => play.Swipe(AtTheWok.Pan, AtTheWok.Pan + new Vector2(0, 150), 0.1f)
                )
            )
        );
        Assert.Equal(
            (false, true),
            Lesson(() => OnlyTheLastCounts(() => play.Press(AtTheWok.Pan).Release(), () => play.Press(Key.Space)))
        );
        Assert.Equal((false, false), Lesson(() => { }));
        Saved.Set(DragPanEnabler.STF_TOUR_1, 0);
        Assert.Equal((false, true), Lesson(() => play.Wait(10)));
        Saved.Set(DragPanEnabler.STF_TOUR_0, 0);
        Assert.Equal((true, false), Lesson(() => play.Wait(30)));
    }
}
