using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>The spatula is heard on its way through the pan.</summary>
public sealed class Scraping : Component
{
    private const float Stroke = 0.3f; // so long

    private Vector3 last;
    private float way;

    protected override void SwitchedOn() => (last, way) = (Object.WorldAt, Stroke);

    protected override void Update()
    {
        way += Vector3.Distance(Object.WorldAt, last);
        last = Object.WorldAt;
        if (way < Stroke)
            return;
        way = 0;
        AudioManager.Play(Sfx.SpatulaScrapes, AudioPlayMode.Multiple);
    }
}
