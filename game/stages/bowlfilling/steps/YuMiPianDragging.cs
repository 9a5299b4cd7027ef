using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A heap of corn chips. It vanishes over the bowl, where the chips then lie.</summary>
public sealed class YuMiPianDragging : PlaneDragging, IBowlFiller, ICondiment
{
    private const string Chips = "yumipian"; // in the bowl

    public string voiceKey { get; init; } = "";

    public event EventHandler? OnComplete;

    private IBowl? bowl;

    bool ICondiment.CanDrag
    {
        get => CanDrag;
        set => Draggable = value;
    }

    public void SetBowl(IBowl bowl) => this.bowl = bowl;

    protected override void OnStartDrag()
    {
        if (voiceKey != "")
            Sounds.Answer(voiceKey);
        Object.Get<Body>()?.IsHeld = true;
    }

    protected override void OnDragging()
    {
        if (!bowl.IsBelowFinger(out var target))
            return;
        (Draggable, isDragging) = (false, false);
        AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
        target.Find(Chips)?.AppearFrom(Object);
        Object.IsOn = false;
        Object.Get<Body>()?.IsHeld = false;
        Object.Get<Animator>()?.Play("place");
        AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
        OnComplete?.Invoke(this, EventArgs.Empty);
    }
}
