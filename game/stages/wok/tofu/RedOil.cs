using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>On the spoon: its paste melts in the hot oil. Red ribbons run through that until all of it is red.</summary>
internal sealed class RedOil : Component
{
    // seconds
    private const float Falls = 0.8f;
    private const float Spreads = 1.2f;
    private const float Melts = 4;

    private const float Rest = 0.55f; // so much of the paste is left for the water

    /// <summary>Of the pool that the paste melts in: food is seen through it.</summary>
    private const float Clear = 0.8f;
    private static readonly Colour chili = Colour.Hex(0xC81E10);

    public required DragCondiment4 Spoon { get; init; }
    public required Colour Sauce { get; init; } // what the water finds

    private SceneObject[] blobs = [];

    /// <summary>For oil that shall turn red.</summary>
    public static void Prepare(Renderer pool)
    {
        pool.SetLook("liquid");
        pool.Material.Set(LookValue.Alpha, Clear);
        pool.Material.Set(LookValue.StirredIn, chili.WithAlpha(0));
    }

    protected override void FirstFrame()
    {
        blobs = [.. Spoon.doubanjiang.Children];
        Spoon.OnPour += (_, _) => Melt();
    }

    private void Melt()
    {
        foreach (var blob in blobs)
            blob.ScaleTo(Rest, Melts).With(delay: Falls + Spreads);
        Scene.First<StirFryWater>()?.ChangeColor(Sauce);
        if (Scene.First<OilColor>() is not { } oil)
            return;
        var look = oil.rend.Material;
        Tweens.Call(Falls, () => look.ColourTo(chili, Spreads, value: LookValue.StirredIn), oil);
        Tweens.Call(Falls, () => look.ValueTo(LookValue.Stirred, 1, Melts), oil);
    }
}
