/*
 * Measures a run and logs its length in seconds. Start counts from zero, even in the middle of a
 * run; Pause and Resume leave time out, and Stop or Dispose ends the run. Pause, Resume and Stop
 * throw unless Start came first.
 */
using System.Diagnostics;

namespace Kelvo.Zanbo;

/// <summary>Tells in the log how long something took: `using (new RealtimeStopwatch("the harbour", true))`.</summary>
public class RealtimeStopwatch : IDisposable
{
    private readonly string _desc;
    private readonly Stopwatch _time = new();

    public RealtimeStopwatch(string desc, bool startImmediately)
    {
        _desc = desc;
        if (startImmediately)
            Start();
    }

    public bool Paused { get; private set; }
    /// <summary>
    /// Stays true during a pause, so Resume passes Check and Dispose still reports a paused run.
    /// </summary>
    public bool IsRunning { get; private set; }

    /// <summary>Still running, it shows its result.</summary>
    public virtual void Dispose()
    {
        // Stop throws when nothing runs, so a Dispose after Stop must not call it.
        if (IsRunning)
            Stop(displayResult: true);
        GC.SuppressFinalize(this);
    }

    public virtual void Start()
    {
        (IsRunning, Paused) = (true, false);
        _time.Restart();
    }

    public virtual void Pause()
    {
        Check();
        Paused = true;
        _time.Stop();
    }

    public virtual void Resume()
    {
        Check();
        Paused = false;
        _time.Start();
    }

    public virtual void Stop(bool displayResult)
    {
        Check();
        _time.Stop();
        (IsRunning, Paused) = (false, false);
        // Comes before Reset, which would make the result zero.
        if (displayResult)
            DisplayResult();
        _time.Reset();
    }

    public virtual void DisplayResult() => ULog.Info($"{_desc}\ntook: {_time.Elapsed.TotalSeconds:F4} seconds.");

    private void Check()
    {
        if (!IsRunning)
            throw new InvalidOperationException("Stopwatch is not Started yet!");
    }
}
