namespace Engine;

/// <summary>Everything that just moves. Movements go on while their object is off, and end silently with it.</summary>
public static class Tweens
{
    private static TweenList All => Game.Current.Tweens;

    public static Tween Value(
        float from,
        float to,
        float seconds,
        Action<float> update,
        Ease ease = default,
        Living? owner = null
    ) => Add(new(owner, seconds, ease, null, t => update(from + (to - from) * t)));

    public static Tween Value(
        Vector3 from,
        Vector3 to,
        float seconds,
        Action<Vector3> update,
        Ease ease = default,
        Living? owner = null
    ) => Add(new(owner, seconds, ease, null, t => update(from + (to - from) * t)));

    /// <summary>A delayed call on unscaled time, unless `scaled`. It survives switching off and ends with its owner.</summary>
    public static Tween Call(float seconds, Action action, Living? owner = null, bool scaled = false, int? id = null) =>
        Add(new Tween(owner, 0, default, null, null).With(delay: seconds, id: id, unscaled: !scaled, ended: action));

    /// <summary>It ends with its owner, calls and all.</summary>
    public static Sequence Sequence(Living? owner = null)
    {
        var sequence = new Sequence(owner);
        Add(sequence);
        return sequence;
    }

    public static void Stop(Living target, bool complete = false) =>
        All.Each(tween => tween.Target is { } owner && ReferenceEquals(owner, target), tween => tween.Stop(complete));

    public static void Stop(int id, bool complete = false) =>
        All.Each(tween => tween.Id == id, tween => tween.Stop(complete));

    public static void Pause(int id) => All.Each(tween => tween.Id == id, tween => tween.IsPaused = true);

    public static void Resume(int id) => All.Each(tween => tween.Id == id, tween => tween.IsPaused = false);

    public static void ResumeAll() => All.Each(_ => true, tween => tween.IsPaused = false);

    /// <summary>
    /// For movements of anything: `read` gives the value from which it begins, once it does; `apply` gets that and the eased
    /// share of the way.
    /// </summary>
    public static Tween Move<T>(Living? target, float seconds, Ease ease, Func<T> read, Action<T, float> apply)
        where T : struct
    {
        T from = default;
        return Add(new(target, seconds, ease, () => from = read(), part => apply(from, part)));
    }

    private static Tween Add(Tween tween)
    {
        All.Add(tween);
        return tween;
    }
}

internal sealed class TweenList
{
    private readonly List<Tween> tweens = [];

    public int Count => tweens.Count;

    public void Add(Tween tween) => tweens.Add(tween);

    public void Each(Func<Tween, bool> choice, Action<Tween> action)
    {
        for (int i = tweens.Count - 1; i >= 0; i--)
            if (i < tweens.Count)
                tweens[i].Each(choice, action);
    }

    /// <summary>What a callback starts here moves from the next frame on.</summary>
    public void Step(GameTime time)
    {
        int count = tweens.Count,
            kept = 0;
        for (int i = 0; i < count; i++)
            if (!tweens[i].IsPart && !tweens[i].HasEnded)
                tweens[i].Step(time);
        for (int i = 0; i < tweens.Count; i++)
            if (!tweens[i].IsPart && !tweens[i].HasEnded)
                tweens[kept++] = tweens[i];
        tweens.RemoveRange(kept, tweens.Count - kept);
    }
}
