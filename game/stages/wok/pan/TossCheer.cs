using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>Pobbi is heard when the pan is tossed, as if he helped.</summary>
public sealed class TossCheer : Component
{
    private const string Cheer = "audio/sfx/BB00_01";
    private const float Pause = 2.5f; // seconds; a child may toss all the time

    private float last = float.NegativeInfinity;

    protected override void Created() => this.Hear(GNotify.Messages.STF_PAN_ROLL, Say);

    private void Say()
    {
        if (Time.Now - last < Pause)
            return;
        last = Time.Now;
        AudioManager.Play(Cheer, AudioPlayMode.Multiple);
    }
}
