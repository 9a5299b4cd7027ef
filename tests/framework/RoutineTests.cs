namespace Kelvo.Zanbo.Tests;

public class RoutineTests
{
    private readonly List<string> lines = [];

    private Routine Story(string name, int steps)
    {
        try
        {
            for (int i = 1; i <= steps; i++)
            {
                lines.Add($"{name}{i}");
                yield return null;
            }
        }
        finally
        {
            lines.Add($"{name} end");
        }
    }

    [Fact]
    public void RoutinesRunOnRunnersThatAreUsedAgain()
    {
        using var play = new Playthrough();
        var runner = EasyCoroutine.Ins;
        Assert.Equal(1u, runner.StartCoroutine(Story("a", 2)));
        Assert.Equal(["a1"], lines); // up to its first wait at once
        play.Step(3);
        Assert.Equal(["a1", "a2", "a end"], lines);

        play.Step();
        lines.Clear();
        Assert.Equal(1u, runner.StartCoroutine(Story("b", 9)));
        Assert.Equal(2u, runner.StartCoroutine(Story("c", 9)));
        runner.StopCoroutine(1);
        play.Step();
        Assert.Equal(["b1", "c1", "b end", "c2"], lines);
    }

    [Theory]
    [InlineData("destroyed")]
    [InlineData("stopped")]
    [InlineData("stopped by itself")]
    public void ARoutineEndsWithItsOwner(string end)
    {
        using var play = new Playthrough();
        var owner = SceneObject.Create("owner");
        EasyCoroutine.Ins.StartCoroutine(Story("a", 9), owner);
        if (end == "destroyed")
            owner.DestroyNow();
        if (end == "stopped")
            EasyCoroutine.Ins.StopCoroutine(owner);
        if (end == "stopped by itself")
            EasyCoroutine.Ins.StartCoroutine(StopsItself(), owner);
        play.Step(2);
        Assert.Equal("a end", lines[^1]);

        lines.Clear();
        EasyCoroutine.Ins.StartCoroutine(Story("b", 1)); // the runners are still good
        play.Step(2);
        Assert.Equal(["b1", "b end"], lines);

        Routine StopsItself()
        {
            yield return null;
            EasyCoroutine.Ins.StopCoroutine(owner);
            yield return null;
            lines.Add("too late");
        }
    }

    [Fact]
    public void AFailingRoutineEndsAlone()
    {
        var play = new Playthrough();
        EasyCoroutine.Ins.StartCoroutine(Failing());
        EasyCoroutine.Ins.StartCoroutine(Story("a", 2));
        play.Step(4);
        Assert.Equal(["a1", "a2", "a end"], lines);
        Assert.Single(play.Game.Exceptions);

        static Routine Failing()
        {
            yield return null;
            throw new InvalidOperationException();
        }
    }
}
