using Kitchen.DishRun;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>
/// A whole dish in pictures, a few seconds apart: shot --cook chaodan --out dish.png --size 1024x768. A quick child cooks,
/// with "--slow" one that watches each hand first. "--stage 2" is only that stage, "--every 1.5" the seconds between two
/// pictures. Of a dish that isn't in the book yet all stages are cooked that there are.
/// </summary>
public static class CookShot
{
    private const float Frame = 1 / 60f;
    private const float Pause = 3; // seconds between two pictures
    private const float First = 1;

    /// <summary>Answers the exit code. The last line says whether the dish was cooked.</summary>
    public static int Run(Launch wish) => Quietly.Run(said => Shoot(wish, said));

    private static int Shoot(Launch wish, TextWriter said)
    {
        var size = wish["size"] is not { } text
            ? Desktop.Usual
            : Launch.Size(text) ?? throw new ScriptException($"\"{text}\" is no size: write 1280x720.");
        var dish = Find(wish["cook"]!);
        var (visits, missing) = DishTrial.Plan(dish, wish["stage"]);

        using var desktop = new Desktop("shot", size, isPlain: wish["plain"] != null, isHidden: true);
        desktop.Painter.Show(size);
        using var view = new View(desktop.Painter);
        using var sheets = new ContactSheets(desktop.Painter, wish["out"] ?? $"{dish}.png");
        float pause = float.TryParse(wish["every"], out float every) && every > 0 ? every : Pause;
        float seconds = 0;
        string? trouble = null;
        foreach (int? stage in visits)
        {
            using var game = new Game(DishTrial.Options(stage));
            Window.Size = size;
            var trial = DishTrial.Begin(dish, stage, isQuick: wish["slow"] == null);
            for (float next = First; !trial.IsOver; )
            {
                bool isTime = game.Time.Now >= next;
                game.Frame(Frame, isTime ? view.Draw : null);
                if (!isTime)
                    continue;
                sheets.Add();
                next += pause;
            }
            seconds += game.Time.Now;
            foreach (string error in trial.Errors.Distinct())
                said.WriteLine($"Error: {error}");
            if ((trouble = trial.Trouble) != null)
                break;
        }
        sheets.Finish();
        foreach (string sheet in sheets.Paths)
            said.WriteLine(sheet);
        if (missing.Length > 0)
            said.WriteLine(
                $"Not in the book yet, for these stages don't know it: {string.Join(", ", missing)}. {DishTrial.WhereStagesLearn}"
            );
        said.WriteLine(trouble ?? $"{dish} cooked in {seconds:0} s");
        return trouble == null ? 0 : 1;
    }

    public static DishesType Find(string name) =>
        Enum.TryParse(name, ignoreCase: true, out DishesType dish) && DishTrial.StagesOf(dish).Length > 0
            ? dish
            : throw new ScriptException(
                $"Nobody knows \"{name}\". There are: {string.Join(", ", GProcessDict.Release().dishes.Select(one => one.dishType))}."
            );
}
