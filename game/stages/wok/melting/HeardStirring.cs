using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>On the bowl: the spoon is heard as long as something comes of the stirring.</summary>
internal sealed class HeardStirring : Component
{
    private const float Patience = 0.2f; // seconds that a finger may rest

    private MeltingBowl bowl = null!;
    private SoundSource sound = null!;
    private float last,
        idle = Patience;

    protected override void Created()
    {
        bowl = Object.Get<MeltingBowl>()!;
        sound = Object.Add(new SoundSource { Key = Sfx.Whisking, Loop = true });
    }

    protected override void Update()
    {
        idle = bowl.currentStirTime > last ? 0 : idle + Time.Delta;
        last = bowl.currentStirTime;
        sound.PlayWhile(idle < Patience);
    }
}
