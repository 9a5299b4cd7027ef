using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>Says what is in the bottle beside it whenever that is picked up.</summary>
public sealed class CondimentV2VoiceReminder : Component
{
    public string voiceKey { get; init; } = "";

    protected override void FirstFrame()
    {
        if (voiceKey != "")
            Object.Get<CondimentV2Base>()?.OnDragStart += (_, _) => Sounds.Answer(voiceKey);
    }
}
