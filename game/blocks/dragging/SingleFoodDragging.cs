using System.Diagnostics.CodeAnalysis;
using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Dragging;

/// <summary>A piece of food that drops into the bowl as soon as the finger has carried it there.</summary>
public class SingleFoodDragging : PlaneDragging, IBowlFiller, ICondiment
{
    private const float Hop = 0.07f; // over the bowl's rim
    private const float Soft = 0.22f; // so much of its height it loses as it lands
    private const string Toast = "tusipian"; // so large that no banner has room beside it

    public int fillPositionIndex { get; set; }
    public string voiceKey { get; set; } = "";
    public Vector3 dropScale { get; set; } // none: as it is
    public float tweenDuration { get; set; } = 0.3f;
    public bool keepExact { get; set; } = true; // it also turns and grows as its place wants it

    public event EventHandler? OnComplete;

    protected IBowl? bowl { get; private set; }

    private Vector3 size; // in the bowl

    bool ICondiment.CanDrag
    {
        get => CanDrag;
        set => Draggable = value;
    }

    public virtual void SetBowl(IBowl bowl) => this.bowl = bowl;

    protected override void OnStartDrag()
    {
        if (voiceKey != "")
            Sounds.Answer(voiceKey);
        Object.Get<Body>()?.IsHeld = true;
    }

    protected override void OnDragging()
    {
        if (Object.Name.Contains(Toast))
            BannerComponent.ShowBanner(false);
        if (IsOverBowl(out var target))
            Drop(target);
    }

    protected bool IsOverBowl([NotNullWhen(true)] out SceneObject? target)
    {
        target = (bowl as Component)?.Object;
        return target != null && FFU.DoRaycastFromMouseAll(target);
    }

    /// <summary>From now on the food falls by itself: letting go doesn't bring it back.</summary>
    protected void LeaveFinger()
    {
        (Draggable, isDragging) = (false, false);
        AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
    }

    protected void CompleteEvent()
    {
        OnComplete?.Invoke(this, EventArgs.Empty);
        if (Object.Name.Contains(Toast))
            BannerComponent.ShowBanner();
    }

    private void Drop(SceneObject target)
    {
        LeaveFinger();
        var place = bowl!.GetFillPosition(fillPositionIndex) ?? target;
        Object.MoveUnder(target);
        if (dropScale != Vector3.Zero)
            Object.Scale = dropScale;
        size = keepExact ? place.Scale : Object.Scale;
        if (tweenDuration <= 0)
        {
            Object.WorldAt = place.WorldAt;
            if (keepExact)
                (Object.WorldTurn, Object.Scale) = (place.WorldTurn, place.Scale);
            Settle();
            return;
        }
        var from = Object.WorldAt;
        Tweens
            .Value(0, 1, tweenDuration, part => Object.WorldAt = Fall(from, place.WorldAt, part), Ease.Linear, Object)
            .With(ended: Settle);
        if (!keepExact)
            return;
        Object.TurnWorldTo(place.WorldTurn, tweenDuration);
        Object.ScaleTo(place.Scale, tweenDuration);
    }

    /// <summary>First over the place, then down onto it.</summary>
    private static Vector3 Fall(Vector3 from, Vector3 to, float part)
    {
        var at = Vector3.Lerp(from, to, Ease.OutQuad.At(part));
        at.Y = float.Lerp(from.Y, to.Y, part * part) + Hop * 4 * part * (1 - part);
        return at;
    }

    private void Settle()
    {
        Object.Get<Body>()?.IsHeld = false;
        Object.Get<Animator>()?.Play("place");
        Quiver.Start(Object, Soft, size);
        AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
        CompleteEvent();
    }
}

/// <summary>Food that vanishes over the bowl, where its likeness appears.</summary>
public sealed class VirtualFoodDragging : SingleFoodDragging
{
    protected override void OnDragging()
    {
        if (!IsOverBowl(out var target))
            return;
        LeaveFinger();
        Object.IsOn = false;
        if (Object.Name == "yumipian")
            Show(target, "yumi", "yumi01");
        else if (Object.Name == "heiganlan")
            Show(target, "heiganlans", "heiganlan");
        CompleteEvent();
    }

    /// <summary>The next piece of the same kind finds the next likeness.</summary>
    private void Show(SceneObject bowl, string likeness, string shown)
    {
        if (bowl.Find(likeness) is not { } food)
            return;
        food.AppearFrom(Object);
        food.Name = shown;
    }
}
