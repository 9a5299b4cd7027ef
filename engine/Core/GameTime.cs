namespace Engine;

/// <summary>The clock of one game. All values stay the same within a frame.</summary>
public sealed class GameTime
{
    public const float FixedStep = 0.02f;
    public const float LongestFrame = 0.25f; // after a hitch the game goes on slowly, so no patience runs out

    internal double ScaledSeconds,
        RealSeconds; // exact: a float loses the milliseconds after some hours
    internal DateTime Start = DateTime.Now;
    internal float Due; // scaled time that no fixed step has covered yet
    internal double Since; // scaled; when the running routine's last pause was over: mostly a little before this frame

    public float Delta { get; internal set; }
    public float RealDelta { get; internal set; }
    public float Now => (float)ScaledSeconds;
    public float Real => (float)RealSeconds;
    public float Scale { get; set; } = 1; // 0: timers, waits, tweens, bodies and animators stand still
    public int Frame { get; internal set; }

    /// <summary>The calendar. It moves with the game's own clock; tests may set it.</summary>
    public DateTime Date
    {
        get => Start.AddSeconds(RealSeconds);
        set => Start = value.AddSeconds(-RealSeconds);
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = Math.Clamp(seconds, 0, LongestFrame);
        Delta = RealDelta * Math.Max(Scale, 0);
        RealSeconds += RealDelta;
        Since = ScaledSeconds += Delta;
        Due += Delta;
    }
}

/// <summary>The running game's clock, for code that isn't a component.</summary>
public static class Time
{
    public static float Delta => Game.Current.Time.Delta;
    public static float RealDelta => Game.Current.Time.RealDelta;
    public static float Now => Game.Current.Time.Now;
    public static float Real => Game.Current.Time.Real;
    public static int Frame => Game.Current.Time.Frame;
    public static DateTime Date => Game.Current.Time.Date;
    public static float Scale
    {
        get => Game.Current.Time.Scale;
        set => Game.Current.Time.Scale = value;
    }
}
