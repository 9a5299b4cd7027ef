namespace Kitchen.Blocks.Paths;

/// <summary>A path as a row of points, taken from a curve before the first frame.</summary>
public sealed class Waypoints : Component
{
    public BezierCurve? curve { get; set; }
    public int resolution { get; init; } = 30;
    public Vector3[] points { get; private set; } = [];

    private float length;
    private bool dirty;

    protected override void FirstFrame()
    {
        BakeWayPoints();
        curve = null;
    }

    public void BakeWayPoints()
    {
        if (curve == null)
        {
            Log.Error("no curve.");
            return;
        }
        points = new Vector3[resolution];
        for (int i = 0; i < resolution; i++)
            points[i] = curve.GetVector((float)i / resolution);
        dirty = true;
    }

    public float EstimatedLength()
    {
        if (!dirty)
            return length;
        dirty = false;
        length = 0;
        for (int i = 1; i < points.Length; i++)
            length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }
}
