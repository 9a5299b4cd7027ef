using System.Diagnostics;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>
/// How long a frame takes in each stage of a dish, while a quick child cooks it, and what it allocates while nobody does
/// anything. The worst frame is the one in which the game itself computed longest, with a usual wait for the picture: how
/// busy the machine is at that moment doesn't count. Frames above the limit (ms) stand below, with what took long in them.
/// </summary>
public sealed class DishBench(TextWriter table, Painter painter, View view, double limit, bool isQuick)
{
    private const int Told = 5; // frames of a stage
    private const double Noticed = 15; // ms
    private const float Frame = 1 / 60f;
    private const float Settled = 5; // seconds after which a stage rests
    private const int Quiet = 60; // frames

    /// <summary>What a stage has taken so far.</summary>
    private sealed class Times
    {
        public readonly List<double> Drawn = [],
            Work = [], // of the processor, for the same frames
            Waits = [];
        public readonly List<(double Own, string Why)> Hitches = [];
        public double Worst; // of the game's own
    }

    public void Measure(DishesType dish)
    {
        string[] stages = DishTrial.StagesOf(dish);
        var times = stages.Select(_ => new Times()).ToArray();
        foreach (int? visit in DishTrial.Plan(dish).Visits)
            Cook(dish, visit, times);
        for (int i = 0; i < stages.Length; i++)
        {
            var stage = times[i];
            if (stage.Drawn.Count == 0)
                continue; // there is no such stage yet
            double wait = Middle(stage.Waits);
            string bytes = isQuick ? "" : $" {BytesAtRest(dish, i)}";
            table.WriteLine(
                $"stage {dish} {stages[i]} {Middle(stage.Drawn):0.##} {stage.Worst + wait:0.##}{bytes} work {Middle(stage.Work):0.#}"
            );
            foreach (var (own, why) in stage.Hitches.OrderByDescending(one => one.Own).Take(Told))
                if (own + wait > limit)
                    table.WriteLine($"    {why}");
        }
    }

    private static double Middle(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }

    /// <summary>Only every second frame is drawn: it saves half of the time, and what is new has to be sent all the same.</summary>
    private void Cook(DishesType dish, int? visit, Times[] stages)
    {
        using var game = new Game(DishTrial.Options(visit));
        var trial = DishTrial.Begin(dish, visit);
        var watch = new FrameWatch(game);
        for (int i = 0; !trial.IsOver; i++)
        {
            watch.Begin();
            var worked = Environment.CpuUsage.TotalTime;
            double time = Time(game, isDrawn: i % 2 == 0),
                own = watch.Own;
            if (trial.Current >= stages.Length || !IsInOpenView)
                continue;
            var stage = stages[trial.Current];
            stage.Worst = Math.Max(stage.Worst, own);
            if (own > Noticed)
                stage.Hitches.Add((own, watch.Tell(time)));
            if (i % 2 != 0)
                continue;
            stage.Drawn.Add(time);
            stage.Work.Add((Environment.CpuUsage.TotalTime - worked).TotalMilliseconds);
            stage.Waits.Add(time - own);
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
        var trial = DishTrial.Begin(dish, stage);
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
