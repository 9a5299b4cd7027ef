namespace Kitchen.Restaurant.Orders;

/// <summary>What can be told to whoever stands before a guest. By itself it doesn't listen.</summary>
public class BaseListener : Component
{
    protected virtual void InitialPlateMessage(Notifier.Args news) { }

    protected virtual void InitailTag(Notifier.Args news) { }

    protected virtual void EatName(Notifier.Args news) { }

    public virtual void ExitDining(Notifier.Args news) { }
}
