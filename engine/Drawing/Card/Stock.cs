namespace Engine;

/// <summary>How much of one kind is on the graphics card, for whoever measures. Things go from there on any thread.</summary>
public sealed class Stock
{
    private int count;
    private long bytes;

    public int Count => count;
    public long Bytes => bytes;

    internal void Add(long size)
    {
        Interlocked.Increment(ref count);
        Interlocked.Add(ref bytes, size);
    }

    internal void Remove(long size)
    {
        Interlocked.Decrement(ref count);
        Interlocked.Add(ref bytes, -size);
    }
}
