using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>Says what is carried to the wok whenever it is picked up. In the game the hint says it.</summary>
public sealed class DragCondimentVoiceReminder : Component
{
    public string voiceKey { get; init; } = "";

    protected override void FirstFrame()
    {
        if (voiceKey != "")
            Object.Get<DragCondimentBase>()?.OnDragStart += (_, _) => Sounds.Answer(voiceKey);
    }
}
