namespace Kitchen.Blocks.Paths;

/// <summary>Walks along a path at a steady pace and looks where it goes.</summary>
public class PathFollower : Component
{
    public required Waypoints path { get; init; }
    public float moveSpd { get; init; }
    public float turningSpd { get; init; }

    public bool isFollowing { get; protected set; }
    public int currentPathIndex { get; protected set; }

    protected override void Update()
    {
        if (isFollowing)
            UpdatePathPosition();
    }

    public void StartFollow() => isFollowing = true;

    public virtual void UpdatePathPosition()
    {
        var points = path.points;
        if (currentPathIndex >= points.Length)
        {
            isFollowing = false;
            return;
        }
        float step = moveSpd * Time.Delta;
        var way = points[currentPathIndex] - Object.WorldAt;
        if (step > way.Length())
        {
            currentPathIndex++;
            while (
                currentPathIndex < points.Length
                && Vector3.Distance(points[currentPathIndex], Object.WorldAt) < 3 * step
            )
                currentPathIndex++;
        }
        if (way.LengthSquared() > 0)
            Object.WorldAt += Vector3.Normalize(way) * step;
        Object.TurnTowards(way, Time.Delta * turningSpd);
    }
}

public static class Heading
{
    /// <summary>A part of the turn towards a direction, upright all the time.</summary>
    public static void TurnTowards(this SceneObject thing, Vector3 direction, float part)
    {
        direction.Y = 0;
        if (direction.LengthSquared() < 1e-12f)
            return;
        thing.WorldTurn = Quaternion.Lerp(thing.WorldTurn, World.Facing(direction), Math.Clamp(part, 0, 1));
    }
}
