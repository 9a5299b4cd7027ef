using System.Diagnostics;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>How long a frame takes in each stage of a dish, while a quick child cooks it, and what it allocates while nobody does anything.</summary>
public sealed class DishBench(TextWriter table, Painter painter, View view)
{
    private const float Frame = 1 / 60f;
    private const float Settled = 5; // seconds after which a stage rests
    private const int Quiet = 60; // frames

    public void Measure(DishesType dish)
    {
        string[] stages = DishTrial.StagesOf(dish);
        var frames = stages.Select(_ => new List<double>()).ToArray();
        double[] worst = new double[stages.Length];
        foreach (int? visit in DishTrial.Plan(dish).Visits)
            Cook(dish, visit, frames, worst);
        for (int i = 0; i < stages.Length; i++)
        {
            if (frames[i].Count == 0)
                continue; // there is no such stage yet
            frames[i].Sort();
            table.WriteLine(
                $"stage {dish} {stages[i]} {frames[i][frames[i].Count / 2]:0.##} {worst[i]:0.##} {BytesAtRest(dish, i)}"
            );
        }
    }

    /// <summary>Only every second frame is drawn: it saves half of the time, and what is new has to be sent all the same.</summary>
    private void Cook(DishesType dish, int? visit, List<double>[] frames, double[] worst)
    {
        using var game = new Game(DishTrial.Options(visit));
        var trial = SceneObject.Create("trial").Add(new DishTrial { Dish = dish, Stage = visit });
        for (int i = 0; !trial.IsOver; i++)
        {
            double time = Time(game, isDrawn: i % 2 == 0);
            int stage = trial.Current;
            if (stage >= frames.Length || !IsInOpenView)
                continue;
            worst[stage] = Math.Max(worst[stage], time);
            if (i % 2 == 0)
                frames[stage].Add(time);
        }
        if (trial.Trouble is { } trouble)
            table.WriteLine(trouble);
    }

    private double Time(Game game, bool isDrawn)
    {
        long start = Stopwatch.GetTimestamp();
        game.Frame(Frame, isDrawn ? Draw : null);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private void Draw()
    {
        view.Draw();
        painter.Finish();
    }

    /// <summary>From the first opening of the round window on.</summary>
    private static bool IsInOpenView =>
        ControlUV.Ins is { blackPanel.IsOn: false } && Scenes.Active.Named("strip") is { Scale.X: > 0 };

    private long BytesAtRest(DishesType dish, int stage)
    {
        using var game = new Game(DishTrial.Options(stage));
        var trial = SceneObject.Create("trial").Add(new DishTrial { Dish = dish, Stage = stage });
        trial.Child.Object.Destroy();
        while (game.Time.Now < Settled)
            game.Frame(Frame);
        long[] bytes = new long[Quiet];
        Action draw = Draw;
        for (int i = 0; i < Quiet; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Frame(Frame, draw);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(bytes);
        return bytes[Quiet / 2];
    }
}
