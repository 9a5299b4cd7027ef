namespace Kitchen.Foundation.Stage;

/// <summary>A step of a stage that is a thing of its own: it is started and then asked whether it is done.</summary>
public interface ICommonStep
{
    bool StepCompleted { get; }
    void StartStep(object controller);
}

public abstract class CommonStepBase : Component, ICommonStep
{
    public bool StepCompleted { get; protected set; }
    protected object? controller { get; private set; }

    public virtual void StartStep(object controller) => this.controller = controller;
}
