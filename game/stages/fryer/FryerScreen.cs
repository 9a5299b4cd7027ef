using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Fryer;

/// <summary>Where fingers are felt at the fryer: everywhere, for small hands; and the glove that shows what to do.</summary>
internal static class FryerScreen
{
    private static readonly Vector2 pull = new(0, -190); // units of the screen

    private static FryerStageSubController? Fryer => FryerStageSubController.instance;

    private static Refusal? Refusal => Fryer is { } fryer ? Blocks.Hints.Refusal.On(fryer.fryerBasket) : null;

    public static SceneObject Create()
    {
        var screen = new SceneObject("FryerScreen");
        screen.Add(new Canvas { Order = WholeScreen.BelowButtons });
        screen.Add(new Element());
        var (drag, lower, shake) = (Area(screen, "DragUI"), Area(screen, "LowerUI"), Area(screen, "ShakeUI"));
        var ui = screen.Add(
            new FryerStageUIMainController
            {
                cookingStepUICollectionArray =
                [
                    new() { stepName = "DragIngredientStep", uiRootElement = drag.Object },
                    new() { stepName = "LowerBasketStep", uiRootElement = lower.Object },
                    new() { stepName = "ShakeBasketStep", uiRootElement = shake.Object },
                ],
            }
        );
        drag.onPointerDownInputRecievedCallBack = () => ui.OnDragIngredientPointerDown(drag);
        drag.onSlideInputReceivedCallBack = () => ui.OnDragIngredientSlide(drag);
        drag.onPointerUpInputReceivedCallBack = () => ui.OnDragIngredientPointerUp(drag);
        lower.onPointerDownInputRecievedCallBack = () =>
        {
            ui.OnLowerBasketPointerDown(lower);
            Refusal?.BeginAnywhere();
        };
        lower.onSlideInputReceivedCallBack = () =>
        {
            ui.OnLowerBasketSlide(lower);
            if (ui.isBasketLowerInputReceived)
                Refusal?.Succeeded();
        };
        lower.onPointerUpInputReceivedCallBack = () => ui.OnLowerBasketPointerUp(lower);
        shake.onPointerDownInputRecievedCallBack = () => Fryer?.OnShakeBasketPointerDown(shake);
        shake.onSlideInputReceivedCallBack = () => Fryer?.OnShakeBasketSlide(shake);
        shake.onPointerUpInputReceivedCallBack = () => Fryer?.OnShakeBasketPointerUp(shake);

        drag.Object.Add(
            Guide.ToCarry(
                () => FryerStageSubController.instance?.currentIngredientPlateParent,
                () => FryerStageSubController.instance!.fryerBasketCollider.Object.WorldAt,
                Lines.IntoTheBasket
            )
        );
        lower.Object.Add(
            new Guide
            {
                Ways =
                [
                    new(
                        () => FryerStageSubController.instance?.fryerBasketCollider.Object,
                        basket => Glove.Swipe(basket, pull),
                        Lines.PullTheBasketDown
                    ),
                ],
            }
        );
        return screen;
    }

    private static SlideInputReceiver Area(SceneObject screen, string name)
    {
        var area = screen.Add(name);
        area.Add(new Element()).Cover();
        return area.FeelSlides();
    }
}
