using System.Diagnostics;

namespace Engine;

/// <summary>Something that can make a frame long: `using (Effort.Of("model", name))`. It costs nothing while <see cref="Game.Noted"/> is empty.</summary>
internal readonly struct Effort : IDisposable
{
    private readonly Action<string, double>? noted;
    private readonly string kind;
    private readonly object? thing;
    private readonly long start;

    private Effort(Action<string, double> noted, string kind, object? thing) =>
        (this.noted, this.kind, this.thing, start) = (noted, kind, thing, Stopwatch.GetTimestamp());

    public static Effort Of(string kind, object? thing) =>
        Game.Running?.Noted is { } noted ? new(noted, kind, thing) : default;

    public void Dispose()
    {
        if (noted == null)
            return;
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (time >= Game.Notable)
            noted($"{kind} {(thing is string name ? name : thing?.GetType().Name)}", time);
    }
}

public sealed partial class Game
{
    public const double Notable = 1; // ms

    /// <summary>Hears what took long, with its time in ms. What lies within something else is told first and counts twice.</summary>
    public Action<string, double>? Noted { get; set; }
}
