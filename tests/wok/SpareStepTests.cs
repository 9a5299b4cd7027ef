namespace Tests.Wok;

/// <summary>Steps for dishes that are still to come, each with just the things that it needs.</summary>
public class SpareStepTests
{
    private static readonly Mesh anyMesh = Art.Mesh("egg_sheet/egg_piece_0").Mesh;

    /// <summary>The pan as steps know it, seen from above.</summary>
    private static Playthrough Kitchen()
    {
        var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.Pose = new(
            new(0, 2, 0),
            World.Turn(new(90, 180, 0)),
            Vector3.One
        );
        var pan = SceneObject.Create("pan");
        SceneObject Edge(float x, float z) => pan.Add(new SceneObject("edge") { At = new(x, 0, z) });
        pan.Add(
            new InvisibleBounds
            {
                left = Edge(0.3f, 0),
                right = Edge(-0.3f, 0),
                up = Edge(0, -0.3f),
                dowm = Edge(0, 0.3f),
            }
        );
        var food = pan.Add(new SceneObject("food"));
        food.Add(new StirFryFoodCooking { smokeEffects = [food.Add(new Particles())] });
        pan.Add(
            new StirFryDragFoodIndex
            {
                timer = pan.Add(new StirFryTimeControl()),
                config = StirFryControllerWrapper.Procedures!,
                foodParent = food,
                foodCollider = pan,
            }
        );
        return play;
    }

    private static SceneObject Thing(string name, SceneObject? parent = null)
    {
        var thing = SceneObject.Create(name, parent);
        thing.Add(new Renderer { Mesh = anyMesh });
        return thing;
    }

    private static AnimatorStates Acts(string trigger, Clip clip) =>
        new AnimatorStates().Still("rest").Add(new(trigger, clip)).Go(null, trigger, trigger: trigger);

    /// <summary>A tap breaks it, it slips into the pan, and from then on it turns over at each toss.</summary>
    [Fact]
    public void AnEggIsBrokenAndFried()
    {
        using var play = Kitchen();
        var egg = Thing("egg");
        egg.Add(new BallCollider { Radius = 0.1f });
        egg.Add(
            new Animator
            {
                States = Acts(
                    "tap",
                    new Clip("crack", 0.2f, (_, _) => { }).At(0.1f, nameof(StirFryEggBreaking.Complete))
                ),
            }
        );
        var hint = Thing("hint");
        var (raw, fried) = (Thing("raw"), Thing("fried"));
        raw.IsOn = fried.IsOn = false;
        int rolls = 0;
        fried.Add(new Animator { States = Acts("roll", new Clip("roll", 0.2f, (_, _) => { }).At(0, _ => rolls++)) });
        fried.Add(new FryEggRolling());
        bool isDone = false;
        var step = SceneObject.Create("step");
        step.Add(
                new StirFryEgg
                {
                    eggBreaking = egg.Add(
                        new StirFryEggBreaking { tourObj = egg.Add(new TourObj { targetObj = hint }) }
                    ),
                    eggContent = raw,
                    eggProduct = fried,
                    eggContentDropPos = Thing("dropped"),
                    eggContentFinalPos = Thing("below"),
                    eggProductFinalPos = Thing("done"),
                }
            )
            .StartSteps(() => isDone = true);

        play.Step();
        play.Tap("egg"); // it isn't there yet
        play.Wait(1);
        Assert.True(egg.IsOn && hint.IsOn);
        play.Tap("egg");
        play.Wait(0.2f);
        Assert.Equal((false, false, true), (egg.IsOn, hint.IsOn, raw.IsOn));
        play.Wait(5.2f);
        Assert.Equal((false, 0), (isDone, rolls));
        play.Wait(0.3f);
        Assert.True(isDone && step.IsDestroyed);
        Assert.Equal("food", fried.Parent!.Name);
        fried.Get<IIngredientRollable>()!.Roll();
        play.Step(2);
        Assert.Equal(1, rolls);
    }

    /// <summary>Two seconds of dragging for each stage; a slow computer passes several at once, and it is done only once.</summary>
    [Theory]
    [InlineData(1.9f, 0, 0)]
    [InlineData(2.2f, 1, 0)]
    [InlineData(6.2f, 3, 1)]
    [InlineData(9, 3, 1)]
    public void AnEggSheetComesApart(float seconds, int stage, int done)
    {
        using var play = Kitchen();
        var control = SceneObject.Create("control");
        var sheet = SceneObject.Create("sheet", control);
        var parts = new[] { "element0-0", "element0-1", "element1-0", "element2-0", "element3-0", "element3-1" }
            .Select(name => Thing(name, sheet))
            .ToArray();
        sheet.Add(new BallCollider { Radius = 0.2f });
        control.Add(
            new StirFryEggControl
            {
                dragEgg = null!,
                eggLiquid = null!,
                foodParent = play.Named("food"),
            }
        );
        int completed = 0;
        var egg = sheet.Add(new DragEgg());
        play.Step();
        egg.StartSteps(() => completed++);

        play.Press("sheet").Rub(seconds).Release();
        Assert.Equal((stage, done), (egg.scaleIndex, completed));
        Assert.Equal(parts.Where(part => part.Name.StartsWith($"element{stage}")), parts.Where(part => part.IsOn));
        Assert.Equal(done * 2, play.Named("food").Children.Count);
    }

    [Theory]
    [InlineData(StirFryHideObjects.HideMode.DestroyImmediately, false, true)]
    [InlineData(StirFryHideObjects.HideMode.Deactivate, false, false)]
    [InlineData(StirFryHideObjects.HideMode.AlphaAndDestroy, true, true)]
    [InlineData(StirFryHideObjects.HideMode.AlphaAndDeactivate, true, false)]
    [InlineData(StirFryHideObjects.HideMode.ScaleAndDestroy, true, true)]
    [InlineData(StirFryHideObjects.HideMode.ScaleAndDeactivate, true, false)]
    public void ThingsVanish(StirFryHideObjects.HideMode mode, bool slowly, bool forGood)
    {
        using var play = Kitchen();
        SceneObject[] things = [Thing("paste"), Thing("paste")];
        SceneObject
            .Create("step")
            .Add(
                new StirFryHideObjects
                {
                    objsToHide = things,
                    mode = mode,
                    transitionDuration = 0.5f,
                }
            )
            .Execute();
        play.Wait(0.1f);
        Assert.All(things, thing => Assert.Equal(slowly, thing.Alive() is { IsOn: true }));
        play.Wait(0.6f);
        Assert.All(things, thing => Assert.Equal((forGood, forGood), (thing.IsDestroyed, thing.IsOn)));
    }

    /// <summary>It sizzles only while there is oil and the fire burns.</summary>
    [Theory]
    [InlineData(1, true, true)]
    [InlineData(1, false, false)]
    [InlineData(0, true, false)]
    public void OilSizzlesInAHotPan(float alpha, bool fire, bool sizzles)
    {
        using var play = Kitchen();
        var oil = Thing("oil");
        oil.Add(new SoundSource { Loop = true });
        oil.Add(new ClipPlayer());
        var fat = oil.Add(new Particles { StartsAlone = false });
        var layer = oil.Add(new OilColor { rend = oil.Get<Renderer>()!, particles = fat });
        layer.SetAlpha(alpha);
        play.Wait(2.1f);
        Assert.Equal(alpha, oil.Get<Renderer>()!.Material.Colour.A, 0.001f);
        GNotify.GAME.Send(GNotify.Messages.STF_FIRE_STATE_CHANGE, this, fire);
        Assert.Equal(sizzles, fat.IsEmitting);
        Assert.Equal(fire, oil.Get<ClipPlayer>()!.IsOn);
        GNotify.GAME.Send(GNotify.Messages.STF_FIRE_STATE_CHANGE, this, false);
        Assert.False(fat.IsEmitting);
    }

    private sealed class Bottle : Component, ICondiment
    {
        public bool CanDrag { get; set; }
        public event EventHandler? OnComplete;

        public void Pour() => OnComplete?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>It leaves with the last bottle; an empty one doesn't keep anybody waiting.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void ATrayWaitsForAllItsBottles(int count)
    {
        using var play = Kitchen();
        var tray = SceneObject.Create("tray");
        var bottles = Enumerable
            .Range(0, count)
            .Select(_ => SceneObject.Create("bottle", tray).Add(new Bottle()))
            .ToList();
        int completed = 0;
        tray.Add(new CondimentControl { endPoint = tray }).StartSteps(() => completed++);
        foreach (var bottle in bottles)
        {
            Assert.Equal(0, completed);
            bottle.Pour();
            bottle.Pour(); // counts once
        }
        Assert.Equal(1, completed);
        play.Wait(1.1f);
        Assert.True(tray.IsDestroyed);
    }

    [Fact]
    public void EggLiquidSpreadsCooksAndFades()
    {
        using var play = Kitchen();
        var step = SceneObject.Create("step");
        var egg = Thing("egg", step);
        egg.Scale = new(2);
        bool isDone = false;
        step.Add(new EggLiquid { eggLiquid = egg, effect = step.Add(new Particles()) }).StartSteps(() => isDone = true);
        float Alpha() => egg.Get<Renderer>()!.Material.GetNumber(LookValue.Alpha);
        play.Wait(3.1f);
        Assert.Equal((2, 1, false), (egg.Scale.X, Alpha(), isDone));
        play.Wait(2);
        Assert.True(isDone);
        play.Wait(2.1f);
        Assert.Equal(0, Alpha());
    }

    /// <summary>Food that is turned round and round doesn't hop.</summary>
    [Fact]
    public void TenRoundsAreEnough()
    {
        using var play = Kitchen();
        var piece = Thing("melon", play.Named("food"));
        piece.Add(new BallCollider { Radius = 0.05f });
        var hops = piece.Add<StirFryFoodShake>();
        bool isDone = false;
        var spin = SceneObject.Create("step").Add(new SpinManager());
        spin.StartSteps(() => isDone = true);
        play.Step();
        Assert.False(hops.IsOn || isDone);
        GNotify.GAME.Send(GNotify.CookRoom._spinTenRotate, this);
        Assert.True(isDone);
    }

    [Fact]
    public void AToolFollowsTheFingerAndStaysThere()
    {
        using var play = Kitchen();
        var board = SceneObject.Create("board");
        board.Add(new BoxCollider { Size = new(1, 0.1f, 1) });
        var tool = SceneObject.Create("tool");
        board.Add(new StirFryDragCollider { colliderObj = tool });
        play.Step();
        var finger = play.Press("board").MoveTo(new Vector2(740, 360));
        var there = tool.WorldAt;
        Assert.NotEqual(0, there.X, 0.05f);
        finger.Release();
        play.Drag(new Vector2(10, 10), new Vector2(300, 300));
        Assert.Equal(there.X, tool.WorldAt.X, 0.001f);
    }
}
