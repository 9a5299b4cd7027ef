using System.Runtime;

namespace Engine.Tests;

/// <summary>
/// Counts the bytes that this thread allocates, to the last one. That needs a process in which nothing else runs: tests
/// that use it stand in the collection <see cref="Alone"/>.
/// </summary>
internal static class Memory
{
    private const long Room = 100_000_000; // bytes: so long the runtime collects no garbage, which would blur the count

    /// <summary>Of all rounds together, once everything has been loaded in as many before.</summary>
    public static long Cost(int rounds, Action work) => Measure(rounds, work).Sum();

    /// <summary>Of a round in which nothing special happens: at least half of them are like that.</summary>
    public static long Usual(int rounds, Action work) => Measure(rounds, work).Order().ElementAt(rounds / 2);

    private static long[] Measure(int rounds, Action work)
    {
        long[] costs = new long[rounds];
        for (int i = 0; i < rounds; i++)
            work();
        Assert.True(GC.TryStartNoGCRegion(Room));
        for (int i = 0; i < rounds; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            costs[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
            GC.EndNoGCRegion();
        return costs;
    }
}
