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
