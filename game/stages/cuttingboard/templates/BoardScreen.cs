using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The interface of the cutting board: a line to cut along, a hand that shows how, and where fingers are felt.</summary>
public static class BoardScreen
{
    private const float LineWidth = 56;
    private const float ArrowSize = 190;
    private const float HandSize = 170;
    private const float NextHint = 1; // seconds that a child may look at the next line before the hand shows it, too
    private const string FollowTheLine = "02006";
    private const string TapTap = "02007";
    private const string PutItInTheBowl = "02009";

    public static SceneObject Create()
    {
        var screen = new SceneObject("CuttingBoardScreen");
        screen.Add(new Canvas { Order = WholeScreen.BelowButtons });
        screen.Add(new Element());
        var cut = Line(screen, "CutUI");
        var chopCut = Line(screen, "ChopCutUI");
        var chop = Part(screen, "ChopUI");
        chop.Add(new KnifeLine { Strip = Strip(chop) });
        chop.Add(new SpokenReminder { Voice = TapTap });
        var drag = Part(screen, "DragUI");
        var finger = drag.Add(new CuttingBoardDragUIController());
        Part(drag, "InputDetector").Add(new SlideInputDetector());
        var carrying = Hand();
        var way = drag.Add(carrying.Object).Add(new QPVMTweenUIAnchoredPosition { style = TweenerStyle.Loop });
        var area = drag.Get<Element>()!;
        carrying.Object.Add(
            new Gesture
            {
                Kind = GestureKind.Carry,
                Way = part => area.ToScreen(Flat(Vector3.Lerp(way.fromValue, way.toValue, part))),
            }
        );
        Guide(drag, carrying, PutItInTheBowl);

        var brush = Slide(screen, "BrushUI");
        var handle = Slide(screen, "HandleUI");
        var cutSide = Slide(screen, "SlideUI");
        var sandwich = Slide(screen, "CutSanMingZhiUI");

        var ui = screen.Add(
            new CuttingBoardStageUIMainController
            {
                cutUIInputReceiver = cut,
                chopCutUIInputReceiver = chopCut,
                dragUIInputReceiver = finger,
                brushUIInputReceiver = brush,
                handleUIInputReceiver = handle,
                cutsideUIInputReceiver = cutSide,
                cutSanMingZhiUIInputReceiver = sandwich,
                cookingStepUICollectionArray =
                [
                    new() { stepName = "CutStep", uiRootElement = cut.Object },
                    new() { stepName = "ChopCutStep", uiRootElement = chopCut.Object },
                    new() { stepName = "ChopStep", uiRootElement = chop },
                    new() { stepName = "DragStep", uiRootElement = drag },
                    new() { stepName = "BrushStep", uiRootElement = brush.Object },
                    new() { stepName = "HandleStep", uiRootElement = handle.Object },
                    new() { stepName = "CutSideStep", uiRootElement = cutSide.Object },
                    new() { stepName = "CutSanMingZhiStep", uiRootElement = sandwich.Object },
                ],
            }
        );
        finger.onPointerDownInputRecievedCallBack = () => ui.OnDragPointerDownInputReceived(finger);
        finger.onSlideInputReceivedCallBack = () => ui.OnDragSlideInputReceived(finger);
        finger.onPointerUpInputReceivedCallBack = () => ui.OnDragPointerUpInputReceived(finger);
        brush.onPointerDownInputRecievedCallBack = () => ui.OnBrushDownInputReceived(brush);
        brush.onSlideInputReceivedCallBack = () => ui.OnBrushSliderInputReceived(brush);
        brush.onPointerUpInputReceivedCallBack = () => ui.OnBrushPointUpInputReceived(brush);
        handle.onSlideInputReceivedCallBack = () => ui.OnHandleSlideInputReceived(handle);
        cutSide.onSlideInputReceivedCallBack = () => ui.OnCutSideSlideInputReceived(cutSide);
        return screen;
    }

    /// <summary>A finger is felt anywhere.</summary>
    private static SlideInputReceiver Slide(SceneObject screen, string name) => Part(screen, name).FeelSlides();

    private static SceneObject Part(SceneObject parent, string name)
    {
        var part = parent.Add(name);
        part.Add(new Element()).Cover();
        return part;
    }

    private static SlideInputReceiver Line(SceneObject screen, string name)
    {
        var part = Part(screen, name);
        var swipe = part.Add(new SlideInputReceiver());
        var hand = Hand();
        var strip = Strip(part, hand.Object.Get<Element>());
        strip.Add(hand.Object);
        var area = strip.Get<Element>()!;
        hand.Object.Add(
            new Gesture { Kind = GestureKind.Swipe, Way = part => area.ToScreen(new(0, area.Size.Y * (0.5f - part))) }
        );
        strip.Add(new CutStrip { Receiver = swipe, Line = strip["Img"].Get<CutlineController>()! });
        Guide(part, hand, FollowTheLine);
        return swipe;
    }

    /// <summary>Pale dashes, and bright ones before the running arrow.</summary>
    private static SceneObject Strip(SceneObject part, Element? hand = null)
    {
        var strip = part.Add("InputDetector");
        strip.Add(new Element { AnchorLow = Vector2.Zero, AnchorHigh = Vector2.Zero });
        strip.Add("Track").Add(Dashes()).Colour = Colour.White.WithAlpha(0.45f);
        var line = strip.Add("Img");
        line.Add(Dashes()).Fill = Fill.Up;
        line.Add("Arrow").Add(new Picture { Image = Assets.Image("icons/ui/arrow_down"), Size = new(ArrowSize) });
        line.Add(new CutlineController { Hand = hand });
        return strip;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    private static Picture Dashes() =>
        new()
        {
            AnchorLow = new(0.5f, 0),
            AnchorHigh = new(0.5f, 1),
            Size = new(LineWidth, 0),
        };

    private static IndicationUIController Hand()
    {
        var hand = new SceneObject("Hand");
        hand.Add(
            new Picture
            {
                Image = Assets.Image("icons/ui/glove"),
                Size = new(HandSize),
                Pivot = Glove.Fingertip,
            }
        );
        return hand.Add(new IndicationUIController());
    }

    /// <summary>The hand shows what is new; later it comes whenever nobody has touched anything for a while, then the voice.</summary>
    private static void Guide(SceneObject part, IndicationUIController hand, string voice)
    {
        var hints = part.Add(new IndicationUISetController { indicationSet = [hand], StartsAlone = true });
        part.Add(new SpokenReminder { Voice = voice });
        bool isKnown = false;
        part.Add(
            new UIRootElementController
            {
                onUIRootElementEnabled = () => isKnown = true,
                onUIRootElementDisaabled = () =>
                {
                    hints.SwitchIndicationUISetController(false);
                    hints.Waits = isKnown ? NextHint : 0;
                },
            }
        );
    }
}
