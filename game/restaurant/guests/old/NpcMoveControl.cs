namespace Kitchen.Restaurant.Guests;

/// <summary>Once led guests to their seats. <see cref="BezierControl"/> does it now.</summary>
public sealed class NpcMoveControl : Component
{
    public NpcState curState { get; set; }
    public Animator? charAnimator { get; set; }

    public void MoveToTarget() { }

    public void MoveToLeave() { }
}
