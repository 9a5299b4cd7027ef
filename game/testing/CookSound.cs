using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>
/// What a child hears while it cooks a dish: shot --cook chaodan --sound dish.wav [--language zh] [--stage 2] [--slow].
/// Beside the sound lies a list, dish.tsv, of all that was heard and done; `sound/listen` judges both.
/// </summary>
public static class CookSound
{
    private const float Frame = 1 / 60f;

    public static int Run(Launch wish) => Quietly.Run(said => Listen(wish, said));

    private static int Listen(Launch wish, TextWriter said)
    {
        var dish = CookShot.Find(wish["cook"]!);
        string path = wish["sound"]!;
        int? stage = wish["stage"] is { } only ? DishTrial.Plan(dish, only).Visits[0] : null;
        var options = DishTrial.Options(stage);
        using var game = new Game(
            options with
            {
                Settings = new Dictionary<string, string>(options.Settings) { ["language"] = wish["language"] ?? "en" },
            }
        );
        using var heard = game.Mixer.Record();
        var trial = DishTrial.Begin(dish, stage, isQuick: wish["slow"] == null);
        var list = Follow(trial, game);
        heard.Save(path);
        list.AddRange(
            heard.Sounds.Select(one =>
                (
                    one.Start,
                    one.End,
                    one.Loops ? "Loop"
                    : one.IsCut ? $"{one.Kind} cut"
                    : $"{one.Kind}",
                    one.Name
                )
            )
        );
        File.WriteAllLines(
            Path.ChangeExtension(path, ".tsv"),
            list.OrderBy(one => one.Start).Select(one => $"{one.Start:0.00}\t{one.End:0.00}\t{one.Kind}\t{one.Name}")
        );
        foreach (string error in trial.Errors.Distinct())
            said.WriteLine($"Error: {error}");
        said.WriteLine(trial.Trouble ?? $"{dish} heard for {game.Time.Now:0} s");
        return trial.Trouble == null ? 0 : 1;
    }

    /// <summary>To the end: when each stage began, and what the child's finger did.</summary>
    private static List<(double Start, double End, string Kind, string Name)> Follow(DishTrial trial, Game game)
    {
        List<(double Start, double End, string Kind, string Name)> list = [];
        int gestures = 0,
            current = -1;
        while (!trial.IsOver)
        {
            game.Frame(Frame);
            float now = game.Time.Real;
            if (trial.Current != current && trial.Current < trial.Stages.Length)
            {
                current = trial.Current;
                list.Add((now, now, "Stage", trial.Stages[current]));
            }
            if (trial.Child.Alive() is not { } child || child.Doing.Alive() is not { } doing)
                continue;
            if (child.Gestures != gestures)
                list.Add((now, now, "Touch", $"{doing.Kind}"));
            else if (child.IsDown)
                list[^1] = list[^1] with { End = now };
            gestures = child.Gestures;
        }
        return list;
    }
}
