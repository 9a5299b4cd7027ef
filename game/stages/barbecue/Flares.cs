using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Barbecue;

/// <summary>Fat drips into the coals when a skewer is turned over: they hiss and throw sparks.</summary>
internal sealed class Flares : Component
{
    private const float Pause = 0.4f; // seconds between two that are heard

    private static readonly Vector3 middle = new(0, 0, -0.085f), // of the food on a skewer
        below = new(0.03f, 0, 0.2f); // it: half the size of the place that they come from

    private SceneObject place = null!;
    private Particles sparks = null!,
        smoke = null!;
    private float last = float.NegativeInfinity;

    protected override void Created()
    {
        place = Object.Parent!.Add("flare");
        var embers = Effects.Embers();
        (embers.Burst, embers.Rate, embers.Loops, embers.Source) = (16, 0, false, below);
        (embers.Speed, embers.Size, embers.Pull) = ((0.35f, 0.75f), (0.012f, 0.024f), new(0, -0.9f, 0));
        sparks = Effects.Over(place, default, embers);
        var puffs = Effects.Puff();
        (puffs.Burst, puffs.Size, puffs.Speed, puffs.Source) = (5, (0.06f, 0.11f), (0.15f, 0.4f), below);
        (puffs.From, puffs.To) = (Colour.White.WithAlpha(0.6f), Colour.White.WithAlpha(0));
        smoke = Effects.Over(place, default, puffs);
    }

    public void Below(SceneObject skewer)
    {
        place.WorldAt = skewer.ToWorld(middle);
        sparks.Play();
        smoke.Play();
        if (Time.Now - last < Pause)
            return;
        last = Time.Now;
        Sounds.Fall(isHot: true);
    }
}
