using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Orders;

/// <summary>Places on the counter that wait for their turn. In the game <see cref="MenuDemand"/> takes one that is free.</summary>
public sealed class MenuQueue : KSingleton<MenuQueue>
{
    public Queue<int> _PlateQueue { get; } = [];

    public void AddToQueue(int place) => _PlateQueue.Enqueue(place);

    public int RemoveQueue() => _PlateQueue.Dequeue();

    public bool IsBlock() => false;
}
