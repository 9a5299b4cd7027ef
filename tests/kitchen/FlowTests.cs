namespace Tests.Cooking;

public class FlowTests
{
    [Fact]
    public void FlowsRunOneAfterTheOtherAndHandOnTheirObjects()
    {
        using var play = new Playthrough(new SceneObject("container")) { FrameTime = 0.1f };
        var lines = new List<string>();
        var flows = play.Named("container").Add(new FlowContainer());
        bool isReady = false;
        SceneObject egg = new("egg");
        var giver = new Carrier { Gives = [egg] };
        var taker = new Carrier();

        flows.AddFlow(new SimpleFunctionFlow(() => lines.Add("first")));
        flows.AddFlow(new UntilTrueFlow(() => isReady));
        flows.AddFlow(giver);
        flows.AddFlow(taker);
        flows.AddFlow(new SleepFlow(0.3f));
        flows.AddFlow(new SimpleFunctionFlow(() => lines.Add("last")));
        flows.Execute();
        Assert.Equal(["first"], lines);

        play.Wait(1);
        Assert.Equal(1, flows.CurrentIndex);
        flows.AddFlow(new SimpleFunctionFlow(() => lines.Add("too late")), index: 1); // it is already running
        flows.RemoveFlowAt(0);

        isReady = true;
        play.Step(3);
        Assert.Null(giver.Got);
        Assert.Equal([egg], taker.Got!);
        Assert.Equal(["first"], lines);
        play.Wait(0.5f);
        Assert.Equal(["first", "last"], lines);
        Assert.True(flows.Done);
    }

    private sealed class Carrier : IFlow, IFlowIO
    {
        public SceneObject[]? Gives { get; init; }
        public SceneObject[]? Got { get; private set; }
        public string? Name => "carrier";
        public bool Done => true;
        public SceneObject[]? Input
        {
            set => Got = value;
        }

        public SceneObject[]? Output() => Gives;

        public void Execute() { }

        public void CleanUp() { }
    }

    [Fact]
    public void AContainerTakesTheFlowsThatStandOnAnObject()
    {
        var shelf = new SceneObject("shelf");
        foreach (float time in new[] { 0.3f, 0.2f, 0.1f })
            shelf.Add(new TimeoutFlow { time = time });
        using var play = new Playthrough(shelf);
        var flows = SceneObject
            .Create("container")
            .Add(new FlowContainer { autoFillFlows = true, flowItemsContainer = shelf });
        flows.Execute();
        Assert.Equal(nameof(TimeoutFlow), flows.CurrentFlow!.Name);
        play.Wait(0.55f);
        Assert.Equal((2, false), (flows.CurrentIndex, flows.Done));
        play.Wait(0.15f);
        Assert.True(flows.Done);
    }

    [Fact]
    public void AnEmptyContainerIsDoneAtOnceAndAnyCanStartAgain()
    {
        using var play = new Playthrough(new SceneObject("container"));
        var flows = play.Named("container").Add(new FlowContainer());
        flows.Execute();
        Assert.True(flows.Done);

        int opened = 0;
        flows.CleanUp();
        flows.AddFlow(new MethodInvokingFlow(() => opened++, () => true));
        flows.Execute();
        play.Step(2);
        Assert.True(flows.Done);
        flows.CleanUp();
        flows.Execute();
        Assert.Equal(2, opened);
    }
}
