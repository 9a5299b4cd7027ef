using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>What a finger carries is seen above the pan's rim, in whose shadow it would turn dark. Below the finger it stays.</summary>
internal sealed class Lift
{
    private const float Height = 0.2f; // above the pan's bottom
    private const float Seconds = 0.3f;

    // of a leap towards the pan
    private const float LeapTime = 0.4f;
    private const float Far = 0.07f;
    private const float High = 0.05f;

    private readonly List<Renderer> seen = [];
    private float part; // 0 to 1
    private Tween? leap;

    public void Begin(SceneObject thing)
    {
        leap?.Stop();
        part = 0;
        seen.Clear();
        thing.AllBelow(seen);
        Flying.Stop(seen);
    }

    public void Raise(Vector3 place, SceneObject pan, Camera view, float delta)
    {
        part = Math.Min(part + delta / Seconds, 1);
        var way = view.Object.WorldAt - place;
        var aside = way * (part * (pan.WorldAt.Y + Height - place.Y) / way.Y);
        foreach (var one in seen)
            one.Aside = aside;
    }

    /// <summary>Only tapped, or let go too early: back at its place it leaps once towards the pan, and the hand comes soon.</summary>
    public void ShowTheWay(SceneObject thing, SceneObject pan)
    {
        if (!Pointer.WasLifted)
            return; // a hand that lies there or goes on
        var way = Far * Vector3.Normalize((pan.WorldAt - thing.WorldAt) with { Y = 0 }) + High * Vector3.UnitY;
        leap = Fidget.Start(thing, LeapTime, part => way * (4 * part * (1 - part))).With(delay: Flying.Seconds);
        foreach (var hint in thing.Scene!.All<IndicationUISetController>())
            hint.indicationDisplayCountDown = Math.Min(hint.indicationDisplayCountDown, TourObj.Soon);
    }
}
