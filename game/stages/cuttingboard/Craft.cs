using System.Xml.Linq;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// One of the things that can be done at the cutting board: slicing, carrying, sawing... Each keeps what it has to
/// remember; what lies on the board is known to all.
/// </summary>
public abstract class Craft : Component
{
    protected const float Breath = 0.5f; // seconds between two things that happen by themselves

    protected CuttingBoardSubController Board => field ??= Object.Get<CuttingBoardSubController>()!;
    protected CuttingBoardStageUIMainController Screen => Board.Screen;
    protected XElement Step => Board.Step;
    protected SceneObject Things => Board.Things;
    protected SceneObject Pieces => Board.ingredientComponentParent;

    /// <summary>Another craft, for what it can do better.</summary>
    protected T The<T>()
        where T : Craft => Object.Get<T>()!;
}
