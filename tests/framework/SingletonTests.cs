namespace Kelvo.Zanbo.Tests;

public class SingletonTests
{
    private sealed class Bell : MonoSingleton<Bell>;

    private sealed class Clock : MonoSingleton<Clock>
    {
        protected override bool OverrideWhenMultiple => true;
    }

    private sealed class Lamp : LazyMonoSingleton<Lamp>;

    [Fact]
    public void ASecondOneGoesOrTakesOver()
    {
        using var play = new Playthrough();
        Assert.Null(Bell.Ins);
        var bell = SceneObject.Create("bell").Add<Bell>();
        var secondBell = SceneObject.Create("second bell").Add<Bell>();
        var clock = SceneObject.Create("clock").Add<Clock>();
        var secondClock = SceneObject.Create("second clock").Add<Clock>();
        play.Step();

        Assert.Same(bell, Bell.Ins);
        Assert.Same(secondClock, Clock.Ins);
        Assert.True(secondBell.Object.IsDestroyed && clock.Object.IsDestroyed);

        bell.Object.DestroyNow();
        Assert.Null(Bell.Ins);
    }

    [Fact]
    public void ALazyOneComesBackAndEachGameHasItsOwn()
    {
        using var play = new Playthrough();
        var lamp = Lamp.Ins;
        Assert.Equal("Lamp(LazyMonoSingleton)", lamp.Object.Name);
        Assert.Same(lamp, Lamp.Ins);
        lamp.Object.DestroyNow();
        Assert.NotSame(lamp, Lamp.Ins);

        lamp = Lamp.Ins;
        using var other = new Playthrough();
        Assert.NotSame(lamp, Lamp.Ins);
    }

    [Fact]
    public void AFullPoolTakesNoMore()
    {
        using var play = new Playthrough();
        var hooks = new List<string>();
        var pool = new MonoBehaviourPool<Idler>(
            SceneObject.Create("pool"),
            _ => hooks.Add("in"),
            _ => hooks.Add("out"),
            maxCapacity: 1
        );
        Idler first = pool.Get()!,
            second = pool.Get()!;
        Assert.True(pool.Set(first));
        Assert.False(pool.Set(second));
        Assert.Same(first, pool.Get());
        Assert.Equal(["in", "out"], hooks);
        play.Step();
        Assert.True(second.IsDestroyed);

        pool.Dispose();
        pool.Dispose();
        Assert.Throws<ObjectDisposedException>(pool.Get);
    }

    private sealed class Idler : Component;

    [Theory]
    [InlineData(true, "[GameObjectPool]")]
    [InlineData(false, null)]
    public void IdleObjectsAreOff(bool crossScene, string? container)
    {
        using var play = new Playthrough();
        var pool = new GameObjectPool(crossScene);
        var thing = pool.Get()!;
        pool.Set(thing);
        Assert.Equal((false, crossScene, container), (thing.IsActive, thing.IsKept, thing.Parent?.Name));
        Assert.Same(thing, pool.Get());
        Assert.Equal((true, false, null), (thing.IsActive, thing.IsKept, thing.Parent?.Name));
    }
}
