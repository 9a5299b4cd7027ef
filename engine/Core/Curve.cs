namespace Engine;

/// <summary>A value over time through keys with a slope on both sides; held before the first and after the last key.</summary>
public sealed class Curve
{
    public record struct Key(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

    private readonly List<Key> keys;

    public Curve(params Key[] keys) => this.keys = [.. keys.OrderBy(key => key.Time)];

    public static Curve Linear(float from = 0, float to = 1) =>
        new(new(0, from, to - from, to - from), new(1, to, to - from, to - from));

    public static Curve Smooth(float from = 0, float to = 1) => new(new(0, from), new(1, to));

    /// <summary>Smooth slopes through these points.</summary>
    public static Curve Through(params (float Time, float Value)[] points)
    {
        var curve = new Curve([.. points.Select(point => new Key(point.Time, point.Value))]);
        for (int i = 0; i < curve.keys.Count; i++)
        {
            var (before, after) = (curve.keys[Math.Max(i - 1, 0)], curve.keys[Math.Min(i + 1, curve.keys.Count - 1)]);
            float slope = after.Time == before.Time ? 0 : (after.Value - before.Value) / (after.Time - before.Time);
            curve.keys[i] = curve.keys[i] with { SlopeIn = slope, SlopeOut = slope };
        }
        return curve;
    }

    public int Count => keys.Count;
    public float Length => keys.Count == 0 ? 0 : keys[^1].Time;
    public Key this[int index]
    {
        get => keys[index];
        set => keys[index] = value;
    }

    public void Add(Key key) =>
        keys.Insert(keys.FindIndex(k => k.Time > key.Time) is >= 0 and var at ? at : keys.Count, key);

    public void RemoveAt(int index) => keys.RemoveAt(index);

    public float At(float time)
    {
        if (keys.Count == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        int next = 1;
        while (keys[next].Time <= time)
            next++;
        var (a, b) = (keys[next - 1], keys[next]);
        if (float.IsInfinity(a.SlopeOut) || float.IsInfinity(b.SlopeIn))
            return a.Value; // a step
        float length = b.Time - a.Time,
            t = (time - a.Time) / length,
            t2 = t * t,
            t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value
            + (t3 - 2 * t2 + t) * length * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value
            + (t3 - t2) * length * b.SlopeIn;
    }
}
