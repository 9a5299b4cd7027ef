using System.Diagnostics;
using System.Globalization;

namespace Kitchen.Testing;

/// <summary>
/// bench wild HOURS [SEED] [DAY]: so many hours of <see cref="WildDay"/>s on the virtual clock, each DAY hours long (1) and with
/// the next seed. bench kills TIMES [SEED]: a day in a process of its own ends in the middle of anything, and the next one goes
/// on in the same folder.
/// </summary>
public static class WildBench
{
    private const int SideBySide = 3;
    private const int Hour = 3600; // seconds
    private const double LongestLife = 30; // seconds of the real clock

    private static readonly Lock turn = new();

    public static int Run(string[] words, TextWriter table)
    {
        double Number(int word, double otherwise) =>
            words.Length > word ? double.Parse(words[word], CultureInfo.InvariantCulture) : otherwise;
        int seed = (int)Number(2, 1);
        return words[0] switch
        {
            "wild" => PlayDays(Number(1, 1), seed, Number(3, 1), table),
            "kills" => Kill((int)Number(1, 10), seed, table),
            "look" => Look((int)Number(1, 1), Number(2, 0), Number(3, 1), table),
            _ => Live(words[1], seed, table),
        };
    }

    private static void Say(TextWriter table, string line)
    {
        lock (turn)
        {
            table.WriteLine(line);
            table.Flush();
        }
    }

    private static int PlayDays(double hours, int first, double length, TextWriter table)
    {
        int days = Math.Max(1, (int)Math.Ceiling(hours / length)),
            dishes = 0,
            troubles = 0;
        Parallel.For(
            0,
            days,
            new() { MaxDegreeOfParallelism = SideBySide },
            number =>
            {
                string folder = Directory.CreateTempSubdirectory("wild").FullName;
                using (
                    var day = new WildDay(first + number, folder, line => Say(table, line)) { FindsSlowFrames = true }
                )
                {
                    for (double left = Math.Min(length, hours); left > 0; left--)
                    {
                        day.Play(Math.Min(left, 1) * Hour);
                        Say(
                            table,
                            $"day {first + number}: {day.Seconds / Hour:0.0} hours, {day.Dishes} dishes, {day.Troubles} troubles. {day.Living}"
                        );
                    }
                    Interlocked.Add(ref dishes, day.Dishes);
                    Interlocked.Add(ref troubles, day.Troubles);
                }
                Directory.Delete(folder, recursive: true);
            }
        );
        Say(table, $"{hours} hours, {dishes} dishes, {troubles} troubles");
        return troubles == 0 ? 0 : 1;
    }

    /// <summary>Twelve pictures of a day, from this second on.</summary>
    private static int Look(int seed, double from, double pause, TextWriter table)
    {
        const int Pictures = 12;
        string folder = Directory.CreateTempSubdirectory("look").FullName;
        using var desktop = new Desktop("look", Desktop.Usual, isHidden: true);
        using var view = new View(desktop.Painter);
        using var sheets = new ContactSheets(desktop.Painter, $"day-{seed}.png");
        int count = 0;
        using (var day = new WildDay(seed, folder, line => Say(table, line)))
        {
            day.Played = () =>
            {
                if (day.Draw != null)
                {
                    sheets.Add();
                    count++;
                }
                bool isTime = count < Pictures && day.Seconds >= from + count * pause;
                if (isTime)
                    desktop.Painter.Show(Window.Size);
                day.Draw = isTime ? view.Draw : null;
            };
            while (count < Pictures)
                day.Play(1);
        }
        sheets.Finish();
        Directory.Delete(folder, recursive: true);
        Say(table, string.Join(' ', sheets.Paths));
        return 0;
    }

    // ---- kills

    /// <summary>What a life writes down after each frame that was saved: the next one must have as much.</summary>
    private const string Reached = "reached.txt";

    private static int Kill(int times, int first, TextWriter table)
    {
        var places = new SortedDictionary<string, int>();
        int troubles = 0;
        Parallel.For(
            0,
            SideBySide,
            new() { MaxDegreeOfParallelism = SideBySide },
            row =>
            {
                string folder = Directory.CreateTempSubdirectory("kills").FullName;
                for (int i = row; i < times; i += SideBySide)
                {
                    string place = LiveUntilKilled(folder, first + i, Complain);
                    lock (turn)
                        places[place] = places.GetValueOrDefault(place) + 1;
                }
                var files = new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories);
                Say(table, $"left: {string.Join(", ", files.Select(file => file.Name))}");
                Directory.Delete(folder, recursive: true);
            }
        );
        foreach (var (place, count) in places)
            table.WriteLine($"{count} in {place}");
        table.WriteLine($"{times} kills in {places.Count} places, {troubles} troubles");
        return troubles == 0 ? 0 : 1;

        void Complain(string trouble)
        {
            Interlocked.Increment(ref troubles);
            Say(table, trouble);
        }
    }

    /// <summary>Answers where the child was.</summary>
    private static string LiveUntilKilled(string folder, int seed, Action<string> complain)
    {
        using var life = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, ["bench", "life", folder, $"{seed}"])
            {
                RedirectStandardOutput = true,
            }
        )!;
        life.OutputDataReceived += (_, line) =>
        {
            if (line.Data != null)
                complain(line.Data);
        };
        life.BeginOutputReadLine();
        life.WaitForExit(TimeSpan.FromSeconds(0.6 + LongestLife * new Random(seed).NextDouble()));
        life.Kill();
        life.WaitForExit();
        string notes = Path.Combine(folder, Reached);
        return File.Exists(notes) ? File.ReadAllText(notes).Split('\n')[^1] : "start";
    }

    /// <summary>Until somebody ends it.</summary>
    private static int Live(string folder, int seed, TextWriter table)
    {
        string notes = Path.Combine(folder, Reached);
        int before = File.Exists(notes)
            ? int.Parse(File.ReadAllText(notes).Split('\n')[0], CultureInfo.InvariantCulture)
            : 0;
        using var day = new WildDay(seed, Path.Combine(folder, "own"), line => Say(table, line), isVirtual: false)
        {
            Spells = seed % 3,
        };
        if (WildDay.Worth < before)
            Say(table, $"life {seed}: {before - WildDay.Worth} coins of {before} are lost");
        string last = "";
        int beat = 0;
        day.Played = () =>
        {
            if (seed % 2 == 0)
                Saved.Set("beat", beat++); // half of them save all the time, to be killed while they do
            string now = $"{WildDay.Worth}\n{day.Place}";
            if (now == last)
                return;
            File.WriteAllText(notes + ".new", last = now);
            File.Move(notes + ".new", notes, overwrite: true);
        };
        day.Play(double.MaxValue);
        return 0;
    }
}
