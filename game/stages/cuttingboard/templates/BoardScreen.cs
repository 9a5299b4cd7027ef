using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The interface of the cutting board: a line to cut along, a hand that shows how, and where fingers are felt.</summary>
public static class BoardScreen
{
    private const float Strip = 120; // units along a line where a swipe counts, also in a narrow window

    private const float LineWidth = 56;
    private const float ArrowSize = 190;
    private const float HandSize = 170;
    private const float NextHint = 1; // seconds that a child may look at the next line before the hand shows it, too

    public static SceneObject Create()
    {
        var screen = new SceneObject("CuttingBoardScreen");
        screen.Add(new Canvas { Order = WholeScreen.BelowButtons });
        screen.Add(new Element());

        var cut = Swiping(screen, "CutUI");
        var chopCut = Swiping(screen, "ChopCutUI");
        var chop = Tapping(screen, "ChopUI");
        var drag = Part(screen, "DragUI").Add(new CuttingBoardDragUIController());
        var brush = Part(screen, "BrushUI").FeelSlides();
        var handle = Part(screen, "HandleUI").FeelSlides();
        var cutSide = Part(screen, "SlideUI").FeelSlides();
        var sandwich = Part(screen, "CutSanMingZhiUI").FeelSlides();

        var ui = screen.Add(
            new CuttingBoardStageUIMainController
            {
                cutlineWidth = Strip,
                CutLine = cut.Line,
                ChopCutLine = chopCut.Line,
                CarryingHand = Carrying(drag.Object),
                cutUIInputReceiver = cut.Receiver,
                chopCutUIInputReceiver = chopCut.Receiver,
                dragUIInputReceiver = drag,
                brushUIInputReceiver = brush,
                handleUIInputReceiver = handle,
                cutsideUIInputReceiver = cutSide,
                cutSanMingZhiUIInputReceiver = sandwich,
                cookingStepUICollectionArray =
                [
                    new() { stepName = "CutStep", uiRootElement = cut.Receiver.Object },
                    new() { stepName = "ChopCutStep", uiRootElement = chopCut.Receiver.Object },
                    new() { stepName = "ChopStep", uiRootElement = chop },
                    new() { stepName = "DragStep", uiRootElement = drag.Object },
                    new() { stepName = "BrushStep", uiRootElement = brush.Object },
                    new() { stepName = "HandleStep", uiRootElement = handle.Object },
                    new() { stepName = "CutSideStep", uiRootElement = cutSide.Object },
                    new() { stepName = "CutSanMingZhiStep", uiRootElement = sandwich.Object },
                ],
            }
        );
        drag.onPointerDownInputRecievedCallBack = () => ui.OnDragPointerDownInputReceived(drag);
        drag.onSlideInputReceivedCallBack = () => ui.OnDragSlideInputReceived(drag);
        drag.onPointerUpInputReceivedCallBack = () => ui.OnDragPointerUpInputReceived(drag);
        brush.onPointerDownInputRecievedCallBack = () => ui.OnBrushDownInputReceived(brush);
        brush.onSlideInputReceivedCallBack = () => ui.OnBrushSliderInputReceived(brush);
        brush.onPointerUpInputReceivedCallBack = () => ui.OnBrushPointUpInputReceived(brush);
        foreach (var swiped in new[] { handle, cutSide, sandwich })
            swiped.onPointerDownInputRecievedCallBack = ui.OnStrokeBegins;
        handle.onSlideInputReceivedCallBack = () => ui.OnHandleSlideInputReceived(handle);
        cutSide.onSlideInputReceivedCallBack = () => ui.OnCutSideSlideInputReceived(cutSide);
        sandwich.onSlideInputReceivedCallBack = () => ui.OnCutSanMingZhiSlideInputReceived(sandwich);
        return screen;
    }

    private static SceneObject Part(SceneObject parent, string name)
    {
        var part = parent.Add(name);
        part.Add(new Element()).Cover();
        return part;
    }

    // ---- what each kind of step shows

    /// <summary>A line, and a hand that pulls its arrow.</summary>
    private static CutStrip Swiping(SceneObject screen, string name)
    {
        var part = Part(screen, name);
        var receiver = part.Add(new SlideInputReceiver());
        var hand = Hand();
        var line = Line(part, hand.Object.Get<Element>());
        var strip = line.Object.Parent!;
        strip.Add(hand.Object);
        var area = strip.Get<Element>()!;
        hand.Object.Add(
            new Gesture { Kind = GestureKind.Swipe, Way = part => area.ToScreen(new(0, area.Size.Y * (0.5f - part))) }
        );
        Guide(part, hand, Lines.FollowTheLine);
        return strip.Add(new CutStrip { Receiver = receiver, Line = line });
    }

    /// <summary>A hand that taps the knife.</summary>
    private static SceneObject Tapping(SceneObject screen, string name)
    {
        var part = Part(screen, name);
        var knife = part.Add("Knife").Add(new Element { AnchorLow = Vector2.Zero, AnchorHigh = Vector2.Zero });
        var hand = part.Add(Glove.Tap(knife.Object));
        part.Add(new TappingHand { Hand = hand.Get<IndicationUIController>()!, Knife = knife });
        part.Add(new SpokenReminder { Voice = Lines.TapTap });
        return part;
    }

    /// <summary>A hand that carries food to the bowl.</summary>
    private static QPVMTweenUIAnchoredPosition Carrying(SceneObject part)
    {
        var finger = Part(part, "InputDetector");
        finger.Add(new SlideInputDetector());
        finger.Add<ReachesToys>();
        var hand = Hand();
        var way = part.Add(hand.Object).Add(new QPVMTweenUIAnchoredPosition { style = TweenerStyle.Loop });
        var area = part.Get<Element>()!;
        hand.Object.Add(
            new Gesture
            {
                Kind = GestureKind.Carry,
                Way = part => area.ToScreen(Vector3.Lerp(way.fromValue, way.toValue, part).AsVector2()),
            }
        );
        Guide(part, hand, Lines.PutItInTheBowl);
        return way;
    }

    // ---- the pictures

    /// <summary>Pale dashes, and bright ones before the running arrow, on the strip where a swipe counts.</summary>
    private static CutlineController Line(SceneObject part, Element? hand = null)
    {
        var strip = part.Add("InputDetector");
        strip.Add(new Element { AnchorLow = Vector2.Zero, AnchorHigh = Vector2.Zero });
        var track = strip.Add("Track").Add(Dashes());
        track.Colour = Colour.White.WithAlpha(0.45f);
        var line = strip.Add("Img").Add(Dashes());
        line.Fill = Fill.Up;
        var arrow = new Picture { Image = Assets.Image("icons/ui/arrow_down"), Size = new(ArrowSize) };
        return line.Object.Add(
            new CutlineController
            {
                Line = line,
                Track = track,
                Arrow = line.Object.Add("Arrow").Add(arrow),
                Hand = hand,
            }
        );
    }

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
