using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>Stroke after stroke is heard while a brush paints.</summary>
internal sealed class Brushing : Component
{
    private const float Pause = 0.35f; // seconds from one to the next

    public required Particles While { get; init; }

    private float since = Pause;

    protected override void Update()
    {
        since += Time.Delta;
        if (!While.IsEmitting || since < Pause)
            return;
        since = 0;
        AudioManager.Play(Sfx.BrushStroke, AudioPlayMode.Multiple);
    }
}
