namespace Kitchen.Blocks.Tools;

/// <summary>It lies beside the bowl, comes when everything is in, and then glides after the finger that stirs, or circles by itself.</summary>
public sealed class Whisk : Component
{
    // of its wires' ends and of the food, over the bowl's ground
    private const float Height = 0.01f;
    private const float Surface = 0.04f;
    private const float Quickness = 18; // the larger, the closer it follows the finger
    private const float Lean = 17; // degrees for each radius between the food below it and the hand
    private const float Leap = 0.16f; // so high it flies
    private static readonly Vector2 hand = new(-0.1f, 0.02f); // to the right, where the strip of stages doesn't hide the handle

    public required SceneObject Middle { get; init; } // of the bowl's ground
    public float Radius { get; init; } = 0.075f; // of its way round the bowl
    public float Rise { get; set; } // with the food

    private Pose rest;
    private Vector2 spot; // where it is in the bowl

    /// <summary>So far it has gone round the bowl in this frame, in degrees.</summary>
    public float Turned { get; private set; }

    protected override void Created() => rest = Object.Place;

    /// <summary>The bowl may still be on its way.</summary>
    public Tween Come(float seconds)
    {
        spot = new(-Radius, 0);
        return Fly(rest, () => InBowl(spot), seconds);
    }

    public Tween Leave(float seconds) => Fly(Object.Place, () => rest, seconds);

    public void Follow(Vector2 finger)
    {
        var ray = Camera.Ray(finger);
        var way = ray.Meet(new(Vector3.UnitY, -Middle.WorldAt.Y - Surface)) - Middle.WorldAt ?? default;
        var goal = new Vector2(way.X, way.Z);
        if (goal.Length() > Radius)
            goal = Vector2.Normalize(goal) * Radius;

        GoTo(Vector2.Lerp(spot, goal, 1 - MathF.Exp(-Quickness * Time.Delta)));
    }

    /// <summary>Round the bowl, clockwise: so many degrees from where it came in.</summary>
    public void Circle(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        GoTo(Radius * new Vector2(-cos, sin));
    }

    private void GoTo(Vector2 place)
    {
        var before = spot;
        spot = place;
        Turned = MathF.IEEERemainder(Angle(spot) - Angle(before), 360) * spot.Length() / Radius;
        Object.Place = InBowl(spot);
    }

    /// <summary>As if somebody held it: the handle's end stays where it is.</summary>
    private Pose InBowl(Vector2 at)
    {
        var lean = (hand - at) * Lean / Radius;
        return new(
            Middle.WorldAt + new Vector3(at.X, Height + Rise, at.Y),
            World.Turn(new(lean.Y, 0, -lean.X)),
            rest.Scale
        );
    }

    private Tween Fly(Pose from, Func<Pose> to, float seconds) =>
        Tweens.Value(
            0,
            1,
            seconds,
            part =>
            {
                var pose = Pose.Blend(from, to(), part);
                Object.Place = pose with { At = pose.At + Vector3.UnitY * Leap * MathF.Sin(part * MathF.PI) };
            },
            Ease.InOutSine,
            owner: this
        );

    private static float Angle(Vector2 at) => MathF.Atan2(at.X, at.Y) * 180 / MathF.PI;
}
