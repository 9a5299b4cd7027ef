using Kelvo.Product;

namespace Kitchen;

/// <summary>What the game tells of itself: a number for the event and a word about it.</summary>
public static class KAnalysis
{
    public static void Collect(string id, string description = "", string eventIdPrefix = "xnvo") => Analytics.Event(eventIdPrefix + id, description);
    public static string GetFullPrefKey(string prefKey) => $"xnvo_analytics_{prefKey}";
}
