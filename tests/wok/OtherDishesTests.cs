using Kitchen.Blocks.Noodles;
using Kitchen.Foundation.Sound;
using Tests.Cooking;
using static Tests.Wok.AtTheWok;

namespace Tests.Wok;

/// <summary>What only some dishes do at the wok, each with just the things that it needs.</summary>
public class OtherDishesTests
{
    private static IReadOnlyList<SceneObject> Food => StirFryController.instance!.FoodParent.Children;

    /// <summary>Each row of food gives its number of pieces, all of them small enough for the pan and able to lie there.</summary>
    [Fact]
    public void AllFoodForThePanExists()
    {
        using var play = new Playthrough();
        foreach (
            var row in typeof(PanFoods).GetFields().Select(field => (field.Name, Food: (PanFood)field.GetValue(null)!))
        )
        {
            var dish = SceneObject.Create(row.Name);
            var pieces = row.Food.Make(dish);
            Assert.Equal((row.Name, row.Food.Count), (row.Name, pieces.Count));
            Assert.All(
                pieces,
                piece =>
                {
                    var size = piece.Get<Renderer>()!.Mesh.Bounds.Size * piece.Scale;
                    Assert.True(size.Length() is > 0.01f and < 0.35f, $"{row.Name}: {size}");
                    Assert.Contains(piece.Components, one => one is Collider { IsZone: false });
                }
            );
        }
    }

    /// <summary>Cashews slide into the pan and belong to the food there, also on a slow computer; the bowl leaves.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(5)]
    public void ABowlIsTippedOver(int pictures)
    {
        using var play = Lit();
        play.FrameTime = 1f / pictures;
        var isDone = Begin(() => CondimentSteps.Bowl("coral", PanFoods.Cashews, ""));
        play.Wait(1.1f);
        play.Drag("little_bowl", Pan);
        play.Wait(1.7f);
        Assert.Equal(PanFoods.Cashews.Count, Food.Count);
        Assert.All(Food, piece => Assert.NotNull(piece.Get<StirFryFoodShake>()));
        Assert.False(isDone());
        play.Until(isDone, atMost: 3);
    }

    /// <summary>A cube a frame: on a slow computer the plate has to wait for the last one.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(5)]
    public void TofuTumblesIn(int pictures)
    {
        using var play = Lit();
        play.FrameTime = 1f / pictures;
        var isDone = Begin(TofuSteps.Tofu);
        play.Until(isDone, atMost: 8);
        Assert.Equal(PanFoods.Tofu.Count, Food.Count);
    }

    /// <summary>Whatever falls into the pan is heard as it lands, and hisses only in hot fat; in water it splashes.</summary>
    [Theory]
    [InlineData("dish", "hot")]
    [InlineData("dish", "cold")]
    [InlineData("dish", "water")]
    [InlineData("bowl", "hot")]
    [InlineData("bowl", "cold")]
    [InlineData("tofu", "hot")]
    public void WhatFallsInIsHeard(string from, string pan)
    {
        using var play = Lit();
        play.Wait(0.4f);
        if (pan == "cold")
            play.Tap("knob");
        if (pan == "water")
            play.Find<StirFryWater>().Fill(0.5f);
        using var heard = play.Game.Mixer.Record(isMixed: false);
        Begin(
            from switch
            {
                "dish" => DishSteps.Tomato,
                "bowl" => () => CondimentSteps.Bowl("coral", PanFoods.Cashews, ""),
                _ => TofuSteps.Tofu,
            }
        );
        play.Wait(1.2f);
        if (from != "tofu")
            play.Drag(from == "dish" ? "food" : "little_bowl", Pan);
        play.Wait(2.5f);
        int Times(string sound) => heard.Sounds.Count(one => one.Name.Split('~')[0] == Sounds.BareKey(sound));
        Assert.Equal(
            (1, pan == "hot" ? 1 : 0, pan == "water" ? 1 : 0),
            (Times(Sfx.FoodLands), Times(Sfx.Hiss), Times(Sfx.IntoTheWater))
        );
    }

    /// <summary>The bean paste falls in three portions, the last one takes the rest. Water dissolves it.</summary>
    [Fact]
    public void BeanPasteFallsInThreePortionsAndDissolves()
    {
        using var play = Lit();
        var isDone = Begin(TofuSteps.BeanPaste);
        var pan = play.Find<StirFryDragFoodIndex>().Object;
        int Blobs() => pan.Children.Count(thing => thing.Name.StartsWith("douban"));
        play.Wait(1.1f);
        play.Drag("spoon", Pan);
        var seen = new SortedSet<int>();
        for (float end = play.Game.Time.Now + 2; play.Game.Time.Now < end; play.Step())
            seen.Add(Blobs());
        Assert.Equal([0, 3, 6, 10], seen);
        play.Until(isDone, atMost: 3);

        isDone = Begin(TofuSteps.Water);
        play.Wait(1.1f);
        play.Drag("jug", Pan);
        play.Until(isDone, atMost: 5);
        Assert.Equal(0, Blobs());
        Assert.True(play.Find<StirFryController>().moveDisabled);
    }

    /// <summary>Ten rounds clockwise, no matter how slowly, or hardly more beside the pan's middle; the other way round doesn't count, and is answered.</summary>
    [Theory]
    [InlineData(1, 10.2f, 0, true)]
    [InlineData(1, 9.8f, 0, false)]
    [InlineData(1, 12, 80, true)]
    [InlineData(1, 12, -80, true)]
    [InlineData(-1, 12, 0, false)]
    public void NoodlesAreTwirled(int way, float rounds, float aside, bool isEnough)
    {
        using var play = Lit();
        var isDone = Begin(NoodleSteps.Twirl);
        play.Step(2);
        play.Stir(rounds, way, isDone, aside);
        Assert.Equal(isEnough, isDone());
        play.Step(3);
        Assert.Equal(way < 0, Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble)));
    }

    /// <summary>All ten rounds are worth the trouble: after each there is more sauce on the noodles.</summary>
    [Fact]
    public void SpaghettiReddensRoundByRound()
    {
        using var play = Lit();
        play.PutIn(NoodleSteps.Spaghetti);
        play.Wait(3.5f);
        var noodles = play.Find<NoodleNest>().Object.Children;
        float Green() => noodles.Average(noodle => noodle.Get<Renderer>()!.Material.Colour.G);
        Begin(NoodleSteps.Twirl);
        play.Step(2);
        float before = Green();
        for (int round = 0; round < 10; round++)
        {
            play.Stir(1.04f);
            Assert.InRange(before - Green(), 0.015f, 0.08f);
            before = Green();
        }
    }

    /// <summary>Whatever the child does meanwhile, five seconds after it has landed it is done.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASteakBrownsInFiveSeconds(bool isStirred)
    {
        using var play = Lit();
        play.PutIn(SteakSteps.PutIn);
        var steak = play.Find<NiuPaiRollAndStir>().rend.Material;
        Assert.InRange(steak.GetNumber(LookValue.Browned), 0, 0.1f);
        if (isStirred)
            play.Stir(1);
        play.Until(() => steak.GetNumber(LookValue.Browned) > 0.5f, atMost: 4);
        Assert.NotEqual(1, steak.GetNumber(LookValue.Browned));
        play.Until(() => steak.GetNumber(LookValue.Browned) == 1, atMost: 4);
    }

    /// <summary>Also its ends are steak.</summary>
    [Theory]
    [InlineData(-0.8f)]
    [InlineData(0.8f)]
    public void ASteakIsTurnedByItsEnds(float end)
    {
        using var play = Lit();
        play.PutIn(SteakSteps.PutIn);
        play.Wait(1);
        var steak = play.Find<NiuPaiRollAndStir>();
        float half = steak.rend.Mesh.Bounds.Size.X / 2;
        play.Press(Scenes.Active.Camera.ToScreen(steak.rend.Object.ToWorld(new(end * half, 0, 0))).AsVector2())
            .Release();
        play.Step();
        Assert.Equal("roll", steak.Object.Get<Animator>()!.State().Name);
    }

    /// <summary>In the soup they swim: up and down by themselves, to and fro before the spoon. None leaves the pan or hides in it.</summary>
    [Fact]
    public void OnionRingsBobAndMakeWayForTheSpoon()
    {
        using var play = Lit();
        play.PutIn(() => DishSteps.Pieces("plate_coral", "", PanFoods.OnionRings));
        play.Wait(2);
        Begin(SoupSteps.Stir);
        play.Wait(2);
        var rings = Food.ToArray();
        var (low, high) = (rings.Select(ring => ring.At.Y).ToArray(), rings.Select(ring => ring.At.Y).ToArray());
        float lowestSeen = rings.Min(Seen);
        for (int frame = 0; frame < 60; frame++, play.Step())
        for (int i = 0; i < rings.Length; i++)
        {
            (low[i], high[i]) = (Math.Min(low[i], rings[i].At.Y), Math.Max(high[i], rings[i].At.Y));
            lowestSeen = Math.Min(lowestSeen, Seen(rings[i]));
        }
        Assert.InRange(lowestSeen, 0.05f, 0.07f);
        Assert.InRange(high.Zip(low).Average(ring => ring.First - ring.Second), 0.02f, 0.08f);

        float Seen(SceneObject ring) => ring.At.Y + ring.Get<Renderer>()!.Aside.Y;
        Vector2 Place(SceneObject ring) => new(ring.At.X, ring.At.Z);
        var before = rings.Select(Place).ToArray();
        play.Wait(1);
        Assert.InRange(rings.Zip(before).Average(ring => Vector2.Distance(Place(ring.First), ring.Second)), 0, 0.03f);
        play.Stir(3);
        Assert.True(rings.Zip(before).Average(ring => Vector2.Distance(Place(ring.First), ring.Second)) > 0.05f);
        Assert.All(rings, ring => Assert.InRange(Place(ring).Length(), 0, 0.2f));
    }

    /// <summary>A child that has done most of it may let go; a finger that rests does nothing. The milk waits for molten chocolate.</summary>
    [Theory]
    [InlineData(1.8f, false)]
    [InlineData(2.4f, true)]
    public void ChocolateMeltsByStirring(float seconds, bool melts)
    {
        using var play = Lit();
        play.PutIn(MeltingSteps.PutIn);
        play.Wait(0.3f);

        var bowl = play.Find<MeltingBowl>();
        Assert.False(bowl.Stir2());
        var isDone = Begin(MeltingSteps.Melt);
        play.Step(2);
        play.Press(Pan).Rest(5).Release();
        Assert.Equal(0, bowl.currentStirTime);
        var finger = play.Press(AtTheWok.Pan).Rub(seconds);
        Assert.True(bowl.Object.Get<SoundSource>()!.IsPlaying);
        finger.Release();
        Assert.False(isDone());
        play.Wait(1.8f);
        Assert.Equal((melts, melts), (isDone(), bowl.StirComplete));
    }

    /// <summary>What lies in the bowl is seen in it, also on its way to the pan.</summary>
    [Fact]
    public void TheChocolateFliesWithItsBowl()
    {
        using var play = Lit();
        play.PutIn(MeltingSteps.PutIn);
        var seen = play.Find<MeltingBowl>().Object.AllBelow<Renderer>();
        Assert.NotEqual(default, seen[0].Aside);
        Assert.All(seen, one => Assert.Equal(seen[0].Aside, one.Aside));
    }

    /// <summary>A finger stirs wherever it feels the bowl, also beyond its rim.</summary>
    [Fact]
    public void TheSpoonStaysInTheChocolate()
    {
        using var play = Lit();
        play.PutIn(MeltingSteps.PutIn);
        play.Wait(0.3f);
        var bowl = play.Find<MeltingBowl>().Object;
        var spoon = play.Find<MeltingSpoon>().Object;
        var finger = play.Press(Pan);
        foreach (int side in (int[])[-1, 1])
        {
            var rim = Scenes.Active.Camera.ToScreen(bowl.WorldAt + new Vector3(0.2f * side, 0.1f, 0)).AsVector2();
            finger.MoveTo(rim).Rest(1);
            Assert.Equal(0.085f * side, (spoon.WorldAt - bowl.WorldAt).X, 0.01f);
        }
        finger.Release();
    }

    /// <summary>A steak turns over once a second at most, however often it is tapped. Noodles get longer by themselves.</summary>
    [Fact]
    public void WhatStaysWhereItIsPutAnswers()
    {
        using var play = Lit();
        play.PutIn(SteakSteps.PutIn);
        var steak = play.Find<NiuPaiRollAndStir>().Object;
        foreach (var (pause, state) in ((float, string)[])[(0, "roll"), (0.85f, "rest"), (0.2f, "roll")])
        {
            play.Wait(pause);
            play.Press(Pan).Release();
            play.Step();
            Assert.Equal(state, steak.Get<Animator>()!.State().Name);
        }

        play.PutIn(NoodleSteps.WideNoodles);
        play.Wait(1);
        Assert.Equal(25, play.Find<YiMianStretch>().currentStretchVal, 5f);
        play.Wait(4);
        Assert.Equal(100, play.Find<YiMianStretch>().currentStretchVal);
    }

    /// <summary>
    /// The egg hangs before the steak: taps break it, and the steak lies still until the egg is in the pan. No spatula goes
    /// through it.
    /// </summary>
    [Fact]
    public void TapsOnTheEggAreNotForTheSteak()
    {
        using var play = Lit();
        play.PutIn(SteakSteps.PutIn);
        Begin(SteakSteps.FryEgg);
        play.Wait(1);
        var steak = play.Find<NiuPaiRollAndStir>().Object.Get<Animator>()!;
        var middle = Scenes.Active.Camera.ToScreen(play.Find<StirFryEggBreaking>().Object.WorldAt).AsVector2();
        var egg = (middle + Pan) / 2; // the steak lies behind this place
        var spatula = play.Find<DragPan>().colliderObj;
        foreach (var (place, isThere) in new[] { (Pan - new Vector2(110, 30), true), (middle, false) })
        {
            var finger = play.Press(Pan - new Vector2(110, 60)).MoveTo(place);
            play.Step();
            Assert.Equal(isThere, spatula.IsOn);
            finger.Release();
            play.Wait(1);
        }
        for (int tap = 0; tap < 4; tap++)
        {
            Assert.Equal(tap < 3, Scenes.Active.First<StirFryEggBreaking>() != null);
            var finger = play.Press(egg);
            Assert.Equal(tap == 3, spatula.IsOn);
            finger.Release();
            play.Wait(0.5f);
            Assert.Equal("rest", steak.State().Name);
        }
        play.Wait(0.6f);
        play.Press(egg).Release();
        play.Step();
        Assert.Equal("roll", steak.State().Name);
    }

    /// <summary>Without a wok's liquid a changer says so at once and changes nothing else.</summary>
    [Theory]
    [InlineData(true, 1.3f)]
    [InlineData(false, 0.3f)]
    public void ASauceChangesAllThatIsInThePan(bool hasLiquid, float seconds)
    {
        using var play = Lit();
        var stove = play.Find<StirFryController>();
        stove.moveDisabled = false;
        var piece = Art.Place("ribs/rib_0").AsFood("rib");
        stove.FoodParent.Add(piece);
        var water = play.Find<StirFryWater>();
        water.Object.IsOn = hasLiquid;
        float start = play.Game.Time.Now;
        var isDone = Begin(() =>
            PanSteps.Changes(
                new StirFryWaterChanger
                {
                    level = 0.5f,
                    color = Palette.Coral,
                    foodColor = Palette.Sun,
                    stopPanMoving = true,
                }
            )
        );
        play.Until(isDone, atMost: 3);
        play.Step(2);
        Assert.Equal(seconds, play.Game.Time.Now - start, 0.1f);
        Assert.Equal(hasLiquid, stove.moveDisabled);
        Assert.Equal(hasLiquid, water.Object.At.Y > 0.05f);
        Assert.Equal(hasLiquid, piece.Get<Renderer>()!.Material.Colour == Palette.Sun);
    }
}
