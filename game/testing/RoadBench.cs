using Kelvo.Product;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>
/// From the first tap to the last recipe: when a child comes by each dish that follows the hand alone. It tells whether the
/// prices in `game/dishes` are right.
/// </summary>
public static class RoadBench
{
    private const float Frame = 0.05f;

    /// <summary>
    /// "cook" really cooks everything; without it the times in the kitchen are those of a child of middling speed. A number
    /// brings other guests.
    /// </summary>
    public static int Run(string[] words, TextWriter table)
    {
        if (words is ["times", .. var names])
        {
            CookingTimes.Measure(Bench.Dishes(names), Frame, table);
            return 0;
        }
        bool cooks = words is ["cook", ..];
        int seed = words is [.., var last] && int.TryParse(last, out int number) ? number : 1;
        using var game = new Game(new() { IsVirtual = true, Seed = seed });
        var trial = Begin(cooks ? null : CookingTimes.Middling);
        while (!trial.IsOver)
            game.Frame(Frame);

        table.WriteLine($"{"dish", -14}{"bought", 8}{"cooked", 8}{"sold", 8}  times");
        foreach (var (dish, one) in trial.Dishes.OrderBy(one => one.Value.Bought ?? float.MaxValue))
            table.WriteLine($"{dish, -14}{one.Bought, 8:0}{one.Cooked, 8:0}{one.Sold, 8:0}{one.Times, 7}");
        foreach (string error in trial.Errors.Distinct())
            table.WriteLine($"Error: {error}");
        if (trial.Trouble != null)
            table.WriteLine(trial.Trouble);
        return trial.Trouble == null ? 0 : 1;
    }

    /// <summary>In the running game, from its launch.</summary>
    public static RoadTrial Begin(Func<DishesType, float>? spared)
    {
        Host.Registered = new DesktopHost();
        Scenes.Load("");
        Game.Current.Frame(Frame);
        return SceneObject.Create("trial").Add(new RoadTrial { IsQuick = spared == null, Spared = spared });
    }
}
