namespace Kitchen.Blocks.Fx;

/// <summary>Particles that begin a while after they were switched on, and switch themselves off. The game plays `Effects` when it needs them.</summary>
public sealed class DelayPlay : Component
{
    // seconds since it was switched on
    public float delayTime { get; init; }
    public float duringTime { get; init; }

    public bool isActive { get; private set; }

    private Particles _particle = null!;
    private float delay,
        life;

    protected override void SwitchedOn()
    {
        _particle = Object.Get<Particles>()!;
        _particle.Stop();
        (isActive, delay, life) = (true, delayTime, duringTime - delayTime);
    }

    protected override void Update()
    {
        if (!isActive || (delay -= Time.Delta) > 0)
            return;
        if (!_particle.IsPlaying)
            _particle.Play();
        if ((life -= Time.Delta) > 0)
            return;
        isActive = false;
        _particle.Stop();
        Object.IsOn = false;
    }
}
