using System.Diagnostics;

namespace Kitchen;

/// <summary>How long things take, one row each, to compare two versions on the same machine.</summary>
public static class Bench
{
    private const int Frames = 240;

    public static int Run(string[] scenes)
    {
        using (var desktop = new Desktop("bench", new(1280, 720), isHidden: true))
        {
            desktop.Painter.Show(new(1280, 720));
            using var view = new View(desktop.Painter);
            foreach (string scene in scenes.Length > 0 ? scenes : ["restaurant"]) Measure(scene, desktop.Painter, view);
        }
        return 0;
    }

    private static void Measure(string scene, Painter painter, View view)
    {
        using var game = new Game(new() { IsVirtual = true, Seed = 1 });
        if (Scenes.Exists(scene)) Scenes.Load(scene);
        else Restaurant(Scenes.Active);

        var updates = new List<double>();
        var draws = new List<double>();
        var bytes = new List<double>();
        long middle = 0;
        Action draw = () =>
        {
            middle = Stopwatch.GetTimestamp();
            view.Draw();
            painter.Finish();
        };
        for (int i = 0; i < Frames; i++)
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            game.Frame(1 / 60f, draw);
            long end = Stopwatch.GetTimestamp();
            if (i < Frames / 4) continue; // everything has been sent and compiled by then
            updates.Add((middle - start) * 1000.0 / Stopwatch.Frequency);
            draws.Add((end - middle) * 1000.0 / Stopwatch.Frequency);
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        Row($"update {scene}", updates, "ms");
        Row($"draw {scene}", draws, "ms");
        Row($"bytes {scene}", bytes, "");
    }

    private static void Row(string name, List<double> values, string unit)
    {
        values.Sort();
        Console.WriteLine($"{name} {values[values.Count / 2]:0.##} {unit}");
    }

    /// <summary>The fullest picture of the game: four guests, six dishes.</summary>
    private static void Restaurant(Scene scene)
    {
        var set = scene.Add(Art.Place("restaurant"));
        var lens = set["camera_restaurant"].Get<Camera>()!;
        lens.IsOn = lens.IsMain = true;
        set.Add(new Daylight { ShadowMiddle = new(0, 0.3f, 0) });
        string[] guests = ["bear", "hippo", "hedgehog", "nuka"], dishes = ["TianTianQuan", "chaodan", "shaokao", "ChaoFan", "yidalimian"];
        for (int i = 0; i < guests.Length; i++)
        {
            var guest = scene.Add(Art.Place(guests[i]));
            guest.Pose = (i < 3 ? set[$"seat_{i}"] : set["walk_1_2"]).Place with { Scale = new(0.3f) };
            guest.Add(new Nodding { Head = guest["root/body/head"] });
        }
        for (int i = 0; i < dishes.Length; i++) scene.Add(Art.Place("dishes/" + dishes[i])).Pose = set[$"plate_{i}"].Place with { Scale = new(0.3f) };
    }

    private sealed class Nodding : Component
    {
        public required SceneObject Head { get; init; }
        protected override void Update() => Head.Turn = Engine.World.Turn(new(10 * MathF.Sin(4 * Time.Now), 0, 0));
    }
}
