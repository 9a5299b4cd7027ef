namespace Kitchen.Stages.Wok;

/// <summary>
/// A trial: drops that hit a noodle push it up. Particles fly through things here, so whoever lets them rain says when one has
/// hit. Noodles in the pan are nests instead.
/// </summary>
public sealed class KuanfenTest : Component
{
    public float forceMultiplier { get; set; } = 1;

    public void HitBy(Particles drops) =>
        Object.Get<Body>()?.PushAt(forceMultiplier * Vector3.UnitY, drops.Object.WorldAt);
}
