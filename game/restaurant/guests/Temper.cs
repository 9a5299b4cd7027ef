namespace Kitchen;

/// <summary>
/// Keeps a waiting guest's mood visible: it goes on frowning, looks around, hops when its dish is in the child's hand or
/// when it is tickled.
/// </summary>
public sealed class Temper : Component, IPressed
{
    private const float ShortPause = 3, LongPause = 8, SulkyPause = 0.6f; // seconds between two gestures
    private const string Idle = "idle", Hop = "happy", LookAround = "look_around";

    public required Npc Guest { get; init; }
    public required Animator Animator { get; init; }

    private SceneObject? seen;
    private float calm = ShortPause; // seconds left

    protected override void Update()
    {
        if (!Guest.IsWaiting) return;
        if (Attraction.Now != seen)
        {
            seen = Attraction.Now;
            if (seen?.Get<PropAtrribute>() is { } food && Guest.MatchFood(food.type.ToString())) Animator.Trigger(Hop);
        }
        if (Animator.State().Name != Idle || (calm -= Time.Delta) > 0) return;
        bool isHappy = Guest.curState == NpcState.开心;
        calm = isHappy ? Chance.Real(ShortPause, LongPause) : SulkyPause;
        Animator.Trigger(isHappy ? LookAround : Guest.curState == NpcState.皱眉 ? nameof(NpcState.皱眉) : nameof(NpcState.生气));
    }

    void IPressed.Pressed(Touch touch)
    {
        if (Guest.IsWaiting && Animator.State().Name == Idle) Animator.Trigger(Hop);
    }
}
