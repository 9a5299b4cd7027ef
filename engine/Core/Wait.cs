namespace Engine;

/// <summary>What a routine can wait for. Asked once a frame, from the frame after on.</summary>
public abstract class Wait
{
    public static Wait FixedStep { get; } = new Moment();
    public static Wait EndOfFrame { get; } = new Moment();

    protected internal abstract bool IsOver { get; }

    /// <summary>On scaled time; 0 or less is one frame. One pause after the other: slow frames don't add up.</summary>
    public static Wait Seconds(float seconds) => new Pause(seconds);

    public static Wait RealSeconds(float seconds) => new RealPause(seconds);

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    /// <summary>The routine that waits stood still for this long.</summary>
    internal virtual void Postpone(float seconds) { }

    /// <summary>On scaled time, if it knows.</summary>
    internal virtual double? End => null;

    private sealed class Moment : Wait // the game knows the two of them and asks at their time
    {
        protected internal override bool IsOver => true;
    }

    private sealed class Condition(Func<bool> condition) : Wait
    {
        protected internal override bool IsOver => condition();
    }

    private sealed class Pause(float seconds) : Wait
    {
        private readonly GameTime time = Game.Current.Time;
        private double end = Game.Current.Time.Since + seconds;

        internal override double? End => end;
        protected internal override bool IsOver => time.ScaledSeconds >= end - 1e-6; // sums of frames fall short by a hair

        internal override void Postpone(float seconds) => end += seconds;
    }

    private sealed class RealPause(float seconds) : Wait
    {
        private readonly GameTime time = Game.Current.Time;
        private readonly double end = Game.Current.Time.RealSeconds + seconds - 1e-6;

        protected internal override bool IsOver => time.RealSeconds >= end;
    }
}
