using Kitchen;
using Tarnix;

namespace Kelvo.Product;

/// <summary>Pobbi on his way from the boat to the child, and later into the house.</summary>
public sealed class WelcomePobbi : PathFollower
{
    public const string Running = "running";
    private const string Jumping = "jump", Welcome = "huanying";

    public required WelcomeJumpCurveMaker jumpCurve { get; init; }
    public required Curve pobbiJumpCurve { get; init; } // how far along the arc
    public required SceneObject standPosition { get; init; }
    public float jumpDuration { get; init; } = 0.8f;
    public float moveStandDuration { get; init; } = 1.2f;

    /// <summary>Indoors he is smaller, so that the house looks large.</summary>
    public float IndoorSize { get; init; } = 1;
    public float ShrinkTime { get; init; } = 1;

    private readonly List<Animator> anims = [];
    private Vector3 lastVec;

    protected override void FirstFrame() => Object.AllBelow(anims);

    public void Jump()
    {
        anims.CrossFadeInFixedTime(Jumping, 0.1f);
        jumpCurve.UpdateCurve();
        lastVec = Object.WorldAt;
        Tweens.Value(0, 1, jumpDuration, Fly, pobbiJumpCurve, owner: this);
    }

    public void MoveToStandPosition()
    {
        anims.SetBool(Running, true);
        Object.TurnWorldTo(standPosition.WorldTurn, moveStandDuration);
        Object.MoveTo(standPosition.WorldAt, moveStandDuration).With(ended: () => anims.SetBool(Running, false));
    }

    public void SayHi()
    {
        anims.CrossFadeInFixedTime(Welcome, 0.2f);
        AudioManager.Play("audio/voice/$/00001", loop: false, delay: 0.2f);
    }

    public void FollowPath()
    {
        StartFollow();
        anims.SetBool(Running, true);
        Object.ScaleTo(IndoorSize, ShrinkTime, Ease.Linear);
    }

    private void Fly(float currentJumpTime)
    {
        var at = jumpCurve.curve.GetVector(currentJumpTime);
        Object.WorldAt = at;
        Object.TurnTowards(at - lastVec, Time.Delta * turningSpd);
        lastVec = at;
    }
}
