using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The child rubs the food down the grater; each stroke leaves a bundle of shreds, and the food gets shorter.</summary>
public sealed class Grating : Craft
{
    // parts of the time in which the grater comes, one after the other
    private const float Lands = 0.2f;
    private const float Rests = 0.9f;

    private const float Thin = 0.02f; // so much lower it sits after each stroke
    private const float LeaveDelay = 0.2f;
    private const float LeaveTime = 1;
    private const float GraterStays = 0.3f;
    private static readonly Vector3 leavesTo = new(0.083f, 0.772f, 0.557f);

    // where the shreds fall
    private const float Beside = -0.077f;
    private const float Above = 0.04f;
    private const float Near = -0.097f;
    private const float Far = 0.01f;

    private static readonly Vector2 handWay = new(-120, 150); // units of the screen: the food slides down to the right

    private BrushInputController controller = null!;
    private Vector3 bigScale,
        oriScale; // of the food: under the finger, and at rest
    private readonly RubbingAnswer answer = new();

    public Routine Rub()
    {
        Board.CuttingBoardReset();
        var step = Step;
        var food = Board.currentIngredient!;
        (oriScale, bigScale) = (food.Scale, step.Vector("bigScale"));
        int strokes = step.Whole("targetChopCount");
        var tool = step.Element("Tool")!;
        var brushTool = Board.BringTool(tool)!;
        if (tool.Element("QPVMTweenPosition") is { } way)
        {
            float time = way.Number("time");
            brushTool.At = way.Vector("from");
            brushTool
                .Add(Landing.Fall())
                .InitAutoDestroyComponent(
                    way.Vector("from"),
                    way.Vector("to"),
                    time,
                    way.Number("delay"),
                    autoPlay: true
                );
            yield return Wait.Seconds(Lands * time);
            Board.PlaySound(Sfx.Thud);
            yield return Wait.Seconds(Rests * time);
        }

        LetShredsPass(food);
        PutOn(brushTool.Get<Grater>()!, food, step.Number("h"));
        Board.ingredientTipTransform.At = step.Vector("tipPosition");
        Board.ingredientEndTransform.At = step.Vector("endPosition");
        var middle = Things.ToWorld(step.Vector("midPosition"));
        for (int stroke = 1; stroke <= strokes; stroke++)
        {
            yield return Wait.Until(() => controller.isBottomReached);
            controller.isBottomReached = false;
            answer.Grated(Board.currentIngredient!);
            CutOff(middle, stroke * Thin);
            Board.PlaySound(Sfx.Grates);
            DropShreds(step);
        }
        Screen.SwitchAllUICollection(false);
        yield return Run(Leave(brushTool));
        foreach (var bundle in Pieces.Children.ToArray())
            Freeze(bundle);
        BannerComponent.AddBannerComponent(step, Pieces);
    }

    /// <summary>From now on the finger leads the food down the grater's face.</summary>
    private void PutOn(Grater grater, SceneObject food, float height)
    {
        grater.Face.Object.WorldTurn = Things.WorldTurn;
        controller = food.Add(new BrushInputController { Grater = grater, h = height });
        controller.SetOn();
        Screen.SwitchUICollection("BrushStep");
        Screen.Ask(Glove.Rub(grater.Grip, handWay), Lines.RubItUpAndDown);
    }

    // ---- the finger

    public void Press()
    {
        Size(bigScale);
        if (Rubbed is not { } rubbed)
            return;
        answer.Begin(rubbed.Object);
        Sounds.Take();
        rubbed.Finger = Screen.brushUIInputReceiver.pointerDownPosition;
        rubbed.OnPress();
    }

    public void Drag()
    {
        if (Rubbed is not { } rubbed)
            return;
        Size(bigScale);
        rubbed.Finger = Screen.brushUIInputReceiver.currentPointerPosition;
        rubbed.OnDrag();
    }

    public void Release() => Size(oriScale);

    private BrushInputController? Rubbed => Board.currentIngredient.Alive()?.Get<BrushInputController>();

    private void Size(Vector3 scale) => Board.currentIngredient.Alive()?.Scale = scale;

    // ---- each stroke

    /// <summary>What lies beyond the grater's face goes; the rest sits lower.</summary>
    private void CutOff(Vector3 middle, float lower)
    {
        var food = Board.currentIngredient!;
        var (tip, end) = (Board.ingredientTipTransform.WorldAt, Board.ingredientEndTransform.WorldAt);
        var normal = Vector3.Normalize(Vector3.Cross(tip - end, tip - middle));
        var (pose, parent) = (food.Pose, food.Parent);
        The<Juiciness>().Crumble(food, tip);
        if (
            food.Get<MeshCutter>()?.IngredientSplit(new Plane(normal, -Vector3.Dot(normal, tip)))
            is not var (first, last)
        )
        {
            Log.Info("list is null");
            controller.d = lower;
            return;
        }
        first.DestroyNow();
        last.MoveUnder(parent);
        last.Name = $"C{Board.cutCount++}";
        LetShredsPass(last);
        last.Pose = pose;
        food.DestroyNow();
        Board.currentIngredient = last;
        controller = last.Get<BrushInputController>()!;
        controller.d = lower;
    }

    private static void LetShredsPass(SceneObject food)
    {
        foreach (var part in food.Components)
            if (part is Collider)
                part.IsOn = false;
    }

    private void DropShreds(XElement step)
    {
        if (CuttingBoardSubController.Load(step.Text("prefab"), Pieces) is not { } shreds)
            return;
        shreds.At = new(Beside, Above, Chance.Real(Near, Far));
        shreds.Angles = new(180, Chance.Whole(80) - 20, 180);
        foreach (var shred in shreds.Children)
            shred.Free();
    }

    private Routine Leave(SceneObject grater)
    {
        foreach (var thing in (SceneObject[])[grater, Board.currentIngredient!])
            thing.MoveLocalTo(thing.Parent!.ToLocal(Things.ToWorld(leavesTo)), LeaveTime).With(delay: LeaveDelay);
        yield return Wait.Seconds(GraterStays);
        grater.Destroy();
    }

    /// <summary>From now on a bundle is one piece. What is left of the food goes.</summary>
    private static void Freeze(SceneObject bundle)
    {
        if (bundle.Children.Count == 0)
        {
            bundle.DestroyNow();
            return;
        }
        foreach (var shred in bundle.Children)
        {
            shred.Get<Body>()?.DestroyNow();
            shred.Get<Collider>()?.DestroyNow();
        }
        bundle.MakeOnePiece();
    }
}
