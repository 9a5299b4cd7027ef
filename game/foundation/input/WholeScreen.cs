namespace Kitchen.Foundation.Input;

/// <summary>A finger is felt anywhere on the screen: small hands needn't aim.</summary>
public static class WholeScreen
{
    public const int BelowButtons = -10; // for its canvas: the way home stays on top

    /// <summary>On an object that is a canvas or covers one.</summary>
    public static SlideInputReceiver FeelSlides(this SceneObject area)
    {
        var receiver = area.Add(new SlideInputReceiver());
        var finger = area.Add("finger");
        finger.Add(new Element { TakesFinger = true }).Cover();
        finger.Add(new SlideInputDetector());
        finger.Add<ReachesToys>();
        return receiver;
    }
}
