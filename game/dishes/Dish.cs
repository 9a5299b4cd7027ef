using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>
/// All that makes a dish: its place in the recipe book, what it costs and earns, how it is cooked. Kitchen and restaurant
/// read from here, nobody repeats it.
/// </summary>
public sealed class Dish(DishesType name, RecipeCategory category)
{
    public DishesType Name => name;

    /// <summary>A Chinese dish is served in three portions, any other in one: so many its model has.</summary>
    public RecipeCategory Category => category;

    /// <summary>Of the recipe book, from 0. Dishes of one page have one category. Four have room, a fifth begins another page.</summary>
    public required int Page { get; init; }

    /// <summary>Coins that buy the recipe; 0: everybody knows it.</summary>
    public required int Recipe { get; init; }

    /// <summary>One of the most precious, marked in the book. Some editions go without them.</summary>
    public required bool IsDiamond { get; init; }

    /// <summary>Coins that a guest pays for a portion.</summary>
    public required int Earns { get; init; }

    /// <summary>Seconds in the kitchen. `./bench road times DISH` measures them and writes them into the dish's file.</summary>
    public required (int Quick, int Calm) Takes { get; init; }

    /// <summary>
    /// Half of its width and height as it stands on the counter, on a screen that is 768 high. An advertisement leaves that free.
    /// </summary>
    public required Vector2 Portion { get; init; }

    /// <summary>What goes into it, from `icons/stickers`: stuck on its page of the book if there is room.</summary>
    public string? Sticker { get; init; }

    /// <summary>Its Chinese name, under which statistics count who taps its recipe. Without one nobody counts.</summary>
    public string? Title { get; init; }

    /// <summary>Thumbs in the book.</summary>
    public required int Likes { get; init; }

    /// <summary>The line that says its name, in `sound/lines.tsv`.</summary>
    public required string Voice { get; init; }

    /// <summary>In the order in which the dish goes through them.</summary>
    public required DishStage[] Stages { get; init; }
}

/// <summary>
/// One visit of a dish to a stage, which is known by its id. Most stages read their steps from a procedure file; what is
/// written in C# stands in `Steps`, each with the seconds of cooking before it comes.
/// </summary>
public sealed record DishStage(string Id)
{
    public (float Time, Func<SceneObject> Step)[] Steps { get; init; } = [];
}
