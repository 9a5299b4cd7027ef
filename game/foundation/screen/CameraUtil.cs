namespace Kitchen.Foundation.Screen;

/// <summary>Takes a camera to the pose of another one. Only one such way is under way at a time.</summary>
public static class CameraUtil
{
    private static readonly PerGame<List<Tween>> tweens = new(() => []);

    public static void SetCamera(Camera cam, Camera target)
    {
        (cam.Object.WorldAt, cam.Object.WorldTurn) = (target.Object.WorldAt, target.Object.WorldTurn);
        if (cam.HalfHeight != null)
            cam.HalfHeight = target.HalfHeight;
        else
            cam.ViewAngle = target.ViewAngle;
    }

    /// <summary>
    /// A pose like this one, below `owner`, that shows things so many times as large. `aside`: by what the picture's middle moves.
    /// </summary>
    public static Camera Nearer(Camera view, SceneObject owner, float times, Vector3 aside = default)
    {
        var eye = owner.Add("nearer");
        (eye.WorldAt, eye.WorldTurn) = (view.Object.WorldAt + aside, view.Object.WorldTurn);
        return eye.Add(new Camera { ViewAngle = view.ViewAngle / times, IsOn = false });
    }

    /// <summary>Answers the last part of the way, to wait for. `useEulerAngles`: each angle by itself.</summary>
    public static Tween MoveCameraTween(Camera cam, Camera target, float duration, bool useEulerAngles = false)
    {
        var running = tweens.Value;
        foreach (var tween in running)
            tween.Stop();
        running.Clear();

        var turn = target.Object.WorldTurn;
        running.Add(cam.Object.MoveTo(target.Object.WorldAt, duration));
        running.Add(
            useEulerAngles
                ? TurnByAngles(cam.Object, World.Angles(turn), duration)
                : cam.Object.TurnWorldTo(turn, duration)
        );
        running.Add(
            Tweens.Value(
                KitchenScreenAdapt.AngleOf(cam),
                target.ViewAngle,
                duration,
                now => cam.ViewAngle = now,
                owner: cam
            )
        );
        return running[^1];
    }

    public static Routine MoveCameraYield(Camera cam, Camera target, float duration, bool useEulerAngles = false)
    {
        yield return MoveCameraTween(cam, target, duration, useEulerAngles);
    }

    private static Tween TurnByAngles(SceneObject thing, Vector3 angles, float duration)
    {
        var from = thing.WorldAngles;
        return Tweens.Value(
            from,
            from + (angles - from).ShortWay,
            duration,
            now => thing.WorldAngles = now,
            owner: thing
        );
    }
}
