using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>What fingers do on the screen goes to the board; what the board asks for is shown by a hand.</summary>
public sealed partial class CuttingBoardStageUIMainController
{
    private readonly HashSet<string> said = []; // the second time a line only reminds
    private SceneObject? prompt;
    private bool isSlide; // a slice is coming off

    private static CuttingBoardSubController? cuttingBoardController => CuttingBoardSubController.instance;

    /// <summary>`hand`: one of <see cref="Glove"/>. Until something else is asked for, or the step ends.</summary>
    public void Ask(SceneObject hand, string voice = "")
    {
        StopAsking();
        prompt = cuttingBoardController!.Things.Add(Prompt.Create(hand, voice, speaks: voice != "" && said.Add(voice)));
    }

    public void StopAsking()
    {
        prompt.Alive()?.DestroyNow();
        prompt = null;
    }

    /// <summary>What was pulled apart first: now comes the knife. All other food has said so as it came.</summary>
    public void AskToCut()
    {
        if (said.Add(Lines.CutItHere))
            Sounds.Say(Lines.CutItHere);
    }

    // ---- carrying food to the bowl

    public void OnDragPointerDownInputReceived(SlideInputReceiver finger) =>
        cuttingBoardController?.GrabIngredient(finger.pointerDownPosition.X, finger.pointerDownPosition.Y);

    public void OnDragSlideInputReceived(SlideInputReceiver finger) =>
        cuttingBoardController?.DragIngredient(finger.currentPointerPosition.X, finger.currentPointerPosition.Y);

    public void OnDragPointerUpInputReceived(SlideInputReceiver finger) =>
        cuttingBoardController?.DropIngredient(finger.pointerUpPosition.X, finger.pointerUpPosition.Y);

    // ---- rubbing it over the grater

    public void OnBrushDownInputReceived(SlideInputReceiver finger) => Rubbing?.Press();

    public void OnBrushSliderInputReceived(SlideInputReceiver finger) => Rubbing?.Drag();

    public void OnBrushPointUpInputReceived(SlideInputReceiver finger) => Rubbing?.Release();

    private static Grating? Rubbing => cuttingBoardController?.Object.Get<Grating>();

    // ---- a swipe that isn't asked for: the food quivers

    public void OnStrokeBegins() => Refusal?.BeginAnywhere();

    private static Refusal? Refusal =>
        cuttingBoardController?.currentIngredient.Alive() is { } food ? Blocks.Hints.Refusal.On(food) : null;

    // ---- a shrimp: the hand shows one swipe after the other

    public void OnHandleSlideInputReceived(SlideInputReceiver finger) => cuttingBoardController?.Handle(finger);

    /// <summary>Its head is off.</summary>
    public void LeftSlider() => AskForSwipe(Lines.NowItsShell);

    /// <summary>The knife takes off its shell. As long as it is there no swipe counts.</summary>
    public void RightSlider()
    {
        StopAsking();
        After(Peeling.KnifeTime, () => AskForSwipe());
    }

    /// <summary>It is done.</summary>
    public void FinalSlider() => StopAsking();

    private void AskForSwipe(string voice = "") =>
        Ask(Glove.Swipe(cuttingBoardController!.currentIngredient!, new(Peeling.HandWay, 0)), voice);

    /// <summary>Also of several shrimps each is answered once.</summary>
    private void ListenToTheShrimp()
    {
        if (cuttingBoardController is not { } board)
            return;
        board.OnLeftSlider -= LeftSlider;
        board.OnRightSlider -= RightSlider;
        board.OnFinalSlider -= FinalSlider;
        board.OnLeftSlider += LeftSlider;
        board.OnRightSlider += RightSlider;
        board.OnFinalSlider += FinalSlider;
    }

    // ---- slices from the side, and a sandwich

    /// <summary>The duck's knife is drawn to the left, any other to the right.</summary>
    public void OnCutSideSlideInputReceived(SlideInputReceiver finger)
    {
        Log.Info("向右滑动");
        float way = finger.lastDragDistance.X;
        bool isRight =
            cuttingBoardController?.currentDishName == CuttingBoardSubController.RoastDuck ? way < 0 : way > 0;
        if (isRight)
            Refusal?.Succeeded();
        if (!isRight || isSlide)
            return;
        isSlide = true;
        cuttingBoardController?.CutMeat(finger);
    }

    public void AllowSideSlice() => isSlide = false;

    public void OnCutSanMingZhiSlideInputReceived(SlideInputReceiver finger) =>
        cuttingBoardController?.Object.Get<Halving>()!.Draw(finger);
}
