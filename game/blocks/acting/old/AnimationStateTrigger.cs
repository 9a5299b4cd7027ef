namespace Kitchen.Blocks.Acting;

/// <summary>
/// Calls operations of its object, by name, when a state of the animator begins and ends. The game binds a state's
/// `Entered` and `Left` to the operations themselves.
/// </summary>
public sealed class AnimationStateTrigger : Component
{
    public string enterTriggerName { get; init; } = "";
    public string enterTriggerArgs { get; init; } = "";
    public string exitTriggerName { get; init; } = "";
    public string exitTriggerArgs { get; init; } = "";

    public void OnStateEnter() => Call(enterTriggerName, enterTriggerArgs);

    public void OnStateExit() => Call(exitTriggerName, exitTriggerArgs);

    private void Call(string operation, string argument)
    {
        if (operation != "" && !Object.Tell(operation, argument))
            Log.Error($"Nothing on {Object.Name} can do \"{operation}\".");
    }
}
