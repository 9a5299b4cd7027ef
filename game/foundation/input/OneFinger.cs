namespace Kitchen.Foundation.Input;

public static class OneFinger
{
    /// <summary>
    /// A finger takes the thing, moves it and lets it go. Another one changes nothing, so ask the receiver where this one is.
    /// </summary>
    public static SlideInputReceiver FeelCarrying(this SceneObject thing, Action take, Action move, Action letGo)
    {
        var receiver = thing.Add(
            new SlideInputReceiver
            {
                onPointerDownInputRecievedCallBack = take,
                onSlideInputReceivedCallBack = move,
                onPointerUpInputReceivedCallBack = letGo,
            }
        );
        thing.Add(new SlideInputDetector { slideInputReceiver = receiver });
        return receiver;
    }
}
