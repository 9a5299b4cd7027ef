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
    private const float LongLine = 450; // from there on it has more dashes
    private const float CarryTime = 1.8f; // seconds in which the hand shows the way to the bowl

    private static readonly string[] dashes = ["icons/ui/cut_line", "icons/ui/cut_line_long"];

    public required SlideInputReceiver cutUIInputReceiver { get; init; }
    public required SlideInputReceiver chopCutUIInputReceiver { get; init; }
    public required SlideInputReceiver dragUIInputReceiver { get; init; }
    public required SlideInputReceiver brushUIInputReceiver { get; init; }
    public required SlideInputReceiver handleUIInputReceiver { get; init; }
    public required SlideInputReceiver cutsideUIInputReceiver { get; init; }
    public required SlideInputReceiver cutSanMingZhiUIInputReceiver { get; init; }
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

    public override void SwitchUICollection(string collectionName) =>
        SwitchUICollection(collectionName, default, default);

    public void SwitchUICollection(string collectionName, Vector2 cutlineStartPosition, Vector2 cutlineEndPosition)
    {
        SwitchAllUICollection(false);
        foreach (var part in cookingStepUICollectionArray)
        {
            if (part.stepName != collectionName)
                continue;
            part.SwitchUIRootElement(true);
            if (part.uiRootElement?.Get<BaseUIController>() is CuttingBoardCommonUIInterface line)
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
    ) => LayLine(Object["CutUI/InputDetector"], tipScreenPositionOnScreen, endScreenPositionOnScreen, cutImageScale);

    public void UpdateChopCutline(
        Vector2 tipScreenPositionOnScreen,
        Vector2 endScreenPositionOnScreen,
        Vector3 cutImageScale
    ) =>
        LayLine(Object["ChopCutUI/InputDetector"], tipScreenPositionOnScreen, endScreenPositionOnScreen, cutImageScale);

    public void RestartCutlineAnimation() =>
        Object["CutUI/InputDetector/Img"].Get<CutlineController>()!.RestartCutlineAnimation();

    /// <summary>Shows a child that has missed the line where it is.</summary>
    public void GlowCutline()
    {
        foreach (var line in Object.AllBelow<CutlineController>())
            line.Glow();
    }

    internal void LayLine(SceneObject strip, Vector2 tip, Vector2 end, Vector3 look)
    {
        var (from, to) = (canvasSize * tip / Window.Size, canvasSize * end / Window.Size);
        var element = strip.Get<Element>()!;
        Tweens.Stop(strip);
        strip.Scale = Vector3.One;
        strip.Angles = new(0, 0, CommonFunctions.CalculateAngleBasedOnTwoPoints(from, to) - 90);
        element.Place = (from + to) / 2;
        element.Size = new(cutlineWidth, Vector2.Distance(from, to));
        strip["Img"].Scale = look;
        strip["Img/Arrow"].Scale = new Vector3(0.5f) / look;

        var image = Assets.Image(dashes[element.Size.Y > LongLine ? 1 : 0]);
        strip["Track"].Get<Picture>()!.Image = strip["Img"].Get<Picture>()!.Image = image;
        strip.Find("Hand")?.Angles = -strip.Angles; // it stays upright
    }

    public void AdjustLine(float lastScreenRate) => Run(ChangeLine());

    private Routine ChangeLine()
    {
        yield return Wait.EndOfFrame; // when the camera has changed, too
        LayLineAgain?.Invoke();
    }

    // ---- fingers that carry the food

    /// <summary>The hand shows how to carry something from one point of the world to another.</summary>
    public void ShowWay(Vector3 from, Vector3 to) =>
        Object["DragUI/Hand"]
            .Get<QPVMTweenBase>()!
            .Init(FromMiddle(from), FromMiddle(to), CarryTime, 0, autoPlay: true);

    private Vector3 FromMiddle(Vector3 point)
    {
        var at = Camera.ToScreen(point);
        return new(canvasSize * (new Vector2(at.X, at.Y) / Window.Size - new Vector2(0.5f)), 0);
    }
}
