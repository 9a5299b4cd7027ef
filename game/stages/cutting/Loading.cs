/*
 * Brings an ingredient onto the board and makes it currentIngredient. LoadIngredientStep creates
 * it from the step's prefab, lets it fall if the step says so, and adds what it needs to be cut;
 * LoadPlateStep has the child drag a piece off a plate instead. Both end by hanging the food under
 * ingredientComponentParent, where the cutting steps look for it. When Load gives null, both set
 * isIngredientMissing and stop. LoadResultingIngredientDish prepares a finished model and keeps it
 * switched off.
 */
using System.Xml.Linq;
using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Food comes onto the board: it drops in from above, or the child takes it from a plate.</summary>
public sealed partial class CuttingBoardSubController
{
    private const string Thud = "CJ03_01";
    private const string FoodTag = "Ingredient";

    // parts of the fall's time, one after the other
    private const float Lands = 0.2f;
    /// <summary>
    /// Counted from the landing: a fall of 1 second has its thud at 0.2 and lets the step go on at
    /// 1.1. By then the tween is over, so nothing moves the food while it gets its new parent.
    /// </summary>
    private const float Rests = 0.9f;

    // a piece from the plate: how large, how far from the eye
    private const float InHand = 0.64f;
    private const float BelowFinger = 1.06f;
    private static readonly Pose takenPlace = new(
        new(-0.0398f, -0.0645f, -0.0723f),
        Engine.World.Turn(new(10, -200, 0)),
        new(1.22f)
    );

    // it touches the board when the thud is heard, and hops twice
    private static readonly Curve falls = new(
        new(0, 0, 0, 4),
        new(Lands, 1, 8, -1.6f),
        new(0.37f, 0.87f),
        new(0.54f, 1, 1.6f, -0.8f),
        new(0.64f, 0.96f),
        new(0.74f, 1, 1)
    );

    private SceneObject? currentPlate;
    private SceneObject? currentIngredientResultPlate; // a finished model that takes the place of the child's pieces

    public Routine LoadIngredientStep()
    {
        currentIngredient.Alive()?.Destroy();
        var step = Step;
        string prefab = step.Text("prefab");
        Log.Error($"-----加载原料---{prefab}");
        currentIngredient = Load(prefab, Object);
        if (currentIngredient == null)
        {
            Log.Error("Target ingredient cannot be loaded");
            isIngredientMissing = true;
            yield break;
        }
        currentIngredient.Name = "CurrentIngredient";
        currentIngredient.Scale = step.Vector("localScale");
        currentIngredient.Angles = step.Vector("localRotation");

        if (step.Element("QPVMTweenPosition") is { } way)
        {
            float time = way.Number("time");
            // Put at the start right away, so it doesn't show at the template's place while the
            // tween's delay runs.
            currentIngredient.At = way.Vector("from");
            var fall = currentIngredient.Add(new QPVMTweenPosition { animationYCurve = falls });
            fall.InitAutoDestroyComponent(
                way.Vector("from"),
                way.Vector("to"),
                time,
                way.Number("delay"),
                autoPlay: true
            );
            yield return Wait.Seconds(Lands * time);
            PlaySound(Thud);
            Wobble();
            foreach (var thing in Scene.All<Wobble>())
                thing.Shake(); // all that stands on the same table
            yield return Wait.Seconds(Rests * time);
        }
        // From here on the child model is the ingredient, so the cutter and the new parent go to
        // it and not to the object around it.
        if (currentDishName == RoastDuck)
            currentIngredient = currentIngredient["kaoya"];
        if (step.Element("Components") is { } parts)
            MakeCuttable(currentIngredient, parts, prefab);
        currentIngredient.MoveUnder(ingredientComponentParent);
        SayIngredient();
        BannerComponent.AddBannerComponent(step, ingredientComponentParent);
    }

    /// <summary>Null, and the name in the log, for what can't be made.</summary>
    private static SceneObject? Load(string prefab, SceneObject parent)
    {
        try
        {
            return Templates.Create($"{resourcesParentDirPath}/{prefab}", parent);
        }
        catch (Exception error)
        {
            Log.Error($"{prefab}: {error.Message}");
            return null;
        }
    }

    private static void MakeCuttable(SceneObject food, XElement parts, string prefab)
    {
        if (parts.Element("CapRegion") is { } region)
            food.Add(new CapRegion { Start = region.Pair("start"), Size = region.Pair("size") });
        // Without a MeshCutter, FoodBelow gives null for this food and the knife leaves it whole.
        // A CapRegion may be added even then.
        if (parts.Element("MeshCutter") == null)
            return;
        food.Add(new MeshCutter());
        // Compared with false because the result is null for food without a renderer, and then
        // nothing is logged.
        if (food.Get<Renderer>()?.Mesh.IsClosed == false)
            Log.Error($"{prefab} has a hole: its slices will have one, too. Close the model.");
    }

    private void SayIngredient()
    {
        if (ingredientData!.Attribute("voice") is { } voice)
            PlayVoice(voice.Value);
    }

    // ---- from a plate

    public Routine LoadPlateStep()
    {
        var step = Step;
        // A plate that is already there is used again, so several steps can take pieces from it.
        if (currentPlate == null)
            currentPlate = Load(step.Text("prefab"), generalParent!);
        if (currentPlate == null)
        {
            Log.Error("Target plate cannot be loaded");
            isIngredientMissing = true;
            yield break;
        }
        var slide = currentPlate.Get<QPVMTweenPosition>();
        slide?.Play();
        foreach (var piece in currentPlate.Children)
            BannerComponent.AddBannerComponent(step, piece);

        SceneObject? taken = null;
        // One round per frame, until a taken piece is let go away from the plate. Let go over the
        // plate, it gets its whole former pose back, size included, and the child can choose
        // again. So `taken` is set whenever the loop ends.
        for (var home = Pose.None; ; )
        {
            if (taken == null && PieceBelowFinger() is { } piece)
            {
                SayIngredient();
                (taken, home) = (piece, piece.Pose);
                taken.Scale = new(InHand);
            }
            if (taken != null && !Pointer.IsDown)
            {
                if (!FFU.DoRaycastFromMouseAll(currentPlate))
                    break;
                taken.Pose = home; // it is to wait a little longer
                taken = null;
            }
            taken?.WorldAt = Camera.FromScreen(new(Pointer.At, BelowFinger));
            yield return null;
        }

        currentIngredient = taken;
        taken.MoveUnder(Object);
        taken.Name = "CurrentIngredient";
        slide?.PlayReverse();
        // Set while the piece hangs under Object, so takenPlace is measured from there and not
        // from ingredientComponentParent.
        taken.Pose = takenPlace;
        taken.MoveUnder(ingredientComponentParent);
    }

    /// <summary>
    /// Finds a piece just in the frame the finger goes down. The tag sits on the object that is
    /// hit, while the piece to move is its parent. As long as currentIngredient is set nothing can
    /// be taken, and LoadPlateStep goes on waiting.
    /// </summary>
    private SceneObject? PieceBelowFinger() =>
        Pointer.WentDown
        && currentIngredient == null
        && Rays.First(Camera.Ray(Pointer.At), out var hit)
        && hit.Object.Tag == FoodTag
            ? hit.Object.Parent
            : null;

    // ---- the finished model of an ingredient

    public void LoadResultingIngredientDish(string ingredientName)
    {
        // Dish A with ingredient B needs Results/A_CuttingBoardResult_B. If that can't be loaded,
        // currentIngredientResultPlate keeps the value it had.
        string name = $"{currentDishName}_CuttingBoardResult_{ingredientName}";
        if (Load($"Results/{name}", ingredientResultDishParent) is not { } plate)
        {
            Log.Error($"Resulting resource cannot be loaded: {resourcesParentDirPath}/Results/{name}");
            return;
        }
        currentIngredientResultPlate = plate;
        plate.IsOn = false;
        plate.Name = name;
    }
}
