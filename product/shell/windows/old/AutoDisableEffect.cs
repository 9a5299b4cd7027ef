namespace Kelvo.Athlo;

/// <summary>
/// Particles that begin a little later and go away by themselves. The game plays `Effects` when it needs them.
/// </summary>
public sealed class AutoDisableEffect : Component
{
    // seconds
    public float delay { get; set; }
    public float lifeTime { get; set; }

    /// <summary>It doesn't come back.</summary>
    public bool autoDestroy { get; set; }

    private float lifeTimeLeft,
        delayTime;

    protected override void SwitchedOn() => (lifeTimeLeft, delayTime) = (lifeTime, delay);

    protected override void SwitchedOff() => delay = delayTime;

    protected override void Update()
    {
        delay = Math.Max(0, delay - Time.Delta);
        if (delay > 0)
            return;
        if (Object.Get<Particles>() is { IsPlaying: false } particles)
            particles.Play();
        lifeTimeLeft = Math.Max(0, lifeTimeLeft - Time.Delta);
        if (lifeTimeLeft > 0)
            return;
        if (autoDestroy)
            Object.Destroy();
        else
            Object.IsOn = false;
    }
}
