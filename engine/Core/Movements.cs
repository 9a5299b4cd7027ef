namespace Engine;

/// <summary>Movements of objects. "Local" means within the parent.</summary>
public static class Movements
{
    public static Tween MoveTo(this SceneObject thing, Pose pose, float seconds, Ease ease = default) =>
        Tweens.Move(thing, seconds, ease, () => thing.Pose, (from, t) => thing.Pose = Pose.Blend(from, pose, t));

    /// <summary>To a point in the world.</summary>
    public static Tween MoveTo(this SceneObject thing, Vector3 point, float seconds, Ease ease = default) =>
        Tweens.Move(thing, seconds, ease, () => thing.WorldAt, (from, t) => thing.WorldAt = from + (point - from) * t);

    public static Tween MoveLocalTo(this SceneObject thing, Vector3 point, float seconds, Ease ease = default) =>
        Tweens.Move(thing, seconds, ease, () => thing.At, (from, t) => thing.At = from + (point - from) * t);

    public static Tween MoveLocalXTo(this SceneObject thing, float x, float seconds, Ease ease = default) =>
        Axis(thing, 0, x, seconds, ease);

    public static Tween MoveLocalYTo(this SceneObject thing, float y, float seconds, Ease ease = default) =>
        Axis(thing, 1, y, seconds, ease);

    public static Tween MoveLocalZTo(this SceneObject thing, float z, float seconds, Ease ease = default) =>
        Axis(thing, 2, z, seconds, ease);

    /// <summary>The short way, within the parent.</summary>
    public static Tween TurnTo(this SceneObject thing, Quaternion turn, float seconds, Ease ease = default) =>
        Tweens.Move(thing, seconds, ease, () => thing.Turn, (from, t) => thing.Turn = Quaternion.Slerp(from, turn, t));

    /// <summary>The short way to a turn in the world.</summary>
    public static Tween TurnWorldTo(this SceneObject thing, Quaternion turn, float seconds, Ease ease = default) =>
        Tweens.Move(
            thing,
            seconds,
            ease,
            () => thing.WorldTurn,
            (from, t) => thing.WorldTurn = Quaternion.Slerp(from, turn, t)
        );

    /// <summary>Each angle by itself, any number of turns.</summary>
    public static Tween AnglesTo(this SceneObject thing, Vector3 angles, float seconds, Ease ease = default) =>
        Tweens.Move(thing, seconds, ease, () => thing.Angles, (from, t) => thing.Angles = from + (angles - from) * t);

    public static Tween ScaleTo(this SceneObject thing, Vector3 scale, float seconds, Ease ease = default) =>
        Tweens.Move(thing, seconds, ease, () => thing.Scale, (from, t) => thing.Scale = from + (scale - from) * t);

    public static Tween ScaleTo(this SceneObject thing, float scale, float seconds, Ease ease = default) =>
        thing.ScaleTo(new Vector3(scale), seconds, ease);

    private static Tween Axis(SceneObject thing, int axis, float to, float seconds, Ease ease) =>
        Tweens.Move(
            thing,
            seconds,
            ease,
            () => thing.At[axis],
            (from, t) =>
            {
                var at = thing.At;
                at[axis] = from + (to - from) * t;
                thing.At = at;
            }
        );
}
