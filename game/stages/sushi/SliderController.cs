using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Sushi;

/// <summary>A slide up and to the right rolls the mat.</summary>
public sealed class SliderController : Component
{
    private static readonly PerGame<bool> slid = new();

    public static bool isSlider
    {
        get => slid.Value;
        set => slid.Value = value;
    }

    public void OnCutLineSliderInputReceived(SlideInputReceiver inputReceiver)
    {
        var step = inputReceiver.lastDragDistance;
        Log.Info($"inputReceiver.lastDragDistance.x={step.X}");
        Log.Info($"inputReceiver.lastDragDistance.y={step.Y}");
        if (step is { X: > 0, Y: > 0 })
            isSlider = true;
    }
}
