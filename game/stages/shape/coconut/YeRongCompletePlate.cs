using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>The plate for finished balls. It comes with the first one, and rocks: put it here!</summary>
public sealed class YeRongCompletePlate : Component
{
    private const float Reach = 3; // from the camera
    private const float Leap = 0.12f; // of a ball on its way to its cup

    // seconds
    private const float WayTime = 1;
    private const float ShakeTime = 0.8f;
    private const float FlyTime = 1;

    public required SceneObject targetTransform { get; init; }
    public float shakeDuration { get; init; } = 2;
    public required Vector3 shakeVector { get; init; }
    public required Vector3 shakeRotationVector { get; init; }
    public required Curve shakeCurve { get; init; }
    public required SceneObject[] completePositions { get; init; }

    public bool IsInPlace { get; private set; }
    public int ItemCount { get; private set; }
    public bool IsShaking { get; private set; }
    public bool IsCollideByMouse =>
        FFU.DoRaycastFromMouse(Object.GetBelow<Collider>()!, Reach, Layers.Of(Layers.Water));

    private int currentIndex;
    private bool isMoving;
    private float shakeTimer;
    private Vector3 shakePosition,
        shakeRotation;
    private Tween? shakeTween;

    public void MoveToTarget()
    {
        if (isMoving)
            return;
        isMoving = true;
        Sounds.Slide();
        Object.MoveTo(targetTransform.WorldAt, WayTime).With(ended: Arrived);
    }

    private void Arrived()
    {
        (isMoving, IsInPlace) = (false, true);
        (shakePosition, shakeRotation) = (Object.WorldAt, Object.WorldAngles);
    }

    public void Shake()
    {
        IsShaking = true;
        PlayShakeTweens();
    }

    public void PlayShakeTweens()
    {
        if (!IsInPlace || isMoving)
            return;
        shakeTween?.Stop();
        shakeTween = Tweens
            .Sequence(Object)
            .Then(Object.MoveTo(shakePosition + shakeVector, ShakeTime, shakeCurve))
            .Together(Object.TurnWorldTo(World.Turn(shakeRotation + shakeRotationVector), ShakeTime, shakeCurve));
    }

    protected override void Update()
    {
        if (!IsShaking || shakeTimer >= shakeDuration)
            return;
        shakeTimer += Time.Delta;
        if (shakeTimer < shakeDuration)
            return;
        PlayShakeTweens();
        shakeTimer -= shakeDuration;
    }

    public void StopShaking()
    {
        IsShaking = false;
        shakeTween?.Stop();
        if (IsInPlace)
            (Object.WorldAt, Object.WorldAngles) = (shakePosition, shakeRotation);
    }

    public void PlaceDough(SceneObject ball, bool animation)
    {
        ball.MoveUnder(completePositions[currentIndex++]);
        if (animation)
        {
            var from = ball.At;
            Tweens
                .Value(0, 1, FlyTime, part => ball.At = Vector3.Lerp(from, default, part) + Arc(part), owner: ball)
                .With(ended: Landed);
            return;
        }
        ball.At = Vector3.Zero;
        ItemCount++;
    }

    /// <summary>Steep at both ends, for it goes over those that lie there.</summary>
    private static Vector3 Arc(float part) => new(0, Leap * (1 - MathF.Pow(2 * part - 1, 4)), 0);

    private void Landed()
    {
        ItemCount++;
        AudioManager.Play(Sfx.Plop, AudioPlayMode.Multiple);
    }
}
