using System.Collections.Frozen;

namespace Engine;

/// <summary>The 32 layers that cameras and rays choose from, as bits.</summary>
public static class Layers
{
    public const int All = -1;
    public const int Default = -5; // all but layer 2, which rays pass

    public const string NoRays = "Ignore Raycast";
    public const string Water = "Water"; // and whatever else a step looks for below the finger or a falling grain

    /// <summary>Cameras of their own draw them over all else: what is in the child's hand, and a finished dish.</summary>
    public const string Carried = "食物层";
    public const string Shown = "show";

    private static readonly FrozenDictionary<string, int> names = new Dictionary<string, int>
    {
        ["Default"] = 0,
        [NoRays] = 2,
        [Water] = 4,
        ["UI"] = 5,
        [Carried] = 8,
        [Shown] = 9,
    }.ToFrozenDictionary();

    /// <summary>-1 for an unknown name.</summary>
    public static int Number(string name) => names.GetValueOrDefault(name, -1);

    public static int Of(params ReadOnlySpan<string> layers)
    {
        int bits = 0;
        foreach (string layer in layers)
            if (Number(layer) is >= 0 and var number)
                bits |= 1 << number;
        return bits;
    }

    public static bool Has(int layers, int layer) => (layers & 1 << layer) != 0;
}
