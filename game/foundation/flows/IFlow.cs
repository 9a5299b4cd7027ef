namespace Kitchen.Foundation.Flows;

/// <summary>A step that is started once and tells when it is done.</summary>
public interface IFlow
{
    string? Name { get; }
    bool Done { get; }
    void Execute();
    void CleanUp();
}

/// <summary>A flow that its container moves on, once a frame while it is the current one.</summary>
public interface IFlowUpdate : IFlow
{
    void FlowUpdate();
}

/// <summary>A flow that takes over objects from those before it, and may hand on others.</summary>
public interface IFlowIO : IFlow
{
    SceneObject[]? Input { set; }
    SceneObject[]? Output();
}

/// <summary>One hands-on piece of a stage: an oven that bakes, a roller that rolls.</summary>
public interface IGeneralOperation
{
    bool IsOperating { get; }
    bool OperationCompleted { get; }
    void StartOperation();
}
