using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Fryer;

/// <summary>Where fingers are felt at the fryer: everywhere, for small hands; and the glove that shows what to do.</summary>
internal static class FryerScreen
{
    private const string PutThemInTheBasket = "31411";
    private const string PullItDown = "31412";
    private const int BelowButtons = -10; // the way home stays on top

    public static SceneObject Create()
    {
        var screen = new SceneObject("FryerScreen");
        screen.Add(new Canvas { Order = BelowButtons });
        screen.Add(new Element());
        var (drag, lower) = (Area(screen, "DragUI"), Area(screen, "LowerUI"));
        var ui = screen.Add(
            new FryerStageUIMainController
            {
                cookingStepUICollectionArray =
                [
                    new() { stepName = "DragIngredientStep", uiRootElement = drag.Object },
                    new() { stepName = "LowerBasketStep", uiRootElement = lower.Object },
                ],
            }
        );
        drag.onPointerDownInputRecievedCallBack = () => ui.OnDragIngredientPointerDown(drag);
        drag.onSlideInputReceivedCallBack = () => ui.OnDragIngredientSlide(drag);
        drag.onPointerUpInputReceivedCallBack = () => ui.OnDragIngredientPointerUp(drag);
        lower.onPointerDownInputRecievedCallBack = () => ui.OnLowerBasketPointerDown(lower);
        lower.onSlideInputReceivedCallBack = () => ui.OnLowerBasketSlide(lower);
        lower.onPointerUpInputReceivedCallBack = () => ui.OnLowerBasketPointerUp(lower);

        drag.Object.Add(
            new NextToCarry
            {
                Pieces = () => FryerStageSubController.instance?.currentIngredientPlateParent,
                Target = () => FryerStageSubController.instance!.fryerBasketCollider.Object.WorldAt,
                Voice = PutThemInTheBasket,
            }
        );
        lower.Object.Add(new PullDown());
        return screen;
    }

    private static SlideInputReceiver Area(SceneObject screen, string name)
    {
        var area = screen.Add(new SceneObject(name));
        area.Add(new Element()).Cover();
        var detector = area.Add(new SceneObject("detector"));
        detector.Add(new Element { TakesFinger = true }).Cover();
        detector.Add<SlideInputDetector>();
        return area.Add<SlideInputReceiver>();
    }

    /// <summary>The hand pulls the basket into the oil.</summary>
    private sealed class PullDown : Component
    {
        private static readonly Vector2 way = new(0, -190);

        private SceneObject? prompt;

        protected override void SwitchedOn()
        {
            if (FryerStageSubController.instance is { } fryer)
                prompt = Scene.Add(Prompt.Create(Glove.Swipe(fryer.fryerBasketCollider.Object, way), PullItDown));
        }

        protected override void SwitchedOff()
        {
            prompt.Alive()?.Destroy();
            prompt = null;
        }
    }
}
