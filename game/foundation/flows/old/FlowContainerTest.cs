namespace Kitchen.Foundation.Flows;

/// <summary>A trial: lets the <see cref="FlowContainer"/> on its object wait five times, each time shorter. The game's containers get their flows from a stage.</summary>
public sealed class FlowContainerTest : Component
{
    private const int Longest = 5; // seconds

    protected override void FirstFrame()
    {
        var flows = Object.Get<FlowContainer>()!;
        for (int time = Longest; time > 0; time--)
            flows.AddFlow(Object.Add(new TimeoutFlow { time = time }));
        flows.Execute();
    }
}
