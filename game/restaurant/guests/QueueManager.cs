using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Guests;

/// <summary>
/// Guests pay and leave one after the other. It stays with the guests when the child goes to the kitchen, and goes on when
/// the restaurant is back.
/// </summary>
public sealed class QueueManager : KSingleton<QueueManager>
{
    private readonly record struct EnterQueue(SceneObject _charater, Action _action);

    private readonly Queue<EnterQueue> queue = [];
    private bool _IsBlock;

    /// <summary>Seconds between two of them.</summary>
    public float BlockTime { get; set; } = 3;

    public void AddQueue(SceneObject guest, Action action) => queue.Enqueue(new(guest, action));

    public bool IsBlock() => queue.Count > 0;

    protected override void Update()
    {
        if (_IsBlock || queue.Count == 0 || !NpcRule.Instance!.IsInDining)
            return;
        var (guest, action) = queue.Dequeue();
        if (guest.IsDestroyed)
            return;
        action();
        _IsBlock = true;
        After(BlockTime, () => _IsBlock = false);
    }
}
