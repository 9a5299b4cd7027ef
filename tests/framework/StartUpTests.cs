namespace Kelvo.Zanbo.Tests;

public class StartUpTests
{
    private static readonly PerGame<List<string>> lines = new(() => []);

    private class Step : IAppInitializer
    {
        public void Initialize()
        {
            lines.Value.Add(GetType().Name);
            if (this is Failing)
                throw new InvalidOperationException();
        }
    }

    [ZanboExecutionOrder(999999)]
    private class Early : Step;

    [ZanboExecutionOrder(1000001)]
    private sealed class Late : Step;

    private sealed class Heir : Early; // an order isn't inherited

    [ZanboExecutionOrder(-1)]
    private sealed class Failing : Step;

    private sealed class Slow(float seconds, bool fails = false) : IAppAsyncInitializer
    {
        public bool Done => fails ? throw new InvalidOperationException() : Time.Real >= seconds;

        public void Initialize()
        {
            if (seconds < 0)
                throw new InvalidOperationException();
        }
    }

    [Fact]
    public void StepsRunInTheirOrderAndOnce()
    {
        var play = new Playthrough();
        AppInitializer.Initialize(new Late(), new Step(), new Heir(), new Early(), new Failing());
        AppInitializer.Initialize(new Step());
        Assert.Equal(["Failing", "Early", "Step", "Heir", "Late"], lines.Value);
        Assert.True(AppInitializer.Initialized);
        Assert.Single(play.Game.Exceptions);
    }

    /// <summary>However a slow step behaves, the first scene isn't left waiting for ever.</summary>
    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(17.5f, false, 17.5f, 5)] // warned of after 5, 10, 15, 16 and 17 s
    [InlineData(-1, false, 0, 0)] // can't start
    [InlineData(1, true, 0, 0)] // can't tell whether it is done
    public void TheStartUpEndsWithTheSlowestStep(float seconds, bool fails, float end, int warnings)
    {
        var play = new Playthrough();
        int errors = 0;
        Log.Written += entry => errors += entry.Kind == LogKind.Error ? 1 : 0;
        AppInitializer.Initialize(new Slow(0), new Slow(seconds, fails));
        Assert.Equal(AppInitializer.State.Initalizing, AppInitializer.CurrentState);
        play.Until(() => AppInitializer.Initialized);
        Assert.InRange(Time.Real, end, end + 0.1f);
        Assert.Equal(warnings, errors);
        Assert.Equal(fails || seconds < 0 ? 1 : 0, play.Game.Exceptions.Count);
    }

    [ZanboExecutionRemoveOther("Kelvo.Zanbo.Tests.StartUpTests+C")]
    private sealed class A;

    private sealed class B;

    [ZanboExecutionRemoveOther("Kelvo.Zanbo.Tests.StartUpTests+B")]
    private sealed class C;

    [Fact]
    public void ItemsTakeOthersOut()
    {
        using var play = new Playthrough();
        var a = new A();
        Assert.Equal([a], ZanboExecutionOrderUtil.RemoveItemsByAttribute<object>([a, new B(), new C()]));
    }

    [Fact]
    public void DiscoveryLeavesOutWhatCantBeMade()
    {
        var play = new Playthrough();
        Assert.Equal([typeof(Base), typeof(Good), typeof(Bad)], ReflectionUtil.FindSubTypesInTypeAssembly<IPlugIn>());
        Assert.IsType<Good>(Assert.Single(ReflectionUtil.FindSubClassesInAllAssemblies<IPlugIn>()));
        Assert.Single(play.Game.Exceptions);
        Assert.Equal(typeof(Good), ReflectionUtil.SearchType(typeof(Good).FullName!));
        Assert.Equal(
            (typeof(string), null),
            (
                ReflectionUtil.SearchType("System.String"),
                ReflectionUtil.SearchType("System.String", ReflectionUtil.CommonAsmExceptions)
            )
        );
        Assert.Empty(ReflectionUtil.FindSubTypesInAssemblies<IPlugIn>([typeof(Good).Assembly], ["^Test"]));
        Assert.Equal(
            [true, false, false, false],
            new[] { typeof(decimal), typeof(char), typeof(bool), typeof(DayOfWeek) }.Select(ReflectionUtil.IsNumber)
        );
    }

    private interface IPlugIn;

    private abstract class Base : IPlugIn;

    private sealed class Good : IPlugIn;

    private sealed class Bad(int number) : IPlugIn
    {
        public int Number => number;
    }
}
