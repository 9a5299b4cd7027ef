using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>What a finger carries is seen above the pan's rim, in whose shadow it would turn dark. Below the finger it stays.</summary>
internal sealed class Lift
{
    private const float Height = 0.2f; // above the pan's bottom

    // of a leap towards the pan
    private const float LeapTime = 0.4f;
    private const float Far = 0.07f;
    private const float High = 0.05f;

    private readonly List<Renderer> seen = [];
    private float seconds; // since the finger took it
    private Vector3 before; // it was seen so far beside its place then, on its way home
    private Tween? leap;

    public void Begin(SceneObject thing)
    {
        leap?.Stop();
        seconds = 0;
        seen.Clear();
        thing.AllBelow(seen);
        foreach (var one in seen)
            Tweens.Stop(one);
        before = seen.Count > 0 ? seen[0].Aside : default;
    }

    /// <summary>`place`: below the finger. `beside`: so far from the thing, if that stays where it is.</summary>
    public void Raise(Vector3 place, SceneObject pan, Camera view, float delta, Vector3 beside = default)
    {
        var (done, beyond) = Flying.Rising(seconds += delta);
        var way = view.Object.WorldAt - place;
        var aside = Vector3.Lerp(before, way * ((pan.WorldAt.Y + Height - place.Y) / way.Y), done) + way * beyond;
        foreach (var one in seen)
            one.Aside = beside + aside;
    }

    /// <summary>The thing goes on by itself, for so many seconds to where it pours: it is seen going there from the finger.</summary>
    public void HandOver(float seconds)
    {
        foreach (var one in seen)
        {
            var held = one.Aside;
            Tweens.Value(1, 0, seconds, part => one.Aside = part * held, Ease.InOutSine, owner: one);
        }
    }

    /// <summary>Only tapped, or let go too early: back at its place it leaps once towards the pan, and the hand comes soon.</summary>
    public void ShowTheWay(SceneObject thing, SceneObject pan)
    {
        if (!Pointer.WasLifted)
            return; // a hand that lies there or goes on
        var way = Far * Vector3.Normalize((pan.WorldAt - thing.WorldAt) with { Y = 0 }) + High * Vector3.UnitY;
        leap = Tweens.Call(Flying.Seconds, Leap, thing, scaled: true);
        foreach (var hint in thing.Scene!.All<IndicationUISetController>())
            hint.indicationDisplayCountDown = Math.Min(hint.indicationDisplayCountDown, TourObj.Soon);

        void Leap() => Fidget.Start(thing, LeapTime, part => way * (4 * part * (1 - part)));
    }
}
