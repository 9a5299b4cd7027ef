using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>Something is poured in or boils down: the liquid in the pan gets another level and colour, and tints the food.</summary>
public class StirFryWaterChanger : Component, IstirFryInterface
{
    public float level { get; init; } // 0 to 1; 0 leaves it
    public Colour color { get; init; } = Colour.Clear; // clear ones leave all as it is
    public Colour foodColor { get; init; } = Colour.Clear;
    public float changeTime { get; init; } = 1;
    public float completeWait { get; init; }
    public bool stopPanMoving { get; init; } // full pans spill
    public float oilAlpha { get; init; } = -1; // below 0 the oil stays
    public int effectVisibility { get; init; } // may it boil? 0: as before
    public float pourDelay { get; init; } = 0.25f;

    public virtual void StartSteps(Action OnComplete) => Tweens.Call(pourDelay, () => Change(OnComplete), this);

    private void Change(Action complete)
    {
        if (Scene.First<StirFryWater>() is not { } water)
        {
            complete();
            return;
        }
        if (color.A > 0)
            water.ChangeColor(color, changeTime);
        if (level > 0)
            water.Fill(level, changeTime);
        var stove = Scene.First<StirFryController>();
        if (foodColor.A > 0 && stove != null)
            Tint(stove.FoodParent);
        if (changeTime + completeWait <= 0)
            complete();
        else
            Tweens.Call(changeTime + completeWait, complete, this);
        if (stopPanMoving)
            stove?.moveDisabled = true;
        if (oilAlpha >= 0)
            Scene.First<OilColor>()?.SetAlpha(oilAlpha);
        if (effectVisibility != 0)
            water.SetParticleVisibility(effectVisibility > 0);
    }

    private void Tint(SceneObject food)
    {
        foreach (var piece in food.Children)
            if (piece.GetBelow<Renderer>() is { } seen && seen.Shared.Name.StartsWith(Material.Food))
                seen.Material.ColourTo(foodColor, changeTime);
    }
}
