namespace Kitchen;

public static class BehaviourExtension
{
    /// <summary>On scaled time. It never comes if the component's object is gone or off by then.</summary>
    public static void InvokeWaitForSeconds(this Component component, Action? action, float seconds) =>
        component.After(seconds, () => action?.Invoke());
}
