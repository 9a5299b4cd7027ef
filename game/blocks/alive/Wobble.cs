using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Alive;

/// <summary>Soft as clay: a tap squashes it, and it springs back.</summary>
public sealed class Wobble : Component, IPressed
{
    private const float Flat = 0.92f; // share of its height
    private const float Wide = 1.05f; // share of its width
    private const float WayDown = 0.08f; // seconds
    private const float WayBack = 0.35f; // seconds

    public Action Answer { get; init; } = Sounds.Wobble;
    public SceneObject? Look { get; init; } // gives way instead of a thing that changes its size

    private SceneObject look = null!;
    private Vector3 rest;
    private Tween? spring;

    /// <summary>For things that only stand about and have no collider yet. What flies about isn't stopped by them.</summary>
    public static void On(SceneObject thing)
    {
        thing.Add(new BoxCollider { IsZone = true });
        var mark = thing.Add<StandsAbout>();
        thing.Add<Wobble>().WhenGone(() => mark.Destroy()); // it has become part of the work
    }

    protected override void FirstFrame()
    {
        look = Look.Alive() ?? Object;
        rest = look.Scale;
    }

    void IPressed.Pressed(Touch touch)
    {
        if (Pointer.BeganAnew)
            return; // it works and has gone on to the next step
        Answer();
        Shake();
    }

    public void Shake()
    {
        spring?.Stop();
        spring = Tweens
            .Sequence()
            .Then(look.ScaleTo(rest * new Vector3(Wide, Flat, Wide), WayDown))
            .Then(look.ScaleTo(rest, WayBack, Ease.OutBack));
    }
}

/// <summary>Whoever presses on it or beside it, but close to something to work with, means that.</summary>
internal sealed class StandsAbout : Component, IBackground
{
    /// <summary>Has the finger come down on such a toy? That has an answer of its own.</summary>
    public static bool IsPressed => ReachesToys.Nearest.Object.Alive()?.Get<StandsAbout>() != null;
}
