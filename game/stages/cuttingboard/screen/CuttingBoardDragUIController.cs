using Kitchen.Foundation.Input;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Feels the finger that carries the food to the bowl. Meanwhile there is no line to cut along.</summary>
public sealed class CuttingBoardDragUIController : SlideInputReceiver, CuttingBoardCommonUIInterface
{
    public void SetCutline(Vector2 startScreenPosition, Vector2 endScreenPosition) { }
}
