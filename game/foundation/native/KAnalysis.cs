using Kelvo.Product;

namespace Kitchen.Foundation.Native;

/// <summary>What the game tells of itself: a number for the event and a word about it. Its own counters are saved numbers.</summary>
public static class KAnalysis
{
    private const string Prefix = "xnvo";

    public static void Collect(string id, string description = "", string eventIdPrefix = Prefix)
    {
        Analytics.Event(eventIdPrefix + id, description);
        WindowDebug.Print($"{eventIdPrefix}{id} {description}");
    }

    public static string GetFullPrefKey(string prefKey) => $"xnvo_analytics_{prefKey}";

    /// <summary>Counts how often something was begun (`step` 0), up to one more than `maxTimes`.</summary>
    public static void CollectByStep(
        int startEventId,
        int step,
        int stepCount,
        string prefKey,
        int maxTimes,
        string eventIdPrefix = Prefix
    )
    {
        string key = GetFullPrefKey(prefKey);
        int count = Saved.Whole(key),
            run = step > 0 ? count - 1 : count;
        if (run < maxTimes && step == 0)
            Saved.Set(key, count + 1);
        else if (run == maxTimes)
            Saved.Set(key, maxTimes + 1);
    }

    public static void CollectByStepSeperate(
        int startEventId,
        int step,
        int stepCount,
        string prefKey,
        int maxTimes,
        string eventIdPrefix = Prefix
    )
    {
        string key = $"{GetFullPrefKey(prefKey)}_{startEventId + step}";
        Saved.Set(key, Saved.Whole(key) + 1);
    }

    // ---- by the child's age: nobody wants to know it any more

    public static void CollectByAge(string description, int startEventId, string eventIdPrefix = Prefix) { }

    public static void CollectByIdWithAge(string id) { }

    public static object? GetAgeData() => null;
}
