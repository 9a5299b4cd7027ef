using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Dragging;

/// <summary>A thing is at its goal at once, where a finger finds it; what is seen of it still flies there.</summary>
public static class Flying
{
    public const float Seconds = 0.25f;

    // what a finger takes comes up to meet it, a little too far, and settles
    private const float TooFar = 0.07f; // of its way to the camera
    private const float WayUp = 0.09f; // seconds
    private const float Settling = 0.2f;

    /// <summary>Let go beside its goal. `home`: its place within its parent, which may still be on its way.</summary>
    public static void FlyBack(this SceneObject thing, Vector3 home)
    {
        var from = thing.WorldAt;
        thing.At = home;
        thing.FlyFrom(from);
        Sounds.GoesHome();
    }

    /// <summary>`place`: where it was until now.</summary>
    public static void FlyFrom(this SceneObject thing, Vector3 place)
    {
        var way = place - thing.WorldAt;
        Fidget.Start(thing, Seconds, part => way * (1 - Ease.OutQuad.At(part)));
    }

    /// <summary>A finger has taken it. `place`: where it was until now, if the finger holds it elsewhere.</summary>
    public static void Rise(this SceneObject thing, Vector3? place = null)
    {
        var way = (place ?? thing.WorldAt) - thing.WorldAt;
        var towardsUs = thing.Scene!.Camera.Object.WorldAt - thing.WorldAt;
        Fidget.Start(thing, WayUp + Settling, Show);

        Vector3 Show(float part)
        {
            var (done, beyond) = Rising(part * (WayUp + Settling));
            return way * (1 - done) + towardsUs * beyond;
        }
    }

    /// <summary>So many seconds after a finger took it: the share of its way that is done, and how much nearer to the camera it is.</summary>
    public static (float Done, float Beyond) Rising(float seconds)
    {
        float done = Ease.OutQuad.At(seconds / WayUp),
            settled = Ease.InOutSine.At((seconds - WayUp) / Settling);
        return (done, TooFar * (done - settled));
    }
}
