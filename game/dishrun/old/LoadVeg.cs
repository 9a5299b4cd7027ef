namespace Kitchen.DishRun;

/// <summary>What is saved on the way between restaurant and kitchen. The game has the key in <see cref="GProgressManager"/>.</summary>
public enum LoadVeg
{
    VegName,
}
