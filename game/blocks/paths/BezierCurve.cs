namespace Tarnix;

/// <summary>Samples for each unit of length.</summary>
public enum ResFactor
{
    VeryPoor = 3,
    Poor = 5,
    Normal = 10,
    High = 20,
    VeryHigh = 30,
}

/// <summary>`None`: the node has no handles.</summary>
public enum ConnectionType
{
    None,
    Linked,
    UnLinked,
}

/// <summary>
/// A path through nodes. Halfway in time is halfway in length from node to node; between two nodes the point moves at the
/// curve's own speed.
/// </summary>
public sealed class BezierCurve : Component
{
    private const float Hair = 0.005f; // sums of lengths fall short by a little

    /// <summary>Handles are relative to `origin`: 0 comes in, 1 goes out.</summary>
    public sealed class BezierCurveNode
    {
        public ConnectionType type { get; set; }
        public Vector3 origin { get; set; }
        public Vector3 handle0 { get; set; }
        public Vector3 handle1 { get; set; }
    }

    private readonly Vector3[] cacheVectors = new Vector3[4];
    private float[]? cachedLengths; // of each stretch, then of all
    private LinearModeData?[]? linearMappedPoints;
    private bool dirty;

    /// <summary>At this share of the length the curve has got so far.</summary>
    private readonly record struct LinearModeData(float time, float mappedTime);

    public List<BezierCurveNode> nodes { get; init; } = [];

    /// <summary>Whether its object turns and sizes the path; its place always counts.</summary>
    public bool ApplyRootTransform { get; set; } = true;
    public ResFactor ResolutionFactor
    {
        get;
        set => (field, dirty) = (value, true);
    } = ResFactor.Normal;
    public bool IsClosedLoop
    {
        get;
        set => (field, dirty) = (value, true);
    }
    public int CustomLinearModeRes
    {
        get;
        set => (field, dirty) = (value, true);
    }

    public int NodeCount => nodes.Count;
    public BezierCurveNode this[int n] => nodes[n];

    public int IndexOf(BezierCurveNode node) => nodes.IndexOf(node);

    public float CurveLength
    {
        get
        {
            UpdateCurveDataIfNecessary();
            return cachedLengths![^1];
        }
    }

    /// <summary>
    /// A soft path through points; on an object at the world's middle they are places in the world. Handles are as long as
    /// their own stretch asks, so that nobody dashes along a long one after a short one.
    /// </summary>
    public static BezierCurve Through(params IReadOnlyList<Vector3> points)
    {
        var curve = new BezierCurve();
        for (int i = 0; i < points.Count; i++)
        {
            Vector3 before = points[Math.Max(i - 1, 0)],
                after = points[Math.Min(i + 1, points.Count - 1)];
            var along = before == after ? Vector3.Zero : Vector3.Normalize(after - before);
            curve.AddNode(
                new()
                {
                    type = ConnectionType.Linked,
                    origin = points[i],
                    handle0 = -along * Vector3.Distance(before, points[i]) / 3,
                    handle1 = along * Vector3.Distance(points[i], after) / 3,
                }
            );
        }
        return curve;
    }

    protected override void Created() => UpdateCurveDataIfNecessary();

    public BezierCurveNode AddNode(BezierCurveNode? node = null)
    {
        nodes.Add(node ??= new());
        dirty = true;
        return node;
    }

    public void RemoveNode(BezierCurveNode node) => RemoveNode(IndexOf(node));

    public void RemoveNode(int index)
    {
        nodes.RemoveAt(index);
        dirty = true;
    }

    // ---- where the path goes

    /// <summary>The point in the world at a part of the way, 0 to 1. A closed path goes round.</summary>
    public Vector3 GetVector(float t)
    {
        if (nodes.Count < 2 || CurveLength == 0)
            return Object.WorldAt;
        float way = Inside(t) * CurveLength,
            walked = 0;
        for (int i = 0; i < cachedLengths!.Length - 1; i++)
        {
            float length = cachedLengths[i];
            if (way <= walked + length + Hair)
            {
                int count = GetVectorsBetweenNodes(cacheVectors, nodes[i], nodes[(i + 1) % nodes.Count]);
                float part = length > 0 ? (way - walked) / length : 0; // two nodes may lie at one place
                return ActualPositionByNodeOrigin(GetCurvedVector(cacheVectors, count, part));
            }
            walked += length;
        }
        return Object.WorldAt;
    }

    /// <summary>The same at an even speed all the way.</summary>
    public Vector3 GetVectorLinearMode(float t)
    {
        if (nodes.Count < 2 || CurveLength == 0)
            return Object.WorldAt;
        if (linearMappedPoints == null)
            UpdateLinearData();
        t = Inside(t);
        return GetVector(t is 0 or 1 ? t : Mapped(t));
    }

    public Vector3 ActualPositionByNodeOrigin(Vector3 origin) => Vector3.Transform(origin, GetCurveMatrix());

    public Matrix4x4 GetCurveMatrix() =>
        ApplyRootTransform ? Object.Place.Matrix : Matrix4x4.CreateTranslation(Object.WorldAt);

    private float Inside(float t)
    {
        if (!IsClosedLoop)
            return Math.Clamp(t, 0, 1);
        while (t < 0)
            t++;
        while (t > 1)
            t--;
        return t;
    }

    private float Mapped(float t)
    {
        LinearModeData? last = null;
        foreach (var point in linearMappedPoints!)
        {
            if (point == null)
                continue;
            if (last is { } before && before.time <= t && point.Value.time > t)
                return before.mappedTime;
            last = point;
        }
        return t;
    }

    // ---- lengths

    public void UpdateCurveDataIfNecessary()
    {
        if (cachedLengths == null || dirty)
            UpdateCurveData();
    }

    /// <summary>Call it after moving a node.</summary>
    public void UpdateCurveData()
    {
        if (nodes.Count < 2)
        {
            cachedLengths = [0];
            return;
        }
        int count = GetCachedLength();
        if (cachedLengths?.Length != count)
            cachedLengths = new float[count];
        cachedLengths[^1] = 0;
        for (int i = 0; i < count - 1; i++)
            cachedLengths[^1] += cachedLengths[i] = GetLengthBetweenNodes(
                nodes[i],
                nodes[(i + 1) % nodes.Count],
                ResolutionFactor
            );
        dirty = false;
        if (linearMappedPoints != null)
            UpdateLinearData();
    }

    public void UpdateLinearData()
    {
        float total = CurveLength;
        int cells = CustomLinearModeRes > 0 ? CustomLinearModeRes : (int)(total * (int)ResolutionFactor);
        linearMappedPoints = new LinearModeData?[cells];
        int samples = 4 * cells;
        float step = total / cells,
            walked = 0;
        var last = GetVector(0);
        for (int i = 1; i < samples; i++)
        {
            float t = (float)i / samples;
            var point = GetVector(t);
            walked += Vector3.Distance(last, point);
            last = point;
            int cell = (int)(walked / step);
            if (cell < cells)
                linearMappedPoints[cell] ??= new(walked / total, t);
        }
    }

    /// <summary>At another density; what is known of the path stays.</summary>
    public float CalculateCurveLength(ResFactor res)
    {
        float length = 0;
        for (int i = 0; i < GetCachedLength() - 1 && nodes.Count > 1; i++)
            length += GetLengthBetweenNodes(nodes[i], nodes[(i + 1) % nodes.Count], res);
        return length;
    }

    private int GetCachedLength() => IsClosedLoop ? nodes.Count + 1 : nodes.Count;

    // ---- the sums behind it

    /// <summary>The points that draw the stretch from a to b: two for a straight line, up to four.</summary>
    public static int GetVectorsBetweenNodes(Vector3[] vecs, BezierCurveNode a, BezierCurveNode b)
    {
        if (vecs.Length < 4)
            throw new ArgumentException("the vecs's length must exactly equals 4");
        int count = 0;
        vecs[count++] = a.origin;
        if (a.type != ConnectionType.None)
            vecs[count++] = a.origin + a.handle1;
        if (b.type != ConnectionType.None)
            vecs[count++] = b.origin + b.handle0;
        vecs[count++] = b.origin;
        return count;
    }

    public static Vector3 GetCurvedVector(Vector3[] vecs, int count, float time)
    {
        int n = count - 1;
        float t = Math.Clamp(time, 0, 1);
        var point = Vector3.Zero;
        for (int i = 0; i <= n; i++)
            point += vecs[i] * CalcBezier(1, n, i, t);
        return point;
    }

    public static float GetLengthBetweenNodes(BezierCurveNode a, BezierCurveNode b, ResFactor res)
    {
        var vecs = new Vector3[4];
        int count = GetVectorsBetweenNodes(vecs, a, b),
            pieces = GetResolution(vecs, count, (int)res);
        float length = 0;
        for (int i = 1; i <= pieces; i++)
            length += Vector3.Distance(
                GetCurvedVector(vecs, count, (i - 1f) / pieces),
                GetCurvedVector(vecs, count, (float)i / pieces)
            );
        return length;
    }

    public static int GetResolution(Vector3[] vecs, int count, int factor)
    {
        float length = 0;
        for (int i = 1; i < count; i++)
            length += Vector3.Distance(vecs[i - 1], vecs[i]);
        return (int)(length * factor);
    }

    public static float CalcBezier(float f, int n, int i, float t) =>
        Binominal(n, i) * f * MathF.Pow(1 - t, n - i) * MathF.Pow(t, i);

    public static int Binominal(int n, int k)
    {
        if (n < 0)
            throw new ArgumentException("n");
        if (n < k)
            throw new ArgumentException("k");
        return Factorial(n, Math.Max(k, n - k)) / Factorial(Math.Min(k, n - k), 1);
    }

    /// <summary>n × (n - 1) × ... down to cut + 1.</summary>
    public static int Factorial(int n, int cut = 1)
    {
        if (n == 0 || n == cut)
            return 1;
        if (n < cut)
            throw new ArgumentException("cut");
        int product = 1;
        for (int i = n; i > Math.Max(cut, 1); i--)
            product *= i;
        return product;
    }
}
