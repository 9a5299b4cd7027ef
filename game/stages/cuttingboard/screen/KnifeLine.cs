using Kitchen.Foundation.Interface;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Where the knife will fall at the next tap.</summary>
public sealed class KnifeLine : BaseUIController, CuttingBoardCommonUIInterface
{
    public required CutlineController Line { get; init; }

    public void SetCutline(Vector2 startScreenPosition, Vector2 endScreenPosition) =>
        CuttingBoardStageUIMainController.instance?.LayLine(Line, startScreenPosition, endScreenPosition, Vector3.One);
}
