using System.Diagnostics;
using Kelvo.Product;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Hud;

namespace Kitchen.Testing;

/// <summary>
/// What the game holds in memory after each dish, while a quick child cooks through the recipe book in a real window, twice in
/// one run: whatever grows in the second round is never let go of. Also how long the way into the kitchen takes, and the
/// longest frame behind the closed round window, in which stages are built.
/// </summary>
public sealed class BookBench(TextWriter table)
{
    private const int Rounds = 2;
    private const float Frame = 1 / 60f;
    private const int Drawn = 20; // only each so many frames: what is seen lasts longer
    private const int Arrival = 3; // frames from the old scene to the first picture of the new one
    private const float AtTheHarbour = 30; // seconds
    private const double Megabyte = 1 << 20;

    private int arrived;
    private double entering,
        longest; // ms

    public void Measure(DishesType[] dishes)
    {
        using var game = new Game(DishTrial.Options(null));
        using var desktop = new Desktop("bench", new(1280, 720));
        using var view = new View(desktop.Painter);
        desktop.Tell();
        SoundDevice.Open(game); // or nothing would be decoded
        StartUp.Begin();
        WarmUp.Begin(); // as the game does
        Play(() => game.Time.Now > AtTheHarbour);
        Tell("harbour", desktop.Painter);
        for (int round = 1; round <= Rounds; round++)
            foreach (var dish in dishes)
            {
                (arrived, entering, longest) = (0, 0, 0);
                if (Scenes.Active.Name == nameof(SceneType.餐厅))
                {
                    CanvasManager.Instance.btn_CookBook.ClickBooKBut(); // as a child does: it is built anew at each visit
                    Play(() => RecipeManager.Instance.book.IsReady);
                }
                var trial = DishTrial.Begin(dish);
                Play(() => trial.IsOver);
                if (trial.Trouble is { } trouble)
                    table.WriteLine(trouble);
                trial.Object.Destroy();
                Tell($"{round} {dish}: enter {entering:0} ms, dark {longest:0} ms", desktop.Painter);
            }

        void Play(Func<bool> isOver)
        {
            for (int i = 0; !isOver(); i++)
            {
                desktop.ReadEvents(game);
                bool isInKitchen = Scenes.Active.Name == nameof(SceneType.厨房),
                    isDrawn = i % Drawn == 0 || (isInKitchen && arrived < Arrival);
                long start = Stopwatch.GetTimestamp();
                game.Frame(Frame, isDrawn ? view.Draw : null);
                if (isDrawn)
                    desktop.Present();
                Note(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }
    }

    private void Note(double time)
    {
        if (Scenes.Active.Name != nameof(SceneType.厨房))
            return;
        if (arrived++ < Arrival)
            entering += time;
        else if (ControlUV.Ins is { blackPanel.IsOn: true })
            longest = Math.Max(longest, time);
    }

    private void Tell(string moment, Painter painter)
    {
        using var process = Process.GetCurrentProcess();
        double resident = process.WorkingSet64 / Megabyte,
            managed = GC.GetGCMemoryInfo().TotalCommittedBytes / Megabyte;
        table.WriteLine(
            $"{moment}, {resident:0} MB: managed {managed:0} (used {GC.GetTotalMemory(false) / Megabyte:0}), "
                + $"{painter.Textures.Count} textures {painter.Textures.Bytes / Megabyte:0}, {painter.Meshes.Count} meshes {painter.Meshes.Bytes / Megabyte:0}, "
                + $"all stood still for {1000 * SoundDevice.Pauses.Longest:0} ms, sound left for {1000 * SoundDevice.Pauses.Left:0}"
        );
    }
}
