namespace Kitchen.Foundation.Flows;

/// <summary>Waits until something has come true.</summary>
public sealed class UntilTrueFlow(Func<bool> condition) : IFlowUpdate
{
    private Func<bool>? condition = condition;

    public string? Name => null;
    public bool Done { get; private set; }

    public void Execute() { }

    public void FlowUpdate() => Done |= condition?.Invoke() == true;

    public void CleanUp() => (Done, condition) = (false, null);
}

/// <summary>Starts a movement and waits for its end.</summary>
public sealed class WaitTweenCompletionFlow(Func<Tween> movement) : IFlow
{
    private Tween? tween;

    public string? Name => nameof(WaitTweenCompletionFlow);
    public bool Done => tween is { HasEnded: true };

    public void Execute() => tween = movement();

    public void CleanUp() => tween = null;
}

/// <summary>Lets the child do one operation to its end.</summary>
public sealed class GeneralOperationFlow(IGeneralOperation operation) : IFlow
{
    public string? Name => nameof(GeneralOperationFlow);
    public bool Done => operation.OperationCompleted;

    public void Execute() => operation.StartOperation();

    public void CleanUp() { }
}

/// <summary>Does one thing at once. It happens only once, even if the container starts again.</summary>
public sealed class SimpleFunctionFlow(Action? action) : IFlow
{
    private Action? action = action;

    public string? Name => nameof(SimpleFunctionFlow);
    public bool Done { get; private set; }

    public void Execute()
    {
        action?.Invoke();
        Done = true;
    }

    public void CleanUp() => action = null;
}

public sealed class SleepFlow(float targetTime) : IFlowUpdate
{
    private float left;

    public string? Name => nameof(SleepFlow);
    public bool Done { get; private set; }

    public void Execute() => left = targetTime;

    public void FlowUpdate()
    {
        if (left > 0)
            left -= Time.Delta;
        if (left <= 0)
            Done = true;
    }

    public void CleanUp() { }
}

/// <summary>A flow made of two calls: what to do, and whether it is done.</summary>
public sealed class MethodInvokingFlow(Action execute, Func<bool>? isDone = null, string debugName = "") : IFlow
{
    private Action? execute = execute;
    private Func<bool>? isDone = isDone;

    public string? Name => debugName == "" ? nameof(MethodInvokingFlow) : debugName;
    public bool Done => isDone?.Invoke() == true;

    public void Execute() => execute!();

    public void CleanUp() => (execute, isDone) = (null, null);
}
