using Tests.Cooking;

namespace Tests.Blocks;

public class BottleTests
{
    /// <summary>A bottle and a pot, seen from the side.</summary>
    private static (Playthrough, T Bottle) Beside<T>(SceneObject bottle, Func<Particles, T> kind)
        where T : CondimentV2Base
    {
        var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.Pose = new(
            new(0, 0, 2),
            World.Turn(new(0, 180, 0)),
            Vector3.One
        );
        var pot = SceneObject.Create("pot");
        pot.WorldAt = new(0.3f, 0, 0);
        var target = pot.Add(new BoxCollider { Size = new(0.3f) });
        bottle.Name = "bottle";
        bottle.WorldAt = new(-0.3f, 0, 0);
        if (bottle.GetBelow<Collider>() == null)
            bottle.Add(new BallCollider { Radius = 0.1f });
        var made = bottle.Add(kind(bottle.Add(new SceneObject("drops")).Add(new Particles { StartsAlone = false })));
        (made.targetCollider, made.zOffset) = (target, 0);
        Scenes.Active.Add(bottle);
        play.Step(2);
        return (play, made);
    }

    private static CondimentV2Rotate Liquid(Particles drops) =>
        new()
        {
            pouringParticles = drops,
            isLiquidCondiment = true,
            rotateAngles = new(0, 0, 90),
            flyOffOffset = Vector3.UnitY,
        };

    /// <summary>It pours half a second after it has come, and two seconds are enough, in one go or in several. Else it goes home.</summary>
    [Theory]
    [InlineData("2.7", true)]
    [InlineData("2.3", false)]
    [InlineData("1.7, 1.5", true)]
    [InlineData("0.4, 0.4, 0.4, 0.4, 0.4, 0.4, 0.4", false)] // not a drop
    public void ABottlePoursWhileItIsHeldOverThePot(string times, bool isEnough)
    {
        var (play, bottle) = Beside(new SceneObject("bottle"), Liquid);
        using var _ = play;
        var home = bottle.Object.WorldAt;
        int completed = 0;
        bottle.OnComplete += (_, _) => completed++;
        foreach (string time in times.Split(", "))
        {
            play.Press("bottle").MoveTo("pot", 0.1f).Rest(float.Parse(time)).Release();
            play.Wait(1.2f);
        }
        Assert.Equal(isEnough ? 1 : 0, completed);
        Assert.Equal(isEnough, bottle.GetCurrentProgress() > 1);
        Assert.Equal(!isEnough, bottle.CanDrag);
        Assert.Equal(!isEnough, home.IsNear(bottle.Object.WorldAt));
        Assert.InRange(World.AngleBetween(Vector3.UnitY, bottle.Object.Up), 0, 1);
    }

    /// <summary>Also while it is still over the pot, whose area lies before it.</summary>
    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.2f)]
    public void ABottleThatIsTakenAgainOnItsWayHomePours(float later)
    {
        var (play, bottle) = Beside(new SceneObject("bottle"), Liquid);
        using var _ = play;
        play.Press("bottle").MoveTo("pot", 0.1f).Release();
        play.Wait(later);
        play.Press(Scenes.Active.Camera.ToScreen(bottle.Object.WorldAt).AsVector2())
            .MoveTo("pot", 0.1f)
            .Rest(3)
            .Release();
        Assert.True(bottle.GetCurrentProgress() > 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShakerWantsToBeShaken(bool isShaken)
    {
        var (play, shaker) = Beside(
            new SceneObject("bottle"),
            drops => new CondimentV2Rotate { pouringParticles = drops }
        );
        using var _ = play;
        var finger = play.Press("bottle").MoveTo("pot", 0.1f);
        if (isShaken)
            for (int i = 0; i < 8; i++)
                finger.MoveTo(new Vector2(480, 340 + 40 * (i % 2)), 0.15f);
        else
            finger.Rest(1.2f);
        Assert.Equal(isShaken, shaker.GetCurrentProgress() > 0.2f);
        finger.Release();
    }

    /// <summary>A shaker held still, or shaken sideways, gives nothing; a bottle pours on and on. The child is told what to do instead.</summary>
    [Theory]
    [InlineData("SaltShaker", 0, Lines.ShakeItUpAndDown)]
    [InlineData("SaltShaker", 60, Lines.ShakeItUpAndDown)]
    [InlineData("SoyBottle", 0, Lines.LetGo)]
    public void WhoeverHoldsABottleInVainIsTold(string name, float sideways, string line)
    {
        using var play = Cook.Enter("doufu", stage: 3);
        CondimentV2Base? bottle = null;
        play.CookUntil(() =>
            (bottle = Scenes.Active.Named(name + "(Clone)")?.Get<CondimentV2Base>()) is { CanDrag: true }
            && !Pointer.IsDown
        );
        play.Wait(1);
        var over = Scenes.Active.Camera.ToScreen(bottle!.targetCollider!.Bounds.Middle).AsVector2();
        var finger = play.Press(bottle.Object.Name).MoveTo(over, 0.5f);
        bool IsSaid() => Cook.Sounds.Any(sound => sound.Clip!.Name.EndsWith(line));
        bool isSaid = false;
        for (int i = 0; i < 40 && !isSaid; i++)
        {
            finger.MoveTo(over + new Vector2(i % 2 * sideways, 0), 0.2f);
            isSaid = IsSaid();
        }
        Assert.True(isSaid);
        Assert.Equal(line == Lines.LetGo, Scenes.Active.Named("let_go") != null);
        finger.Release();
        play.Step(2);
        Assert.Null(Scenes.Active.Named("let_go"));
    }

    /// <summary>Carried there and let go at once, nothing has come out: it is said and shown how.</summary>
    [Theory]
    [InlineData("doufu", 3, "SaltShaker")]
    [InlineData("MangGuoMuSi", 1, "Sugar")]
    public void AShakerThatIsLetGoTooEarlyIsExplained(string dish, int stage, string name)
    {
        using var play = Cook.Enter(dish, stage);
        CondimentV2Base? shaker = null;
        play.CookUntil(() =>
            (shaker = Scenes.Active.Named(name + "(Clone)")?.Get<CondimentV2Base>()) is { CanDrag: true }
            && shaker.targetCollider is { IsOn: true }
            && !Pointer.IsDown
        );
        play.Wait(1);
        play.Drag(shaker!.Object.Name, Scenes.Active.Camera.ToScreen(shaker.targetCollider!.Bounds.Middle).AsVector2());
        play.Step(2);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name.EndsWith(Lines.ShakeItUpAndDown));
        play.Wait(0.3f);
        Assert.Contains(Scenes.Active.All<IndicationUISetController>(), hint => hint.IsShown);
    }

    /// <summary>Bottles stand close together, one before the other. Which one a finger takes is what one sees below it.</summary>
    [Theory]
    [InlineData("HeiJiaoNiuPai", 2)]
    [InlineData("doufu", 3)]
    [InlineData("SuanNiBaiRou", 4)]
    [InlineData("shaokao", 3)]
    [InlineData("dunfentiao", 4)]
    [InlineData("yidalimian", 2)]
    public void WhoeverReachesForABottleGetsThatOne(string dish, int stage)
    {
        const int Grid = 8; // pixels
        const int Inside = 2; // of them in each direction show the same bottle
        using var play = Cook.Enter(dish, stage);
        List<CondimentV2Base> bottles = [];
        play.CookUntil(() =>
        {
            bottles = [.. Scenes.Active.All<CondimentV2Base>().Where(bottle => bottle.CanDrag && !bottle.IsDragging)];
            return bottles.Count > 1 && !Pointer.IsDown;
        });
        play.Wait(1);
        var seen = Outlines(Grid);

        int taken = 0,
            tried = 0;
        foreach (var (place, bottle) in seen)
        {
            bool isInside = true;
            for (int x = -Inside; x <= Inside; x++)
            for (int y = -Inside; y <= Inside; y++)
                isInside &= seen.GetValueOrDefault(place + new Vector2(x, y)) == bottle;
            if (!isInside || !bottles.Contains(bottle))
                continue;
            var finger = play.Press(place * Grid);
            tried++;
            taken += bottle.IsDragging ? 1 : 0;
            finger.Release();
            play.Until(() => bottles.TrueForAll(one => one.CanDrag), atMost: 2);
        }
        Assert.InRange(taken, tried * 0.9f, tried);
        Assert.True(tried > 3 * bottles.Count);
    }

    private static readonly string[] solid = ["_bottle", "_shaker", "_cap", "jug"]; // not what comes out of it

    /// <summary>The bottle that is seen at each place of a grid, `step` pixels wide.</summary>
    private static Dictionary<Vector2, CondimentV2Base> Outlines(int step)
    {
        List<(MeshCollider Shape, CondimentV2Base Bottle)> shapes = [];
        foreach (var bottle in Scenes.Active.All<CondimentV2Base>())
        foreach (var look in bottle.Object.AllBelow<Renderer>())
            if (solid.Any(look.Object.Name.EndsWith))
                shapes.Add((look.Object.Add(new MeshCollider()), bottle));

        Dictionary<Vector2, CondimentV2Base> seen = [];
        for (int x = 0; x < Window.Size.X / step; x++)
        for (int y = 0; y < Window.Size.Y / step; y++)
        {
            float nearest = 10;
            foreach (var (shape, bottle) in shapes)
                if (shape.Hit(Scenes.Active.Camera.Ray(new Vector2(x, y) * step), nearest, out var hit))
                    (nearest, seen[new(x, y)]) = (hit.Distance, bottle);
        }
        foreach (var (shape, _) in shapes)
            shape.DestroyNow();
        return seen;
    }

    /// <summary>All are free together once the tray stands, and it leaves with the last one, also if one of them pours nothing.</summary>
    [Fact]
    public void ATrayHandsOutItsBottles()
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true });
        var tray = SceneObject.Create("tray");
        int completed = 0;
        tray.Add(
                new CondimentPlate
                {
                    condimentTemplates =
                    [
                        () => Bottles.Carried(Bottles.Soy),
                        () => new SceneObject("a stone"),
                        () => Bottles.Carried(Bottles.Salt),
                    ],
                    condimentPositions = [.. Enumerable.Range(0, 3).Select(_ => tray.Add(new SceneObject("slot")))],
                    pourDetectionCollider = SceneObject.Create("pot").Add(new BallCollider()),
                }
            )
            .StartSteps(() => completed++);
        play.Wait(0.3f);
        var bottles = tray.AllBelow<CondimentV2Base>();
        Assert.All(bottles, bottle => Assert.False(bottle.CanDrag));
        play.Wait(0.4f);
        Assert.All(bottles, bottle => Assert.True(bottle is { CanDrag: true, targetCollider: not null }));

        foreach (var bottle in bottles)
        {
            Assert.Equal(0, completed);
            (bottle.completeDuration, bottle.canDrag) = (-1, true); // as if it had poured
            bottle.ReleaseDrag();
            play.Wait(1);
        }
        Assert.Equal(1, completed);
        play.Wait(0.6f);
        Assert.True(tray.IsDestroyed);
    }

    /// <summary>Half a second later it pours for its time, then it is gone.</summary>
    [Theory]
    [InlineData(-60, 10, true)]
    [InlineData(60, 10, false)]
    [InlineData(-20, 90, false)]
    public void ASwipeLetsABottlePourByItself(float right, float up, bool pours)
    {
        var whole = new SceneObject("bottle");
        whole.Add(new SceneObject("model")).Add(new BallCollider { Radius = 0.1f });
        var (play, bottle) = Beside(whole, drops => new CondimentTween { pouringParticles = drops, duration = 2 });
        using var _ = play;
        var from = Scenes.Active.Camera.ToScreen(whole.WorldAt);
        play.Swipe(new Vector2(from.X, from.Y), new Vector2(from.X + right, from.Y + up), 0.1f);
        Assert.Equal(pours, bottle.isTweenStarted);
        play.Wait(2.2f);
        Assert.False(bottle.isTweenFinished);
        Assert.Equal(pours, bottle.pouringParticles.IsEmitting);
        play.Wait(1);
        Assert.Equal(pours, whole.IsDestroyed);
    }

    /// <summary>It boils while the fire burns, there is some of it, and it may.</summary>
    [Theory]
    [InlineData(0.5f, true, true, true)]
    [InlineData(0, true, true, false)]
    [InlineData(0.5f, false, true, false)]
    [InlineData(0.5f, true, false, false)]
    public void WaterBoilsOverAFire(float level, bool fire, bool may, bool boils)
    {
        using var play = new Playthrough();
        var surface = SceneObject.Create("water");
        var bubbles = surface.Add(new SceneObject("bubbles"));
        var water = surface.Add(
            new StirFryWater
            {
                originLocalY = 0.1f,
                maxLocalY = 0.3f,
                originScale = new(0.5f),
                maxScale = new(1.5f),
                renderer = surface.Add(new Renderer { Mesh = Art.Mesh("egg_sheet/egg_piece_0").Mesh }),
                boilParticles = bubbles,
            }
        );
        GNotify.GAME.Send(GNotify.Messages.STF_FIRE_STATE_CHANGE, this, fire);
        water.SetParticleVisibility(may);
        water.Fill(level, 1);
        play.Wait(0.5f);
        Assert.False(bubbles.IsOn); // it still rises
        play.Wait(0.7f);
        Assert.Equal(boils, bubbles.IsOn);
        Assert.Equal((0.1f + 0.2f * level, 0.5f + level), (surface.At.Y, surface.Scale.X));

        water.ChangeColor(Colour.Hex(0x204060, 0.8f));
        water.AddColor(new(1, 1, 1, 0.5f), 0);
        Assert.True(
            Colour.Blend(Colour.Hex(0x204060), Colour.White, 0.5f).WithAlpha(0.8f) == water.renderer.Material.Colour
        );
    }
}
