using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Lesson;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant.Counter;

/// <summary>A portion in the child's hand: it goes to the guest it is let go on, or glides back and can be caught on the way.</summary>
public sealed class DragFood : Component, IPressed, IDragged, IReleased
{
    // a layer, a tag
    private const string OnPlate = "Default";
    private const string Guest = "Player";
    private const float Larger = 1.2f;
    private const float LiftTime = 0.1f;
    private const float ReturnTime = 0.5f;
    private const float ServeTime = 0.2f;

    public required PropAtrribute PropAttr { get; init; }

    private readonly List<Hit> hits = [];
    private Vector3 localScale,
        originPos; // at rest on its plate
    private Vector3 _distance; // from the finger
    private int? finger;
    private bool isSold;

    protected override void FirstFrame() => (localScale, originPos) = (Object.Scale, Object.At);

    void IPressed.Pressed(Touch touch)
    {
        if (finger != null || isSold)
            return;
        if (GCameraControl.Instance.IsStopped || NpcRule.Instance is { IsBlock: true })
        {
            Sounds.Wobble();
            PropAttr.ShakeFood();
            return;
        }
        finger = touch.Finger;
        Attraction.Now = Object;
        Sounds.Tap();
        SoundData.PlaySoundByKey(PropAttr.type, outlivesScene: false);
        PropAttr.CalmDown();
        Tweens.Stop(Object);
        Object.SetLayer(Layers.Carried, below: true);
        _distance = Object.WorldAt - touch.Point;
        Object.ScaleTo(localScale * Larger, LiftTime);
    }

    void IDragged.Dragged(Touch touch)
    {
        if (touch.Finger == finger)
            Object.WorldAt = touch.Point + _distance;
    }

    void IReleased.Released(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        finger = null;
        string dish = PropAttr.type.ToString();
        bool isTap = Vector2.Distance(touch.At, touch.PressedAt) < Pointer.DragThreshold;
        if (isTap || FindGuest(touch.At) is not { } guest)
            GoBack();
        else if (guest.MatchFood(dish) && guest.NpcAnimator(dish))
            Serve(guest);
        else
        {
            AudioManager.Play(Sfx.WasNotOrdered, AudioPlayMode.Multiple);
            guest.NpcAnimator(dish); // it says so, unless its mouth is full
            GoBack();
        }
    }

    /// <summary>The one below the finger, or whose bubble is. Above its own plate a portion only goes back.</summary>
    private Npc? FindGuest(Vector2 pixel)
    {
        Rays.All(Camera.Ray(pixel), hits);
        foreach (var hit in hits)
            if (hit.Object == Object.Parent)
                return null;
        foreach (var hit in hits)
            if (hit.Object.Tag == Guest)
                return hit.Object.GetAbove<Npc>();
        foreach (var hit in hits)
            if (hit.Object.Get<SpriteAttribute>() != null)
                return hit.Object.GetAbove<Npc>();
        return null;
    }

    private void Serve(Npc guest)
    {
        isSold = true;
        guest.TotalEatTime();
        HelpingHand.Served();
        Sounds.Tap();
        PropAttr.SoldFood();
        Object.MoveUnder(null);
        Object.MoveTo(DropPosManager.Instance.SearchPos(guest.seatId - 1), ServeTime);
        Object.Destroy(after: ServeTime);
    }

    private void GoBack()
    {
        Attraction.Now = null;
        HelpingHand.TriedInVain();
        Tweens.Stop(Object);
        Object.ScaleTo(localScale, ReturnTime);
        Object.MoveLocalTo(originPos, ReturnTime).With(ended: () => Object.SetLayer(OnPlate, below: true));
    }
}
