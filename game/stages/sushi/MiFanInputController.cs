using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Sushi;

/// <summary>Rice is spread by rubbing to and fro. Each stroke pats it, however short.</summary>
public sealed class MiFanInputController : Component
{
    private const float Beat = 0.4f; // seconds of rubbing for each pat
    private const float Speed = 50; // percent a second

    public required Renderer Rice { get; init; }
    public bool IsSpread => Rice.Shape(0) >= 100;

    private float time, // seconds rubbed
        nextPat;

    public void BeginStroke() => nextPat = time;

    public void OnMiFanSliderInputReceived(SlideInputReceiver inputReceiver)
    {
        if (inputReceiver.lastDragDistance.X == 0)
            return;
        time += Time.Delta;
        if (IsSpread)
            return;
        Rice.SetShape(0, time * Speed);
        if (time < nextPat)
            return;
        nextPat = time + Beat;
        AudioManager.Play(Sfx.Pat, AudioPlayMode.Multiple);
    }
}
