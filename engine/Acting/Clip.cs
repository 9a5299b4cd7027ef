namespace Engine;

/// <summary>
/// A movement over time: poses, sizes, shapes, colours and switches of an object and what belongs to it. Moments are
/// calls on the way; one that is passed within a long frame still comes, once.
/// </summary>
public sealed class Clip(string name, float seconds, Action<SceneObject, float> pose) : IBound
{
    public string Name => name;
    public float Seconds => seconds;
    public bool Loops { get; init; }

    /// <summary>What can't be half done, as switches: left out while another clip is mixed in.</summary>
    public Action<SceneObject, float>? Switch { get; init; }

    /// <summary>In the order of their times.</summary>
    public List<(float Time, Action<SceneObject> Call)> Moments { get; private init; } = [];

    /// <summary>Puts the object as it is at this time.</summary>
    public void Pose(SceneObject target, float time)
    {
        pose(target, time);
        Switch?.Invoke(target, time);
    }

    internal void PoseOnly(SceneObject target, float time) => pose(target, time);

    /// <summary>Calls an operation of the object's components by name, as <see cref="SceneObject.Tell"/> does.</summary>
    public Clip At(float time, string operation, object? argument = null) =>
        At(time, target => target.Tell(operation, argument));

    public Clip At(float time, Action<SceneObject> call)
    {
        int after = Moments.FindIndex(moment => moment.Time > time);
        Moments.Insert(after < 0 ? Moments.Count : after, (time, call));
        return this;
    }

    /// <summary>Announces the moments on the way, forwards or backwards; in a loop times go on past the end. `isFirst`: also one right at `from`.</summary>
    internal void Pass(SceneObject target, float from, float to, bool loops, bool isFirst)
    {
        if (Moments.Count == 0 || seconds <= 0)
            return;
        float start = from - MathF.Floor(from / seconds) * seconds;
        for (int round = 0; round < (loops ? 2 : 1); round++) // what lies before the start comes after the end
            foreach (var (time, call) in Moments)
                if (
                    (!loops || time >= start == (round == 0))
                    && IsPassed((from - time) / seconds, (to - time) / seconds, loops, isFirst)
                )
                    Game.Current.Tell(new Moment { Call = call, Target = target });
    }

    /// <summary>Counted in rounds since the moment: a whole number lies on the way.</summary>
    private static bool IsPassed(float from, float to, bool loops, bool isFirst)
    {
        float last =
            !loops ? 0
            : to >= from ? MathF.Floor(to)
            : MathF.Ceiling(to);
        return to >= from ? last <= to && (last > from || (isFirst && last == from)) : last >= to && last < from;
    }

    object IBound.CopyFor(Copier copier) =>
        new Clip(name, seconds, copier.Follow(pose)!)
        {
            Loops = Loops,
            Switch = copier.Follow(Switch),
            Moments = [.. Moments.Select(moment => (moment.Time, copier.Follow(moment.Call)!))],
        };
}

/// <summary>Plays a single clip, once or round.</summary>
[Order(-10)]
public sealed class ClipPlayer : Component
{
    /// <summary>Again and again while it is switched on. `pose` learns which part of a round is over, from 0 to 1.</summary>
    public static ClipPlayer Round(float seconds, Action<float> pose) =>
        new()
        {
            Clip = new("round", seconds, (_, time) => pose(time / seconds)) { Loops = true },
            StartsAlone = true,
        };

    private const float LongestRun = 3600; // seconds: after some days single precision would add nothing any more

    private bool isFirst = true;

    public Clip? Clip { get; set; }
    public float Speed { get; set; } = 1;
    public bool Loops { get; set; }
    public bool StartsAlone { get; set; } // whenever it is switched on
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds. Setting it shows that moment at once, whether it plays or not.</summary>
    public float At
    {
        get;
        set
        {
            field = value;
            isFirst = true;
            if (Object is { IsActive: true })
                Show();
        }
    }

    /// <summary>From the beginning, or from the end if it runs backwards.</summary>
    public void Play(Clip? clip = null)
    {
        Clip = clip ?? Clip;
        IsPlaying = Clip != null;
        At = Speed < 0 ? Clip?.Seconds ?? 0 : 0;
    }

    /// <summary>Everything stays as it is.</summary>
    public void Stop() => IsPlaying = false;

    protected override void SwitchedOn()
    {
        if (StartsAlone)
            Play();
    }

    private protected override void Act()
    {
        if (!IsPlaying || Clip == null)
            return;
        bool loops = Loops || Clip.Loops,
            starts = isFirst;
        float from = At,
            to = starts ? from : from + Time.Delta * Speed;
        if (!loops)
            to = Math.Clamp(to, 0, Clip.Seconds);
        At = to;
        Clip.Pass(Object, from, to, loops, starts);
        if (loops && Math.Abs(to) > LongestRun)
            At = to % Clip.Seconds;
        isFirst = false;
        if (!loops && !starts && to == (Speed < 0 ? 0 : Clip.Seconds))
            IsPlaying = false;
    }

    private void Show()
    {
        if (Clip is not { Seconds: > 0 } clip)
            return;
        clip.Pose(
            Object,
            Loops || clip.Loops ? At - MathF.Floor(At / clip.Seconds) * clip.Seconds : Math.Clamp(At, 0, clip.Seconds)
        );
    }
}
