using Kitchen.Blocks.Paths;
using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>Glides in along its course, ever slower, with the bow ahead.</summary>
public sealed class WelcomeBoat : Component
{
    private static readonly Curve furling = new(new(0, 1), new(0.75f, 1), new(1, 0));

    public required BezierCurve curve { get; init; }
    public float moveTime { get; init; } = 4;
    public float turningSpd { get; init; } = 3;
    public required SceneObject Sail { get; init; }
    public float SailOut { get; init; } // degrees: before the wind it stands out, in port it hangs straight

    private Vector3 lastVec;
    private float currentTime;

    public event EventHandler? OnComplete;

    protected override void FirstFrame()
    {
        Object.WorldAt = lastVec = curve.GetVector(0);
        Object.TurnTowards(curve.GetVector(0.05f) - lastVec, 1);
        Sail.Angles = new(0, SailOut, 0);
    }

    public void StartMove()
    {
        AudioManager.Play(Sfx.BoatGlidesIn, AudioPlayMode.Multiple);
        Tweens
            .Value(currentTime, 1, moveTime, MoveTo, Ease.OutSine, owner: this)
            .With(ended: () => OnComplete?.Invoke(this, EventArgs.Empty));
    }

    private void MoveTo(float time)
    {
        currentTime = time;
        var at = curve.GetVector(currentTime);
        Object.WorldAt = at;
        Object.TurnTowards(at - lastVec, Time.Delta * turningSpd);
        Sail.Angles = new(0, SailOut * furling.At(currentTime), 0);
        lastVec = at;
    }
}
