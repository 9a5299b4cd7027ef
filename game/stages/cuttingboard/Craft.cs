using System.Xml.Linq;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// One of the things that can be done at the cutting board: slicing, carrying, sawing... Each keeps what it has to
/// remember; what lies on the board is known to all.
/// </summary>
public abstract class Craft : Component
{
    protected const float Breath = 0.5f; // seconds between two things that happen by themselves
    protected const float ToolTime = 0.3f; // seconds, to where it is used

    protected CuttingBoardSubController Board => field ??= Object.Get<CuttingBoardSubController>()!;
    protected CuttingBoardStageUIMainController Screen => Board.Screen;
    protected XElement Step => Board.Step;
    protected SceneObject Things => Board.Things;
    protected SceneObject Pieces => Board.ingredientComponentParent;

    /// <summary>What is seen of a tool comes from there. The tool itself is in its place at once.</summary>
    protected void SlideIn(SceneObject tool, Vector3 from)
    {
        var seen = tool.Children[0];
        var place = seen.At;
        seen.At += Within(tool, from);
        seen.MoveLocalTo(place, ToolTime, Ease.OutQuad);
    }

    /// <summary>A way on the board, as the tool's children count it.</summary>
    protected Vector3 Within(SceneObject tool, Vector3 way) =>
        tool.ToLocal(tool.WorldAt + Things.ToWorld(way) - Things.ToWorld(Vector3.Zero));

    /// <summary>Another craft, for what it can do better.</summary>
    protected T The<T>()
        where T : Craft => Object.Get<T>()!;
}
