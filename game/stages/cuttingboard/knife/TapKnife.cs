using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The knife stands over the next cut, and each tap lets it fall.</summary>
public sealed class TapKnife : Craft
{
    // seconds
    private const float FallTime = 0.1f;
    private const float CutTime = 0.12f;
    private const float RiseTime = 0.1f;
    private const float LeaveTime = 0.4f;
    private static readonly Vector3 up = new(0, 0.14f, -0.122f),
        down = new(0, 0.1f, -0.122f); // from the cut
    private static readonly Vector3 entrance = new(0.8f, 0.1f, -0.2f);

    private readonly Advice tapOn = new(Lines.TapTap); // for who saws or presses: each tap cuts only once
    private SceneObject? chopTool;

    public void Take(XElement step)
    {
        var tool = step.Element("Tool")!;
        chopTool = CuttingBoardSubController.Load(tool.Text("prefab"), Things)!;
        (chopTool.Scale, chopTool.Angles) = (tool.Vector("localScale"), tool.Vector("localRotation"));
        chopTool.At = entrance;
        Screen.chopInputReceiver = chopTool.Get<CuttingBoardKnifeModelController>()!.tapInputReceiver;
    }

    public void PutAway()
    {
        Screen.SwitchAllUICollection(false);
        chopTool!["TapInputReceiver"].IsOn = false;
        chopTool.MoveLocalTo(entrance, LeaveTime, Ease.InQuad);
        chopTool.Destroy(after: LeaveTime);
    }

    /// <summary>Over as soon as it has cut. `lineParts`: half of its cut is such a part of the screen.</summary>
    public Routine WaitForTap(Vector3 point, int lineParts)
    {
        ShowHand();
        var knife = chopTool!;
        knife.MoveTo(FromBoard(up), RiseTime);
        var taps = Screen.chopInputReceiver!;
        int before = taps.tapCount;
        yield return Wait.Until(IsTapped);

        Tweens.Stop(knife);
        knife.MoveTo(FromBoard(down), FallTime, Ease.InQuad);
        yield return Wait.Seconds(CutTime);
        Board.PlayChopSound();

        bool IsTapped()
        {
            tapOn.Watch(isInVain: Pointer.IsDown);
            return taps.tapCount != before;
        }

        void ShowHand()
        {
            var (tip, end) = The<Slicing>().LineAt(point, lineParts);
            Screen.SwitchUICollection("ChopStep", tip, end);
            Screen.LayLineAgain = ShowHand;
        }

        Vector3 FromBoard(Vector3 way) => point + Vector3.Transform(way, Things.WorldTurn);
    }
}
