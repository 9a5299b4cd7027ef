using Kitchen.Foundation.Input;
using Kitchen.Foundation.Interface;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A part of the screen that shows where the next cut goes.</summary>
public interface CuttingBoardCommonUIInterface
{
    /// <summary>In pixels.</summary>
    void SetCutline(Vector2 startScreenPosition, Vector2 endScreenPosition);
}

/// <summary>What lies over the board: the line to cut along, and where fingers are felt. One part for each kind of step.</summary>
public sealed partial class CuttingBoardStageUIMainController : StageScreenController<CuttingBoardStageUIMainController>
{
    private const float LineShare = 0.1f; // of the screen's width: so wide is the strip along a line where a swipe counts
    private const float CarryTime = 1.8f; // seconds in which the hand shows the way to the bowl

    public required SlideInputReceiver cutUIInputReceiver { get; init; }
    public required SlideInputReceiver chopCutUIInputReceiver { get; init; }
    public required SlideInputReceiver dragUIInputReceiver { get; init; }
    public required SlideInputReceiver brushUIInputReceiver { get; init; }
    public required SlideInputReceiver handleUIInputReceiver { get; init; }
    public required SlideInputReceiver cutsideUIInputReceiver { get; init; }
    public required SlideInputReceiver cutSanMingZhiUIInputReceiver { get; init; }
    public required CutlineController CutLine { get; init; }
    public required CutlineController ChopCutLine { get; init; }
    public required QPVMTweenBase CarryingHand { get; init; }
    public TapInputReceiver? chopInputReceiver { get; set; }
    public float cutlineWidth { get; set; } = 50;

    /// <summary>For what is shown now: it stays on the food when the window changes.</summary>
    public Action? LayLineAgain { get; set; }

    private ScreenAdapt watcher = null!;

    private Vector2 canvasSize => mRectTransform!.Area.Size;

    protected override void Created()
    {
        base.Created();
        cutlineWidth = Math.Max(cutlineWidth, LineShare * canvasSize.X);
        watcher = ScreenAdapt.Instance;
        watcher.ScreenChangeActionWithParam += AdjustLine;
    }

    protected override void Destroyed() => watcher.ScreenChangeActionWithParam -= AdjustLine;

    public override void SwitchUICollection(string collectionName)
    {
        SwitchUICollection(collectionName, default, default);
        if (collectionName == "HandleStep")
            ListenToTheShrimp();
    }

    public void SwitchUICollection(string collectionName, Vector2 cutlineStartPosition, Vector2 cutlineEndPosition)
    {
        SwitchAllUICollection(false);
        foreach (var part in cookingStepUICollectionArray)
        {
            if (part.stepName != collectionName)
                continue;
            part.SwitchUIRootElement(true);
            if (part.uiRootElement.Alive()?.Get<BaseUIController>() is CuttingBoardCommonUIInterface line)
                line.SetCutline(cutlineStartPosition, cutlineEndPosition);
        }
    }

    public override void SwitchAllUICollection(bool state)
    {
        base.SwitchAllUICollection(state);
        LayLineAgain = null;
        if (!state)
            StopAsking();
    }

    // ---- the line

    public void UpdateCutline(
        Vector2 tipScreenPositionOnScreen,
        Vector2 endScreenPositionOnScreen,
        Vector3 cutImageScale
    ) => LayLine(CutLine, tipScreenPositionOnScreen, endScreenPositionOnScreen, cutImageScale);

    public void UpdateChopCutline(
        Vector2 tipScreenPositionOnScreen,
        Vector2 endScreenPositionOnScreen,
        Vector3 cutImageScale
    ) => LayLine(ChopCutLine, tipScreenPositionOnScreen, endScreenPositionOnScreen, cutImageScale);

    public void RestartCutlineAnimation() => CutLine.RestartCutlineAnimation();

    /// <summary>Shows a child that has missed the line where it is.</summary>
    public void GlowCutline()
    {
        foreach (var line in Object.AllBelow<CutlineController>())
            line.Glow();
    }

    internal void LayLine(CutlineController line, Vector2 tip, Vector2 end, Vector3 look) =>
        line.Lay(canvasSize * tip / Window.Size, canvasSize * end / Window.Size, cutlineWidth, look);

    public void AdjustLine(float lastScreenRate) => Run(ChangeLine());

    private Routine ChangeLine()
    {
        yield return Wait.EndOfFrame; // when the camera has changed, too
        LayLineAgain?.Invoke();
    }

    // ---- fingers that carry the food

    /// <summary>The hand shows how to carry something from one point of the world to another.</summary>
    public void ShowWay(Vector3 from, Vector3 to) =>
        CarryingHand.Init(FromMiddle(from), FromMiddle(to), CarryTime, 0, autoPlay: true);

    private Vector3 FromMiddle(Vector3 point)
    {
        var part = Camera.ToScreen(point).AsVector2() / Window.Size;
        return new(canvasSize * (part - new Vector2(0.5f)), 0);
    }
}
