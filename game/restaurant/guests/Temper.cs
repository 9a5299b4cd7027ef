using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Guests;

/// <summary>
/// Keeps a waiting guest's mood visible: it goes on frowning, looks around, rubs its belly, drums on the table, hops when
/// its dish is in the child's hand and giggles when it is tickled.
/// </summary>
public sealed class Temper : Component, IPressed, IReleased
{
    // seconds between two gestures
    private const float ShortPause = 3;
    private const float LongPause = 8;
    private const float SulkyPause = 0.6f;
    private const string Idle = "idle";
    private const string Hop = "happy";
    private const string Giggle = "giggle";
    private const string Drum = "drum";
    private static readonly string[] pastimes = ["look_around", "hungry", Drum];

    public required Npc Guest { get; init; }
    public required Animator Animator { get; init; }

    private SceneObject? seen;
    private float calm = ShortPause; // seconds left

    protected override void Update()
    {
        if (!Guest.IsWaiting)
            return;
        if (Attraction.Now != seen)
        {
            seen = Attraction.Now;
            if (seen.Alive()?.Get<PropAtrribute>() is { } food && Guest.MatchFood(food.type.ToString()))
                Animator.Trigger(Hop);
        }
        if (Animator.State().Name != Idle)
            return;
        calm -= Time.Delta;
        if (calm > 0)
            return;
        bool isHappy = Guest.curState == NpcState.开心;
        calm = isHappy ? Chance.Real(ShortPause, LongPause) : SulkyPause;
        string gesture =
            isHappy ? Chance.Of(pastimes)
            : Guest.curState == NpcState.皱眉 ? nameof(NpcState.皱眉)
            : nameof(NpcState.生气);
        Animator.Trigger(gesture);
        if (gesture == Drum && NpcRule.Instance is { IsBlock: false })
            AudioManager.Play(Sfx.Drums, AudioPlayMode.Multiple);
    }

    void IPressed.Pressed(Touch touch)
    {
        if (!Guest.IsWaiting)
            return;
        if (Guest.Wish is { } dish)
            DropFAareaManage.Instance.FindPortion(dish)?.Get<PropAtrribute>()!.ShakeFood(); // "bring me that!"
        if (Animator.State().Name == Giggle)
            return;
        Animator.Trigger(Giggle);
        SoundData.PlayGiggle(Guest.animalId);
    }

    /// <summary>Somebody pulls it, or its bubble, to the food: it's the food that moves.</summary>
    void IReleased.Released(Touch touch)
    {
        if (Vector2.Distance(touch.At, touch.PressedAt) > Pointer.DragThreshold)
            HelpingHand.TriedInVain();
    }
}
