using System.Runtime;
using System.Runtime.InteropServices;

namespace Kitchen.Testing;

/// <summary>Says why a frame took long: what the engine has noted, and what .NET did meanwhile.</summary>
public sealed unsafe class FrameWatch
{
    private const int ThreadTime = 3; // a clock of Linux
    private const int Told = 10;

    private readonly Game game;
    private readonly List<(string What, double Time)> efforts = [];
    private double own;
    private TimeSpan compiled,
        collected;

    public FrameWatch(Game game)
    {
        this.game = game;
        game.Noted = (what, time) => efforts.Add((what, time));
    }

    public void Begin()
    {
        efforts.Clear();
        (own, compiled, collected) = (
            OwnTime,
            JitInfo.GetCompilationTime(currentThread: true),
            GC.GetTotalPauseDuration()
        );
    }

    /// <summary>What the game's thread has computed since the frame began, in ms.</summary>
    public double Own => OwnTime - own;

    /// <summary>The greatest first; what lies within another one is told, too.</summary>
    public string Tell(double time)
    {
        var compiling = JitInfo.GetCompilationTime(currentThread: true) - compiled;
        var collecting = GC.GetTotalPauseDuration() - collected;
        return $"{time:0} ms at {game.Time.Now:0.0} s (own {Own:0}, compiling {compiling.TotalMilliseconds:0}, collecting {collecting.TotalMilliseconds:0}): "
            + string.Join(
                ", ",
                efforts.OrderByDescending(one => one.Time).Take(Told).Select(one => $"{one.What} {one.Time:0}")
            );
    }

    /// <summary>What this thread has computed, in ms. The rest it has waited: for the card, or for its turn on a busy machine.</summary>
    private static double OwnTime
    {
        get
        {
            long* time = stackalloc long[2];
            return OperatingSystem.IsLinux() && clock_gettime(ThreadTime, time) == 0
                ? time[0] * 1e3 + time[1] / 1e6
                : Environment.TickCount64;
        }
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, long* time);
}
