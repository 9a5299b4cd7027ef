namespace Kitchen.Foundation.Flows;

/// <summary>Runs flows one after the other, at most one change a frame, and carries objects from flow to flow.</summary>
public class FlowContainer : MonoFlow
{
    public bool autoFillFlows { get; set; }
    public SceneObject? flowItemsContainer { get; set; }

    private readonly List<IFlow> list = [];
    private SceneObject[]? flowData;
    private bool started;

    public int CurrentIndex { get; protected set; } = -1;
    public IFlow? CurrentFlow => CurrentIndex >= 0 && CurrentIndex < list.Count ? list[CurrentIndex] : null;

    protected override void Created()
    {
        base.Created();
        if (autoFillFlows && flowItemsContainer != null)
            list.AddRange(flowItemsContainer.Components.OfType<IFlow>());
    }

    protected override void Update()
    {
        if (Done || !started)
            return;
        var flow = list[CurrentIndex];
        if (flow is IFlowUpdate moving)
            moving.FlowUpdate();
        if (!flow.Done)
            return;
        if (CurrentIndex < list.Count - 1)
            NextFlow();
        else
            Done = true;
    }

    public override void Execute()
    {
        if (list.Count == 0)
        {
            Done = true;
            return;
        }
        started = true;
        NextFlow();
    }

    public override void CleanUp()
    {
        base.CleanUp();
        started = false;
        CurrentIndex = -1;
    }

    /// <summary>At the end, or at a place that is still to come.</summary>
    public void AddFlow(IFlow flow, int index = -1)
    {
        if (index == -1 || index >= list.Count)
            list.Add(flow);
        else if (CanModify(index))
            list.Insert(index, flow);
    }

    public void RemoveFlow(IFlow flow) => RemoveFlowAt(list.IndexOf(flow));

    public void RemoveFlowAt(int index)
    {
        if (index >= 0 && index < list.Count && CanModify(index))
            list.RemoveAt(index);
    }

    public bool CanModify(int index) => index > CurrentIndex;

    public bool CanModify(IFlow flow) => list.IndexOf(flow) is >= 0 and var index && CanModify(index);

    protected void NextFlow()
    {
        if (CurrentFlow is { } last)
        {
            if (last is IFlowIO giver && giver.Output() is { } output)
                flowData = output;
            last.CleanUp();
        }
        var next = list[++CurrentIndex];
        if (next is IFlowIO taker)
            taker.Input = flowData;
        next.Execute();
    }
}
