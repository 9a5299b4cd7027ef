namespace Engine.Tests;

internal static class Memory
{
    private const int Tries = 4;

    /// <summary>
    /// Bytes that this thread allocates. When another test makes the runtime collect garbage meanwhile, the rest of the
    /// thread's block counts as used: such a round says nothing and is left out. The runtime doesn't tell of each time, so
    /// the least of some tries counts.
    /// </summary>
    public static long Cost(int rounds, Action work)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Tries && least > 0; i++)
            least = Math.Min(least, Measure(rounds, work));
        return least;
    }

    private static long Measure(int rounds, Action work)
    {
        long cost = 0;
        for (int i = 0; i < rounds; i++)
        {
            int collections = GC.CollectionCount(0);
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            long after = GC.GetAllocatedBytesForCurrentThread();
            if (GC.CollectionCount(0) == collections)
                cost += after - before;
        }
        return cost;
    }
}
