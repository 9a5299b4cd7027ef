using System.Text.RegularExpressions;
using Kitchen.Dishes;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>How long children are in the kitchen: the dishes' files tell it, and are told it by ./bench road times.</summary>
public static partial class CookingTimes
{
    private const string Files = "../../game/dishes"; // from where ./bench builds the game

    /// <summary>Seconds that a child of middling speed takes.</summary>
    public static float Middling(DishesType dish) =>
        AllDishes.Find(dish)?.Takes is (> 0, > 0) and var (quick, calm)
            ? (quick + calm) / 2f
            : throw new InvalidOperationException($"Nobody knows how long {dish} takes: ./bench road times {dish}");

    internal static void Measure(DishesType[] dishes, float frame, TextWriter lines)
    {
        string[] files = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, Files), "*.cs");
        foreach (var dish in dishes)
        {
            string takes = $"Takes = ({Cook(dish, true)}, {Cook(dish, false)})";
            string file = files.First(file => File.ReadAllText(file).Contains($"(DishesType.{dish},"));
            File.WriteAllText(file, Takes().Replace(File.ReadAllText(file), takes));
            lines.WriteLine($"{dish, -14}{takes}");
        }

        int Cook(DishesType dish, bool isQuick)
        {
            using var game = new Game(DishTrial.Options(null));
            var trial = DishTrial.Begin(dish, isQuick: isQuick);
            while (!trial.IsOver)
                game.Frame(frame);
            return (int)game.Time.Now;
        }
    }

    [GeneratedRegex(@"\bTakes = \(.*?\)")]
    private static partial Regex Takes();
}
