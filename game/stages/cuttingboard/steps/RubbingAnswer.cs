using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// Food on the grater quivers after a stroke that grates nothing: a tap, or one to the side. Who lifts the finger between down and
/// up isn't scolded for the way back.
/// </summary>
internal sealed class RubbingAnswer
{
    private bool isOnTheWayBack;

    public void Begin(SceneObject food)
    {
        if (!isOnTheWayBack)
            Refusal.On(food, towards: -Vector2.UnitY).BeginAnywhere();
        isOnTheWayBack = false;
    }

    public void Grated(SceneObject food)
    {
        Refusal.On(food).Succeeded();
        isOnTheWayBack = true;
    }
}
