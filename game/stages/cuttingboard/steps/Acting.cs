using System.Xml.Linq;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Food that knows itself what is done with it: a cabbage is peeled, a squid pulled apart.</summary>
public sealed class Acting : Craft
{
    private const float Tick = 0.5f;
    private const float EntryTime = 1;
    private const float SlideTime = 0.5f;
    private const float Aside = -0.105f;
    private const float GatherTime = 0.5f;
    private const float UnfoldTime = 0.3f;
    private const float Folded = 0.93f; // of its size

    public Routine LetAct()
    {
        var model = Board.currentIngredient!.Get<CuttingBoardIngredientModelController>()!;
        model.Reset();
        while (!model.isAnimationFinished)
            yield return Wait.Seconds(Tick);
    }

    /// <summary>Afterwards it makes room, or something else takes its place.</summary>
    public Routine LetActAndGoOn()
    {
        var step = Step;
        yield return Run(LetAct());
        yield return null;
        if (step.Element("SubIngredient") is not { } entry)
        {
            foreach (var piece in Pieces.Children)
                piece.MoveLocalXTo(Aside, SlideTime);
            yield break;
        }

        var old = Pieces.Children.ToArray();
        foreach (var piece in old)
            piece.MoveUnder(Object);
        var food = CuttingBoardSubController.Bring(entry, Pieces);
        bool isPlate = entry.Text("type") == "plate";
        SceneObject[] next =
            food == null ? []
            : isPlate ? [.. food.Children]
            : [food];
        if (food != null)
            CommonFunctions.AddBasicQPVMTweenersAutoDestroyComponent(food, entry, autoStart: true);
        Gather(old, next);
        yield return Wait.Seconds(EntryTime);

        foreach (var piece in next)
            LayDown(piece, entry);
        if (isPlate)
            food?.Destroy();
    }

    /// <summary>The old pieces slide together, and the next ones, which look like them, unfold in their place.</summary>
    private static void Gather(SceneObject[] old, SceneObject[] next)
    {
        foreach (var piece in old)
        {
            if (next.MinBy(one => Vector3.Distance(one.WorldAt, piece.WorldAt)) is { } nearest)
            {
                var seen = piece.Copy();
                var there = new Pose(seen.Parent!.ToLocal(nearest.WorldAt), seen.Turn, seen.Scale);
                seen.MoveTo(there, GatherTime, Ease.InOutSine).With(ended: () => seen.Destroy());
            }
            piece.Scale = Vector3.Zero;
        }
        foreach (var piece in next)
        {
            var size = piece.Scale;
            piece.Scale = Vector3.Zero;
            Tweens
                .Value(Folded, 1, UnfoldTime, share => piece.Scale = share * size, Ease.OutBack, piece)
                .With(delay: GatherTime);
        }
    }

    /// <summary>Ready to be cut.</summary>
    private void LayDown(SceneObject piece, XElement entry)
    {
        if (entry.Element("Components") != null)
        {
            if (entry.Element("CapRegion") != null && piece.Get<CapRegion>() == null)
                piece.Add(new CapRegion());
            if (entry.Element("MeshCutter") != null && piece.Get<MeshCutter>() == null)
                piece.Add(new MeshCutter());
        }
        piece.MoveUnder(Pieces);
    }
}
