namespace Kitchen.Foundation.Shared;

/// <summary>What the restaurant and the kitchen tell each other, and other small things that outlive a scene.</summary>
public static class StaticManager
{
    private const int Dresses = 3;
    private const int FirstArea = 1;
    private const int LastArea = 4;
    private const string ToCook = "VegName";
    private const string Cooked = "cooked";
    private const string Area = "cooked for";

    private static readonly PerGame<int> dress = new(() => Chance.Whole(Dresses)),
        chinese = new();
    private static readonly PerGame<float> voice = new();

    /// <summary>The dish that was chosen in the recipe book, on its way to the kitchen and, once it is cooked, back.</summary>
    public static string? ChosenDish
    {
        get => Read(ToCook);
        set => Write(ToCook, value);
    }

    /// <summary>The dish just cooked, on its way back to the restaurant. It gets there, even if the game is closed meanwhile.</summary>
    public static string? vegName
    {
        get => Read(Cooked);
        set => Write(Cooked, value);
    }

    /// <summary>No dish is on its way any more.</summary>
    public static void ForgetDish() => ChosenDish = vegName = null;

    /// <summary>The serving area that waits for it.</summary>
    public static int flyId
    {
        get => Math.Clamp(Saved.Whole(Area, FirstArea), 0, LastArea);
        set => Saved.Set(Area, value);
    }

    /// <summary>The next of the areas for Chinese dishes, where all of them are taken.</summary>
    public static int chinaId
    {
        get => chinese.Value;
        set => chinese.Value = value;
    }

    /// <summary>Which costume the next guest puts on, counted on and on.</summary>
    public static int randomDress
    {
        get => dress.Value;
        set => dress.Value = value;
    }

    /// <summary>How long the first guest's greeting lasts, in seconds.</summary>
    public static float lastTime
    {
        get => voice.Value;
        set => voice.Value = value;
    }

    private static string? Read(string key) => Saved.Has(key) ? Saved.Text(key) : null;

    private static void Write(string key, string? dish)
    {
        if (dish == null)
            Saved.Remove(key);
        else
            Saved.Set(key, dish);
    }
}
