using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>Where a steak in the bowl is patted and turned over: all of the screen.</summary>
internal static class BeefArea
{
    private static readonly Vector2 down = new(0, -210); // in units of the screen

    public static SceneObject AddTo(SceneObject container, SceneObject food)
    {
        var area = container.Add(new SceneObject("BeefInputReceiver") { IsOn = false });
        area.Add(new Canvas { Order = 4 });
        var tap = area.Add(Prompt.Create(Glove.Tap(food, new(0, 0.06f, 0)), Lines.PatPatPat));
        var flip = area.Add(new SceneObject("Image") { IsOn = false });
        flip.Add(new Canvas { Order = 10 });
        var hand = flip.Add(Glove.Swipe(food, down, new(0, 0.06f, 0)));
        flip.Add(new Says { Voice = Lines.TurnItOver });

        area.Add(IndicationUISetController.Of(hand));
        area.Add(new SpokenReminder { Voice = Lines.TurnItOver });
        var work = area.Add(new TurnOffBeefController { TapHint = tap, FlipHint = flip });
        var receiver = area.FeelSlides();
        receiver.onPointerDownInputRecievedCallBack = () => work.ClickBeef(receiver);
        receiver.onSlideInputReceivedCallBack = () => work.OnSliderInput(receiver);
        return area;
    }
}
