using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Dragging;

/// <summary>Says a line whenever its thing is taken. In the game the hint says it.</summary>
public sealed class IngredientDragVoiceReminder : Component
{
    public required string voiceKey { get; init; }

    protected override void FirstFrame() =>
        Object.Get<PlaneDragging>()?.OnDragStart += (_, _) => Sounds.Answer(voiceKey);
}
