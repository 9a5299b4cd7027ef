using System.Diagnostics;
using Kelvo.Product;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>
/// What the game holds in memory after each dish, while a quick child cooks through the recipe book in a real window, twice in
/// one run. Whatever grows in the second round is never let go of.
/// </summary>
public sealed class BookBench(TextWriter table)
{
    private const int Rounds = 2;
    private const float Frame = 1 / 60f;
    private const int Drawn = 20; // only each so many frames: what is seen lasts longer
    private const float WayToTheHarbour = 30; // seconds at most
    private const double Megabyte = 1 << 20;

    public void Measure(DishesType[] dishes)
    {
        using var game = new Game(DishTrial.Options(null));
        using var desktop = new Desktop("bench", new(1280, 720));
        using var view = new View(desktop.Painter);
        desktop.Tell();
        SoundDevice.Open(game); // or nothing would be decoded
        StartUp.Begin();
        Play(() => Scenes.Active.Name == "欢迎界面" || game.Time.Now > WayToTheHarbour);
        Play(After(WayToTheHarbour));
        Tell("harbour", desktop.Painter);
        for (int round = 1; round <= Rounds; round++)
            foreach (var dish in dishes)
            {
                var trial = SceneObject.Create("trial").Add(new DishTrial { Dish = dish });
                Play(() => trial.IsOver);
                if (trial.Trouble is { } trouble)
                    table.WriteLine(trouble);
                trial.Object.Destroy();
                Tell($"{round} {dish}", desktop.Painter);
            }

        Func<bool> After(float seconds)
        {
            float end = game.Time.Now + seconds;
            return () => game.Time.Now > end;
        }

        void Play(Func<bool> isOver)
        {
            for (int i = 0; !isOver(); i++)
            {
                desktop.ReadEvents(game);
                bool isDrawn = i % Drawn == 0;
                game.Frame(Frame, isDrawn ? view.Draw : null);
                if (isDrawn)
                    desktop.Present();
            }
        }
    }

    private void Tell(string moment, Painter painter)
    {
        using var process = Process.GetCurrentProcess();
        var heap = GC.GetGCMemoryInfo();
        double resident = process.WorkingSet64 / Megabyte,
            managed = heap.TotalCommittedBytes / Megabyte;
        table.WriteLine(
            $"{moment}: {resident:0} MB, managed {managed:0} (used {GC.GetTotalMemory(false) / Megabyte:0}), native {resident - managed:0}, "
                + $"{painter.Textures.Count} textures {painter.Textures.Bytes / Megabyte:0.0}, {painter.Meshes.Count} meshes {painter.Meshes.Bytes / Megabyte:0.0}"
        );
    }
}
