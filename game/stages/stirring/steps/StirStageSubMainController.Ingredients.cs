using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>Food that lies in the bowl, or is carried there from its plate.</summary>
public sealed partial class StirStageSubMainController
{
    private const float SlideTime = 1; // seconds for a plate, with a breath
    private const float DropHeight = 0.3f; // over the food in the bowl
    private static readonly Vector3 outOfSight = new(10, 10, 10);

    private Routine InitialIngredientStep()
    {
        if (Load(Step.Text("prefab"), containerIngredientParent) is { } food)
            Lay(food, Step);
        yield return null;
    }

    /// <summary>The plate is only a way to name several pieces at once.</summary>
    private Routine InitialIngredientWithPlate()
    {
        if (Load($"{resourcesDirPath}/{Step.Text("prefab")}", containerIngredientParent) is { } plate)
        {
            plate.IsOn = false;
            plate.WorldAt = outOfSight;
            Lay(plate, Step);
            if (plate.Find(SlidingTray.Food) is { } food)
                while (food.Children is [var piece, ..])
                    piece.MoveUnder(containerIngredientParent);
            plate.Destroy();
        }
        yield return null;
    }

    private Routine AddIngredientStep()
    {
        AddIngredientReset();
        if (Load(Step.Text("prefab"), ingredientParent) is not { } plate)
            yield break;
        currentIngredientPlate = plate;
        var drag = new StirStageIngredientController { voiceKey = Step.Text("sound") };
        drag.SetCamera(Camera);
        drag.SetDropTargetCollider(dropCollider);
        plate.Add(drag);
        Put(plate, Step);
        var food = plate.Children[0];
        foreach (var piece in food.Children)
            Hold(piece);

        bool isLarge = plate.Name.Contains("Cong") || plate.Name.Contains("MangGuoLi");
        BannerComponent.AddBannerComponent(Step, isLarge ? food : plate);
        ingredientParent.SlideIn();
        yield return Wait.Seconds(SlideTime);

        dropCollider.IsOn = true;
        var prompt = Ask(plate, Glove.Carry(food, containerIngredientParent.WorldAt), drag.voiceKey);
        while (food.Children.Count > 0)
            yield return null;
        prompt.Destroy();
        dropCollider.IsOn = false;
        AudioManager.Play(Sfx.Ping, AudioPlayMode.Multiple);
        ingredientParent.SlideOut();
        yield return Wait.Seconds(SlideTime);

        plate.Destroy();
        foreach (var piece in containerIngredientParent.Children)
            if (piece.Get<Body>() is { } body)
            {
                body.IsHeld = true;
                piece.Get<Collider>()?.IsOn = true;
            }
    }

    /// <summary>Its holder waits beside the picture.</summary>
    public void AddIngredientReset() => ingredientParent.At = ingredientParent.Get<QPVMTweenPosition>()!.fromValue;

    /// <summary>Everything in a holder falls into the bowl.</summary>
    public void DropIngredientToContainer(SceneObject ingredientParent)
    {
        ingredientParent.WorldAt = containerIngredientParent.WorldAt + DropHeight * Vector3.UnitY;
        while (ingredientParent.Children is [var piece, ..])
        {
            piece.Get<Body>()?.IsHeld = false;
            piece.Get<Collider>()?.IsOn = true;
            piece.MoveUnder(containerIngredientParent);
        }
    }

    /// <summary>It rides with its plate.</summary>
    private static void Hold(SceneObject piece)
    {
        if (piece.Get<Body>() is { } body && piece.Get<Collider>() is { } collider)
            (body.IsHeld, collider.IsOn) = (true, false);
        else
            Log.Error($"{piece.Name} can't fall: it needs a body and a collider.");
    }

    /// <summary>As far as the step says where.</summary>
    private static void Lay(SceneObject thing, XElement step)
    {
        thing.At = step.Vector("localPosition", thing.At);
        thing.Scale = step.Vector("localScale", thing.Scale);
        if (step.Has("localRotation"))
            thing.Angles = step.Vector("localRotation");
    }

    private static void Put(SceneObject thing, XElement step)
    {
        thing.At = step.Vector("localPosition");
        thing.Scale = step.Vector("localScale");
        thing.Angles = step.Vector("localRotation");
    }
}
