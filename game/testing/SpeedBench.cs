using System.Diagnostics;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Testing;

/// <summary>How long things take, one row each, to compare two versions on the same machine.</summary>
public sealed class SpeedBench(TextWriter table)
{
    private const int Starts = 5;
    private const int Frames = 240;
    private const int Cuts = 60;
    private const float Hitch = 3; // so many full pictures long, a frame is felt
    private const double Jerk = 20; // ms of the game's own computing that are worth a look
    private const string FullHouse = "guests"; // the fullest picture of the game: four guests, five dishes

    /// <summary>All of them, or the frames of the named scenes. A dish's frames are compared with those of a full house.</summary>
    public void Measure(string[] scenes, DishesType[]? dishes = null, bool areHitches = false)
    {
        if (scenes.Length == 0)
            scenes = [FullHouse, .. Scenes.Names.Where(name => name != "").Order()];
        if (dishes == null)
            MeasureStarts();
        WarmUp.Everything(); // as the game has done by then
        using (var desktop = new Desktop("bench", new(1280, 720), isHidden: true))
        {
            desktop.Painter.Show(areHitches ? new(320, 180) : new(1280, 720));
            using var view = new View(desktop.Painter);
            double usual = 0; // ms for a full picture
            foreach (string scene in dishes == null ? scenes : [FullHouse])
                usual = Measure(scene, desktop.Painter, view);
            foreach (var dish in dishes ?? [])
                new DishBench(table, desktop.Painter, view, areHitches ? Jerk : Hitch * usual, areHitches).Measure(
                    dish
                );
        }
        if (dishes != null)
            return;
        MeasureCuts();
        MeasureFall();
        MeasurePan();
    }

    private void Row(string name, List<double> values, string unit = " ms")
    {
        values.Sort();
        table.WriteLine($"{name} {values[values.Count / 2]:0.##}{unit}");
    }

    // ---- from the command to the first picture

    private void MeasureStarts()
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName; // the player's own stays untouched
        var starts = new List<double>();
        var empties = new List<double>();
        for (int i = 0; i < Starts; i++)
        {
            empties.Add(Start("--stopwatch empty --scene loading"));
            starts.Add(Start("--stopwatch scene --scene 欢迎界面"));
        }
        Directory.Delete(folder, recursive: true);
        Row("start", starts);
        Row("empty", empties);

        double Start(string words)
        {
            using var game = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!, $"--window 1280x720 --folder {folder} {words}")
                {
                    RedirectStandardOutput = true,
                    RedirectStandardError = true,
                }
            )!;
            game.BeginErrorReadLine(); // it says much about missing sound devices
            string last = game.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1];
            return double.TryParse(last, out double time)
                ? time
                : throw new InvalidOperationException($"The game didn't start: {last}");
        }
    }

    // ---- frames

    /// <summary>Answers the ms of a picture.</summary>
    private double Measure(string scene, Painter painter, View view)
    {
        using var game = new Game(new() { IsVirtual = true, Seed = 1 });
        if (scene == FullHouse)
            Fill(Scenes.Active);
        else
            Scenes.Load(scene);

        List<double> updates = new(Frames),
            draws = new(Frames),
            works = new(Frames),
            bytes = new(Frames);
        long middle = 0;
        var worked = TimeSpan.Zero;
        Action draw = () =>
        {
            (middle, worked) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            view.Draw();
            painter.Finish();
        };
        for (int i = 0; i < Frames; i++)
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread(),
                start = Stopwatch.GetTimestamp();
            game.Frame(1 / 60f, draw);
            var end = Stopwatch.GetTimestamp();
            if (i < Frames / 4)
                continue; // everything has been sent and compiled by then
            updates.Add(Stopwatch.GetElapsedTime(start, middle).TotalMilliseconds);
            draws.Add(Stopwatch.GetElapsedTime(middle, end).TotalMilliseconds);
            works.Add((Environment.CpuUsage.TotalTime - worked).TotalMilliseconds);
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        Row($"update {scene}", updates);
        Row($"draw {scene}", draws);
        Row($"work {scene}", works);
        Row($"bytes {scene}", bytes, "");
        return draws[draws.Count / 2];
    }

    private static void Fill(Scene scene)
    {
        var set = scene.Add(Art.Place("restaurant"));
        var lens = set["camera_restaurant"].Get<Camera>()!;
        lens.IsOn = lens.IsMain = true;
        set.Add(new Daylight { ShadowMiddle = new(0, 0.3f, 0) });
        (string Guest, string Action, string Mark)[] guests =
        [
            ("bear", "eat", "seat_0"),
            ("hippo", "order", "seat_1"),
            ("hedgehog", "idle", "seat_2"),
            ("nuka", "walk", "walk_1_2"),
        ];
        foreach (var (name, action, mark) in guests)
        {
            var guest = scene.Add(Cast.Place(name));
            guest.Pose = set[mark].Place with { Scale = new(0.3f) };
            guest.Get<Animator>()!.Trigger(action);
        }
        string[] dishes = ["TianTianQuan", "chaodan", "shaokao", "ChaoFan", "yidalimian"];
        for (int i = 0; i < dishes.Length; i++)
            scene.Add(Art.Place("dishes/" + dishes[i])).Pose = set[$"plate_{i}"].Place with { Scale = new(0.3f) };
    }

    // ---- food

    private void MeasureCuts()
    {
        using var game = new Game(new() { IsVirtual = true });
        var times = new List<double>();
        for (int i = 0; i < Cuts; i++)
        {
            var tomato = Scenes.Active.Add(Art.Place("tomato/tomato"));
            long start = Stopwatch.GetTimestamp();
            Cutting.Cut(tomato, new(Vector3.UnitX, 0.0001f * i));
            if (i >= Cuts / 4)
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Row("cut", times);
    }

    /// <summary>A hundred cubes of tomato fall on a board.</summary>
    private void MeasureFall()
    {
        using var game = new Game(new() { IsVirtual = true, Seed = 1 });
        SceneObject.Create("board").Add(new BoxCollider { Size = new(2, 0.1f, 2), Middle = new(0, -0.05f, 0) });
        for (int i = 0; i < 100; i++)
        {
            var cube = SceneObject.Create("cube");
            cube.At = new(i % 5 * 0.03f, 0.03f + i / 25 * 0.03f, i / 5 % 5 * 0.03f);
            cube.Angles = new(7 * i, 13 * i, 0);
            cube.Add(new BoxCollider { Size = new(0.025f) });
            cube.Add(new Body());
        }
        var times = new List<double>();
        for (int i = 0; i < 50; i++)
        {
            long start = Stopwatch.GetTimestamp();
            game.Frame(GameTime.FixedStep);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Row("settle", times);
    }

    /// <summary>Sixty pieces of tomato hop in a hot pan.</summary>
    private void MeasurePan()
    {
        using var game = new Game(new() { IsVirtual = true, Seed = 1 });
        Scenes.Active.Add(PanShape.Walls());
        for (int i = 0; i < 60; i++)
        {
            var piece = Scenes.Active.Add(Art.Place("tomato_pieces/tomato_piece_0").AsFood("tomato"));
            piece.At = new(0.1f * MathF.Sin(i), 0.1f + 0.01f * i, 0.1f * MathF.Cos(i));
            piece.Add<StirFryFoodShake>().stirfryRandomForceSwitch = true;
        }
        List<double> times = [],
            bytes = [];
        for (int i = 0; i < Frames; i++)
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread(),
                start = Stopwatch.GetTimestamp();
            game.Frame(GameTime.FixedStep);
            if (i < Frames / 2)
                continue; // they have come to lie on each other
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        Row("pan", times);
        Row("bytes pan", bytes, "");
    }
}
