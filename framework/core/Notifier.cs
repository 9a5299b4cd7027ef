/*
 * Keeps a list of handlers for each key and calls them on the sender's thread, inside Send. Watch
 * appends, so a list stays sorted by the rising numbers that `count` hands out. Send walks it
 * backwards and relies on those numbers to stay correct while handlers watch, unwatch or purge
 * during the walk.
 */
namespace Kelvo.Zanbo;

/// <summary>Tells everybody who watches a key, at once, newest first. A handler's error reaches the sender.</summary>
public sealed class Notifier
{
    private readonly Dictionary<string, List<Item>> itemsDict = [];
    /// <summary>
    /// Shared by all keys and not reset by Purge, so a later handler has a higher number than each
    /// earlier one. Send's comparison depends on that.
    /// </summary>
    private int count;

    public sealed class Args(string key, object? sender, object? data)
    {
        public readonly string key = key;
        public readonly object? sender = sender;
        public readonly object? data = data;
    }

    private sealed class Item(Delegate handler, int number)
    {
        public readonly Delegate handler = handler;
        public readonly int number = number;
        public bool autoRemove;
    }

    /// <summary>The very same handler again only changes its `autoRemove`.</summary>
    public void Watch(string key, Action handler, bool autoRemove = false) => InternalWatch(key, handler, autoRemove);

    public void Watch(string key, Action<Args> handler, bool autoRemove = false) =>
        InternalWatch(key, handler, autoRemove);

    public void Unwatch(string key, Action handler) => InternalUnwatch(key, handler);

    public void Unwatch(string key, Action<Args> handler) => InternalUnwatch(key, handler);

    public void Send(string key, object? sender, object? data = null)
    {
        if (GetListByKey(key, create: false) is not { } items)
            return;
        var args = new Args(key, sender, data);
        int last = count; // who joins from now on has to wait for the next time
        for (int i = items.Count - 1; i >= 0; i--)
        {
            // With handlers 0, 1 and 2, suppose 2 is told and removes 0. The list is now 1, 2, and
            // place 1 holds number 2 again, which is not below `last`, so it is skipped and 1
            // comes next. The first test covers a list that has become shorter than `i`.
            if (i >= items.Count || items[i].number >= last)
                continue; // handlers left, so this place holds one who has been told
            var item = items[i];
            last = item.number;
            if (item.handler is Action plain)
                plain();
            else
                ((Action<Args>)item.handler)(args);
            // Read after the call, so a handler may still change it by watching again. If the
            // handler throws, this isn't reached and it stays.
            if (item.autoRemove)
                items.Remove(item);
        }
    }

    public void Purge()
    {
        // The lists are emptied, not replaced: a Send under way holds one of them and so stops
        // telling handlers at once.
        foreach (var items in itemsDict.Values)
            items.Clear();
    }

    private void InternalWatch(string key, Delegate handler, bool autoRemove)
    {
        var items = GetListByKey(key)!;
        ArgumentNullException.ThrowIfNull(handler);
        // Compares by reference, while InternalUnwatch uses Equals. Two delegates made separately
        // from one method are therefore two items, and a single Unwatch removes both.
        var item = items.Find(one => ReferenceEquals(one.handler, handler));
        if (item == null)
            items.Add(item = new(handler, count++));
        item.autoRemove = autoRemove;
    }

    private void InternalUnwatch(string key, Delegate handler)
    {
        var items = GetListByKey(key, create: false);
        ArgumentNullException.ThrowIfNull(handler);
        items?.RemoveAll(one => one.handler.Equals(handler));
    }

    /// <summary>
    /// An empty or null key throws for sending and unwatching, too. With `create` false an unknown
    /// key gives null, which those two take as nothing to do.
    /// </summary>
    private List<Item>? GetListByKey(string key, bool create = true)
    {
        if (string.IsNullOrEmpty(key))
            throw new ArgumentNullException(nameof(key));
        if (!itemsDict.TryGetValue(key, out var items) && create)
            itemsDict[key] = items = [];
        return items;
    }
}
