namespace Kelvo.Zanbo;

/// <summary>Particles that switch their object off when the last one has gone: after <see cref="Hide"/>, or always.</summary>
public sealed class SmartParticleFx : Component
{
    private Particles _par = null!;
    private bool _isHiding;

    public bool AutoHide { get; set; }

    public void Play()
    {
        Object.IsOn = true;
        _par.Play();
    }

    public void Hide()
    {
        if (!_par.IsPlaying)
            return;
        _par.Stop();
        _isHiding = true;
    }

    protected override void Created() => _par = Object.Get<Particles>()!;

    protected override void Update()
    {
        if (!(_isHiding || AutoHide) || IsAnyAlive(Object))
            return;
        _isHiding = false;
        Object.IsOn = false;
    }

    private static bool IsAnyAlive(SceneObject thing)
    {
        if (thing.Get<Particles>() is { IsPlaying: true })
            return true;
        foreach (var child in thing.Children)
            if (IsAnyAlive(child))
                return true;
        return false;
    }
}
