namespace Kitchen.Restaurant.Guests;

/// <summary>What flies about a guest: steam, crumbs, hearts.</summary>
public sealed class EffectPlay : Component
{
    public sealed record Dress(string key, SceneObject obj);

    public required Dress[] effects { get; init; }

    /// <summary>From its beginning.</summary>
    public void Play(string key)
    {
        foreach (var (name, effect) in effects)
        {
            if (name != key || effect == null)
                continue;
            effect.IsOn = false;
            effect.IsOn = true;
        }
    }

    public void Stop(string key)
    {
        foreach (var (name, effect) in effects)
            if (name == key)
                effect.Alive()?.IsOn = false;
    }

    public void Stop()
    {
        foreach (var (_, effect) in effects)
            effect.Alive()?.IsOn = false;
    }
}
