using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;

namespace Kitchen.Stages.BowlFilling;

/// <summary>
/// Feels a finger anywhere, and shows the knife. Both stand beside the sandwich, not on it: whatever hangs on it rests while
/// it is cut, and nobody would notice that the finger lifts.
/// </summary>
internal sealed class KnifeOverSandwich : Component
{
    private const float CutTime = 0.3f; // seconds
    private const float LeaveTime = 0.4f; // seconds
    private const float Leaves = 0.5f; // so far up

    public required CutSanMingZhi Cutter { get; init; }
    public required SceneObject Knife { get; init; } // at the line's beginning
    public required float Dressing { get; init; } // lies so high, and looks out of the cut

    private SceneObject? area;

    protected override void SwitchedOn()
    {
        if (area != null)
            return;
        var middle = Object.Parent!.Parent!;
        area = middle.Add("finger");
        area.Add(new Canvas { Order = WholeScreen.BelowButtons });
        var receiver = area.FeelSlides();
        var refusal = Knife.Add(new Refusal { Towards = Vector2.UnitX });
        receiver.onPointerDownInputRecievedCallBack = refusal.Begin;
        receiver.onSlideInputReceivedCallBack = () => Slide(receiver);
        receiver.onPointerUpInputReceivedCallBack = Lift;
        Knife.MoveUnder(middle);
        Knife.IsOn = true;
    }

    private void Slide(SlideInputReceiver receiver)
    {
        if (Cutter.isCut)
            return;
        Cutter.OnSliderInputReceived(receiver);
        if (!Cutter.isCut)
            return;
        Refusal.On(Knife).Succeeded();
        Strip(Cutter.sanmingzhi);
        Dress(Cutter.sanmingzhi);
        var end = Cutter.ingredientEndTransform.WorldAt;
        Tweens
            .Sequence(Knife)
            .Then(Knife.MoveTo(end, CutTime, Ease.InOutSine))
            .Then(Knife.MoveTo(end + new Vector3(-Leaves, Leaves, 0), LeaveTime, Ease.InQuad));
        Knife.Destroy(after: CutTime + LeaveTime);
    }

    /// <summary>The layers were things to carry; their pieces are only to be seen.</summary>
    private static void Strip(SceneObject halves)
    {
        foreach (var part in halves.AllBelow<Component>(withInactive: true))
            if (part is not Renderer)
                part.DestroyNow();
    }

    /// <summary>What was squeezed out before isn't cut, but gone.</summary>
    private void Dress(SceneObject halves)
    {
        var bread = Object.Parent!;
        var origin = bread.Parent!.Parent!; // there the halves stood before they parted
        var cut = origin.ToLocal(bread.ToWorld(new(0, Dressing, 0)));
        foreach (var half in halves.Children)
            half.Add(Art.Place("sandwich_leaves/sandwich_dressing")).At = cut;
    }

    private void Lift()
    {
        if (!Cutter.isCut)
            return;
        Cutter.OnPointUpInputReceived();
        area!.Destroy();
    }
}
