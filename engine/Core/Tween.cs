namespace Engine;

public enum Again
{
    Never,
    FromStart,
    ThereAndBack,
}

/// <summary>
/// A movement on its way. It reads its start value when it starts, after its delay. A routine may wait for it: it goes on
/// when the movement has ended or was stopped.
/// </summary>
public class Tween : Wait
{
    private readonly Action? begin;
    private readonly Action<float>? apply;
    private float elapsed,
        delay;
    private bool hasBegun,
        isUnscaled;
    private int rounds = 1;
    private Again again;
    private Action? started,
        updated,
        ended;
    private double clock;

    /// <summary>`apply` gets the eased share of the way.</summary>
    internal Tween(Living? target, float seconds, Ease ease, Action? begin, Action<float>? apply)
    {
        (Target, Length, Curve, this.begin, this.apply) = (target, Math.Max(seconds, 0), ease, begin, apply);
        clock = Game.Current.Time.ScaledSeconds;
    }

    public Living? Target { get; }
    public float Length { get; private protected set; }
    public int? Id { get; private set; }
    public bool HasEnded { get; private set; }
    protected internal override bool IsOver => HasEnded;
    internal bool IsPaused { get; set; }
    internal bool IsPart { get; set; } // a sequence moves it on
    internal Ease Curve { get; }
    private protected float Way => elapsed - delay; // seconds since it began
    internal float Total => rounds == int.MaxValue ? float.PositiveInfinity : delay + Length * rounds;
    private protected virtual bool IsTargetGone => Target is { IsDestroyed: true };

    /// <summary>`rounds`: how often in all where `loop` is set, 0 for ever.</summary>
    public Tween With(
        float delay = 0,
        int? id = null,
        Again loop = Again.Never,
        int rounds = 0,
        bool unscaled = false,
        Action? started = null,
        Action? updated = null,
        Action? ended = null
    )
    {
        this.delay = delay;
        Id = id;
        again = loop;
        this.rounds =
            loop == Again.Never ? 1
            : rounds == 0 ? int.MaxValue
            : rounds;
        if (unscaled != isUnscaled)
            clock = unscaled ? Game.Current.Time.RealSeconds : Game.Current.Time.ScaledSeconds;
        isUnscaled = unscaled;
        (this.started, this.updated, this.ended) = (started, updated, ended);
        return this;
    }

    /// <summary>Leaves things where they are, without `ended`; `complete` jumps to the end with it.</summary>
    public void Stop(bool complete = false)
    {
        if (HasEnded)
            return;
        HasEnded = true;
        if (!complete || IsTargetGone)
            return;
        Begin();
        if (Safely.Call(() => Apply(LastShare)))
            ended.Tell();
    }

    internal virtual void Each(Func<Tween, bool> choice, Action<Tween> action)
    {
        if (!HasEnded && choice(this))
            action(this);
    }

    internal void Step(GameTime time)
    {
        double now = isUnscaled ? time.RealSeconds : time.ScaledSeconds;
        float passed = (float)(now - clock);
        clock = now;
        if (!IsPaused)
            GoTo(elapsed + passed);
    }

    /// <summary>`seconds` since it was started, its delay included.</summary>
    internal void GoTo(float seconds)
    {
        if (HasEnded)
            return;
        if (IsTargetGone)
        {
            HasEnded = true;
            return;
        }
        elapsed = seconds;
        float way = elapsed - delay + 1e-6f; // sums of frames fall short by a hair
        if (way < 0)
            return;
        Begin();
        if (HasEnded)
            return;
        bool isDone = Length == 0 || (rounds != int.MaxValue && way >= Length * rounds);
        float share = isDone ? LastShare : Share(way / Length);
        try
        {
            Apply(share);
            updated?.Invoke();
        }
        catch (Exception error)
        {
            HasEnded = true; // it would only fail again
            Log.Escaped(error);
            return;
        }
        if (!isDone || HasEnded)
            return;
        HasEnded = true;
        ended.Tell();
    }

    private protected virtual void Apply(float share) => apply?.Invoke(Curve.At(share));

    private float LastShare => again == Again.ThereAndBack && rounds % 2 == 0 ? 0 : 1;

    private float Share(float turns)
    {
        int round = (int)turns;
        float share = turns - round;
        return again == Again.ThereAndBack && round % 2 == 1 ? 1 - share : share;
    }

    private void Begin()
    {
        if (hasBegun)
            return;
        hasBegun = true;
        if (Safely.Call(() => begin?.Invoke()))
            started.Tell();
        else
            HasEnded = true;
    }
}

/// <summary>Movements one after the other or side by side, each exactly at its time however long the frames are. It runs once.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(float Start, Tween Part)> parts = [];
    private float last;

    internal Sequence(Living? owner)
        : base(owner, 0, Ease.Linear, null, null) { }

    public Sequence Then(Tween part) => Add(part, Length);

    public Sequence Together(Tween part) => Add(part, last);

    public Sequence Call(Action action) => Add(new Tween(null, 0, Ease.Linear, action, null), Length);

    public Sequence Pause(float seconds)
    {
        Length += seconds;
        return this;
    }

    private Sequence Add(Tween part, float start)
    {
        part.IsPart = true;
        last = start;
        parts.Add((start, part));
        Length = Math.Max(Length, start + part.Total);
        return this;
    }

    internal override void Each(Func<Tween, bool> choice, Action<Tween> action)
    {
        base.Each(choice, action);
        if (HasEnded)
            return;
        foreach (var (_, part) in parts)
            part.Each(choice, action);
    }

    private protected override void Apply(float share)
    {
        float time = share == 1 ? float.PositiveInfinity : Way; // at the end nothing falls short by a hair
        foreach (var (start, part) in parts)
            if (time >= start)
                part.GoTo(time - start);
    }
}
