using Kitchen.Blocks.Food;

namespace Kitchen.Blocks.Condiments;

/// <summary>On a bottle: what it pours tints the liquid, or the oil, in the pan.</summary>
public sealed class CondimentWaterOilColorChange : Component
{
    public enum ChangeMode
    {
        Water,
        Oil,
    }

    public ChangeMode mode { get; init; }
    public Colour color { get; init; } = Colour.White; // its alpha: how much of it goes in
    public float changeDuration { get; init; } = 1;

    protected override void FirstFrame()
    {
        Object.Get<CondimentV2Base>()?.OnSprayStart += CondimentOnPour;
        Object.Get<DragCondimentBase>()?.OnPour += CondimentOnPour;
    }

    private void CondimentOnPour(object? sender, EventArgs args)
    {
        if (mode == ChangeMode.Oil)
            Scene.First<OilColor>()?.AddColor(color, changeDuration);
        else
            Scene.First<StirFryWater>()?.AddColor(color, changeDuration);
    }
}
