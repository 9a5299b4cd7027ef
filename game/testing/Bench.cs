using Kitchen.DishRun;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>What ./bench can measure, by its first word. `./bench --help` tells how to ask.</summary>
public static class Bench
{
    public static int Run(string[] words) => Quietly.Run(table => Measure(words, table));

    private static int Measure(string[] words, TextWriter table)
    {
        switch (words)
        {
            case ["wild" or "kills" or "life" or "look", ..]:
                return WildBench.Run(words, table);
            case ["road", .. var road]:
                return RoadBench.Run(road, table);
            case ["book", .. var names]:
                new BookBench(table).Measure(Dishes(names));
                return 0;
            case ["dishes" or "hitches", .. var names]:
                new SpeedBench(table).Measure([], Dishes(names), areHitches: words[0] == "hitches");
                return 0;
            default:
                new SpeedBench(table).Measure(words);
                return 0;
        }
    }

    /// <summary>Those that are named, or all in the book.</summary>
    internal static DishesType[] Dishes(string[] names)
    {
        if (names.Length > 0)
            return [.. names.Select(CookShot.Find)];
        using var _ = new Game(DishTrial.Options(null));
        return
        [
            .. GProcessDict.Release().dishes.Select(one => one.dishType).Where(dish => KitchenStages.CanCook(dish)),
        ];
    }
}
