using Kitchen.Blocks.Paths;
using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>Pobbi on his way from the boat to the child, and later into the house.</summary>
public sealed class WelcomePobbi : PathFollower
{
    public const string Running = "running";
    private const string Jumping = "jump";
    private const string Welcome = "huanying";
    private const string Happy = "happy";
    private const string Idle = "idle";
    private const string Jog = "run";

    // seconds
    private const float StepTime = 0.25f;
    private const float WavePause = 6;

    public required WelcomeJumpCurveMaker jumpCurve { get; init; }
    public required Curve pobbiJumpCurve { get; init; } // how far along the arc
    public required SceneObject standPosition { get; init; }
    public float jumpDuration { get; init; } = 0.8f;
    public float moveStandDuration { get; init; } = 1.2f;

    /// <summary>How much of `turningSpd` he uses in the air: little, and the child sees his face.</summary>
    public float LeapTurn { get; init; } = 1;

    /// <summary>Indoors he is smaller, so that the house looks large.</summary>
    public float IndoorSize { get; init; } = 1;
    public float ShrinkTime { get; init; } = 1;

    private readonly List<Animator> anims = [];
    private Vector3 lastVec;
    private Running? waving;
    private Tween? leap;

    protected override void FirstFrame()
    {
        Object.AllBelow(anims);
        Every(StepTime, Step);
    }

    public void Jump()
    {
        anims.SetBool(Running, true);
        anims.CrossFadeInFixedTime(Jumping, 0.1f);
        jumpCurve.UpdateCurve();
        lastVec = Object.WorldAt;
        leap = Tweens
            .Value(0, 1, jumpDuration, Fly, pobbiJumpCurve, owner: this)
            .With(ended: () => anims.SetBool(Running, false));
    }

    public void MoveToStandPosition()
    {
        leap?.Stop(complete: true);
        anims.SetBool(Running, true);
        Object.TurnWorldTo(standPosition.WorldTurn, moveStandDuration);
        Object.MoveTo(standPosition.WorldAt, moveStandDuration).With(ended: () => anims.SetBool(Running, false));
    }

    public void SayHi()
    {
        Wave();
        AudioManager.Play(Sounds.WholeKey(Lines.HelloIAmPobbi), loop: false, delay: 0.2f);
        waving = Every(WavePause, Wave);
    }

    public void Wave() => anims.CrossFadeInFixedTime(Welcome, 0.2f);

    /// <summary>Yippee! On his way he has other things to do, but each tap is heard.</summary>
    public void Cheer()
    {
        bool isFree = anims[0].State().Name is Idle or Welcome;
        if (isFree)
            anims.CrossFadeInFixedTime(Happy, 0.1f);
        if (isFree && !Engine.Sound.IsSpeaking) // not into his own hello
            Sound(Sfx.Yippee);
        else
            Sounds.Tap();
    }

    public void FollowPath()
    {
        waving?.Stop();
        StartFollow();
        anims.SetBool(Running, true);
        anims.CrossFadeInFixedTime(Jog, 0.1f);
        Object.ScaleTo(IndoorSize, ShrinkTime, Ease.Linear);
    }

    /// <summary>The leap's own moments.</summary>
    public void OnOff()
    {
        Sound(Sfx.LeapsOff);
        Sound(Sfx.PobbiLeaps);
    }

    public void OnLand() => Sound(Sfx.PobbiLands);

    private void Step()
    {
        if (anims[0].IsSet(Running) && anims[0].State().Name != Jumping)
            Sound(Sfx.Footstep);
    }

    private static void Sound(string key) => AudioManager.Play(key, AudioPlayMode.Multiple);

    private void Fly(float currentJumpTime)
    {
        var at = jumpCurve.curve.GetVector(currentJumpTime);
        Object.WorldAt = at;
        Object.TurnTowards(at - lastVec, Time.Delta * turningSpd * LeapTurn);
        lastVec = at;
    }
}
