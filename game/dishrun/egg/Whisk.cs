namespace Kitchen;

/// <summary>It lies beside the bowl, comes when the egg is in, and then glides after the finger that stirs.</summary>
public sealed class Whisk : Component
{
    private const float Radius = 0.075f; // of its way round the bowl
    private const float Quickness = 18;  // the larger, the closer it follows the finger
    private const float Lean = 17;       // degrees, its handle outwards
    private const float Leap = 0.16f;    // so high it flies

    public required SceneObject Middle { get; init; } // of the bowl, where the whisk touches the egg

    private Pose rest;
    private Vector2 spot; // where it is in the bowl

    /// <summary>So far it has gone round the bowl in this frame, in degrees.</summary>
    public float Turned { get; private set; }

    protected override void Created() => rest = Object.Place;

    public Tween Come(float seconds) => Fly(rest, InBowl(spot = new(-Radius, 0)), seconds);
    public Tween Leave(float seconds) => Fly(Object.Place, rest, seconds);

    public void Follow(Vector2 finger)
    {
        var before = spot;
        var ray = Camera.Ray(finger);
        var above = Middle.ToLocal(ray.Meet(new(Vector3.UnitY, -Middle.WorldAt.Y)) ?? Middle.WorldAt);
        var goal = new Vector2(above.X, above.Z);
        if (goal.Length() > Radius) goal = Vector2.Normalize(goal) * Radius;

        spot = Vector2.Lerp(spot, goal, 1 - MathF.Exp(-Quickness * Time.Delta));
        Turned = MathF.IEEERemainder(Angle(spot) - Angle(before), 360) * spot.Length() / Radius;
        Object.Place = InBowl(spot);
    }

    private Pose InBowl(Vector2 at) =>
        new(Middle.ToWorld(new(at.X, 0, at.Y)), World.Turn(new(at.Y / Radius * Lean, 0, -at.X / Radius * Lean)), rest.Scale);

    private Tween Fly(Pose from, Pose to, float seconds) => Tweens.Value(0, 1, seconds, part =>
    {
        var pose = Pose.Blend(from, to, part);
        Object.Place = pose with { At = pose.At + Vector3.UnitY * Leap * MathF.Sin(part * MathF.PI) };
    }, Ease.InOutSine, owner: this);

    private static float Angle(Vector2 at) => MathF.Atan2(at.X, at.Y) * 180 / MathF.PI;
}
