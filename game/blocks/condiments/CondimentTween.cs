/*
 * Pours from a bottle after a swipe instead of a carry. OnPointerDown gives the sounds and the
 * hint, and OnDrag runs StartTween once the swipe goes more towards slideDirection than up or
 * down. That routine plays the movements on the object, keeps the stream on for `duration` seconds
 * and hands over to FlyOffFunction, which FirstFrame points at FlyAway. isTweenStarted and
 * isTweenFinished mark the two ends of this, and Reset clears both.
 */
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

public enum SlideDirection
{
    left,
    right,
}

/// <summary>A bottle that isn't carried: a swipe lets it pour by itself, then it flies away.</summary>
public class CondimentTween : CondimentV2Base, IPressed, IDragged
{
    private const float SoundDelay = 0.5f;
    private const float WayOff = 0.5f;
    private static readonly Vector3 up = new(0, 1.3f, 0);

    public SlideDirection slideDirection { get; set; }
    public Vector3 flyOffVector { get; set; }
    public SceneObject? pouringParticle { get; set; } // the bottle's first child brings it
    public float duration { get; set; }
    public float pourParticleDelay { get; set; } = 0.5f;
    public string voiceKey { get; set; } = "";
    public string effectSoundKey { get; init; } = "";

    public bool isTweenStarted { get; private set; }
    public bool isTweenFinished { get; private set; } // it is on its way off

    /// <summary>
    /// Falls back to the base's pouringParticles when the child is missing, destroyed or carries no
    /// Particles.
    /// </summary>
    protected Particles Pouring => pouringParticle.Alive()?.Get<Particles>() ?? pouringParticles;
    private string PourSound => "audio/sfx/" + effectSoundKey;

    protected override void Created()
    {
        var bottle = Object.Children[0];
        selfCollider = bottle.Get<Collider>();
        if (pouringParticle != null)
            pouringParticle = bottle.Children[0];
        flyOffVector = up;
        Run(SwitchPourParticle(false));
    }

    protected override void FirstFrame()
    {
        // The base sets canDragInternally to true, so it has to run before the next line.
        base.FirstFrame();
        canDragInternally = false; // no finger carries it
        FlyOffFunction = (_, point) => FlyAway(point);
    }

    /// <summary>
    /// Ends the sound if the bottle goes while it still pours.
    /// </summary>
    protected override void Destroyed() => Sounds.FadeOut(PourSound);

    public virtual void Reset(
        SlideDirection direction,
        float pourDuration,
        Vector3 particleRotation,
        float particleDelay,
        Vector3 flyOff,
        string voice
    )
    {
        (slideDirection, duration, pourParticleDelay) = (direction, pourDuration, particleDelay);
        pouringParticle.Alive()?.Angles = particleRotation;
        (flyOffVector, voiceKey) = (flyOff, voice);
        isTweenStarted = isTweenFinished = false;
    }

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    public virtual void OnPointerDown(Touch touch)
    {
        Sounds.Take();
        Object.Rise();
        Sounds.Answer(voiceKey);
        Refusal.On(Object, slideDirection == SlideDirection.left ? -Vector2.UnitX : Vector2.UnitX).Begin();
    }

    public virtual void OnDrag(Touch touch)
    {
        // Positive means the wanted direction. For left, a Way of (-30, 10) gives 30 > 10 and
        // starts; (-30, 40) doesn't, nor does a touch that hasn't moved, as 0 > 0 is false.
        float way = slideDirection == SlideDirection.left ? -touch.Way.X : touch.Way.X;
        if (!isTweenStarted && way > MathF.Abs(touch.Way.Y))
            Run(StartTween());
    }

    public virtual Routine StartTween()
    {
        selfCollider.Alive()?.IsOn = false;
        Refusal.On(Object).Succeeded();
        isTweenStarted = true;
        AudioManager.Play(PourSound, AudioPlayMode.Multiple, delay: SoundDelay);
        foreach (var movement in Object.Components.OfType<QPVMTweenBase>())
            movement.Play();
        // With the default 0.5 the stream begins together with the sound, which SoundDelay holds
        // back as long; a duration of 2 then ends it at 2.5 seconds.
        yield return Wait.Seconds(pourParticleDelay);

        Run(SwitchPourParticle(true));
        Pouring.Play();
        Object.Get<Animator>()?.Play("pour");
        yield return Wait.Seconds(duration);

        Run(SwitchPourParticle(false));
        Sounds.FadeOut(PourSound);
        FlyOffFunction(this, Object.WorldAt + flyOffVector);
    }

    private float FlyAway(Vector3 point)
    {
        // Without a parent, Object.At is a world place like `point`, so both ends of the flight
        // are in the same space.
        Object.MoveUnder(null);
        isTweenFinished = true;
        Object.Add<QPVMTweenPosition>().InitAutoDestroyGO(Object.At, point, WayOff, delay: 0, autoPlay: true);
        return WayOff;
    }

    protected virtual Routine SwitchPourParticle(bool state)
    {
        Pouring.Object.IsOn = state;
        yield return null;
    }
}
