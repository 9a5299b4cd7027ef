using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Pobbi is heard when the pan is tossed, as if he helped.</summary>
public sealed class TossCheer : Component
{
    private const float Pause = 2.5f; // seconds; a child may toss all the time

    private float last = float.NegativeInfinity;

    protected override void Created() => this.Hear(GNotify.Messages.STF_PAN_ROLL, Say);

    private void Say()
    {
        if (Time.Now - last < Pause)
            return;
        last = Time.Now;
        AudioManager.Play(Sfx.PobbiLeaps, AudioPlayMode.Multiple);
    }
}
