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
    private const float TossTime = 0.3f;
    private static readonly Vector3 outOfSight = new(0, 0.8f, 0);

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
        if (food != null)
            CommonFunctions.AddBasicQPVMTweenersAutoDestroyComponent(food, entry, autoStart: true);
        foreach (var piece in old)
        {
            var leaping = piece.Copy();
            leaping.MoveTo(leaping.WorldAt + outOfSight, TossTime, Ease.InQuad).With(ended: () => leaping.Destroy());
            piece.Scale = Vector3.Zero;
        }
        yield return Wait.Seconds(EntryTime);

        if (food != null)
            LayDown(food, entry);
    }

    /// <summary>Ready to be cut. What comes on a plate is laid down piece by piece.</summary>
    private void LayDown(SceneObject food, XElement entry)
    {
        bool isPlate = entry.Text("type") == "plate";
        SceneObject[] pieces = isPlate ? [.. food.Children] : [food];
        foreach (var piece in pieces)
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
        if (isPlate)
            food.Destroy();
    }
}
