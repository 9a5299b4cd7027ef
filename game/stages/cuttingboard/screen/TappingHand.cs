using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Interface;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Taps the knife again and again, until all is cut. A line beside it would look as if the knife had to be drawn.</summary>
public sealed class TappingHand : BaseUIController, CuttingBoardCommonUIInterface
{
    public required IndicationUIController Hand { get; init; }
    public required Element Knife { get; init; } // there it taps

    public void SetCutline(Vector2 startScreenPosition, Vector2 endScreenPosition)
    {
        Knife.Place = mRectTransform!.Area.Size * (startScreenPosition + endScreenPosition) / 2 / Window.Size;
        Hand.DisplayIndication();
    }
}
