using System.Xml.Linq;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>From the procedure file to the steps of this visit: ingredient after ingredient, at last the full plates.</summary>
public sealed partial class CuttingBoardSubController
{
    public const string ProcedureFile = resourcesParentDirPath + "/CutStageSetting";

    private XElement? cuttingBoardData,
        dishProcedureData,
        ingredientData;
    private int currentIngredientIndex;
    private bool isIngredientMissing; // then its steps pass by

    /// <summary>Whether a dish has anything to be cut. Its second visit has a procedure of its own: the name and 1.</summary>
    public static bool Knows(DishesType dish, int visit) =>
        StageProcedure.Of(ProcedureFile, CommonFunctions.DishTypeToString(dish) + (visit == 0 ? "" : visit)) != null;

    protected override Routine LoadStageStepList()
    {
        stageStepList = [];
        currentIngredientIndex = -1;
        cuttingBoardData = Assets.Data<XElement>(ProcedureFile);
        if (cuttingBoardData == null)
            Log.Error("CuttingBoard data cannot be null");
        dishProcedureData = StageProcedure.Of(ProcedureFile, currentDishName);
        if (dishProcedureData == null)
        {
            Log.Error("DishProcedureData cannot be null");
            yield break;
        }

        for (int i = 0; dishProcedureData.Element($"Ingredient{i}") is { } ingredient; i++)
        {
            stageStepList.Add(IncrementIngredientIndexStep);
            stageStepList.Add(CleanUpResultIngreidnetsStep);
            string name = ingredient.Text("name");
            var steps = cuttingBoardData!.Element("Ingredients")?.Element(name);
            if (steps == null)
                Log.Error($"Could not load ingredient data: {name}");
            for (int k = 0; steps?.Element($"Step{k}") is { } step; k++)
            {
                stageStepList.Add(OfThisIngredient(StepFor(step.Attribute("type")?.Value)));
                yield return null;
            }
        }
        stageStepList.Add(DisplayResultPlates);
    }

    /// <summary>A step that nobody can do keeps its place, or the others would read their neighbours' elements.</summary>
    private StageStepDelegate? StepFor(string? type) =>
        type switch
        {
            "LoadIngredient" => LoadIngredientStep,
            "LoadPlate" => LoadPlateStep,
            "DuplicateCurrentIngredientToCache" => DuplicateCurrentIngredientToCacheStep,
            "CacheFirst" => CacheFirstStep,
            "CacheLast" => CacheLastStep,
            "RetrieveCacher" => RetrieveCachedIngredient,
            "CalculateCurrentIngredientWorldPosition" => CalculateCurrentIngredientWorldPosition,
            "Wait" => WaitStep,
            "Rotate" => RotateStep,
            "Chop" => ChopStep,
            "ChopCut" => ChopCutStep,
            "RandomChop" => RandomChopStep,
            "Cutline" => CutLineStep,
            "FalseCut" => FalseCutStep,
            "ResultPlate" => ResultPlateStep,
            "CacheResultPlate" => CacheResultPlateStep,
            "WireBrush" => WireBrushStep,
            "Shred" => ShredStep,
            "Animation" => AnimationStep,
            "AnimationController" => AnimationControllerStep,
            "HandleShrimp" => HandleShrimp,
            "CutSide" => CutSideStep,
            "CutSanMingZhi" => CutSanMingZhiStep,
            _ => Unknown(type),
        };

    private static StageStepDelegate? Unknown(string? type)
    {
        Log.Error($"Type is not supported: {type}");
        return null;
    }

    private StageStepDelegate? OfThisIngredient(StageStepDelegate? step) =>
        step == null ? null : () => isIngredientMissing ? Nothing() : step();

    /// <summary>After an ingredient's last bowl only the keeping of it is left to do.</summary>
    internal bool IsBowlDone => ingredientData?.Element($"Step{currentStepIndex + 2}") == null;

    internal bool IsLastBowl =>
        IsBowlDone && dishProcedureData?.Element($"Ingredient{currentIngredientIndex + 1}") == null;

    /// <summary>How the next ingredient comes, if it comes by itself.</summary>
    internal XElement? NextLoading =>
        dishProcedureData?.Element($"Ingredient{currentIngredientIndex + 1}") is { } next
        && cuttingBoardData!.Element("Ingredients")?.Element(next.Text("name"))?.Element("Step0") is { } step
        && step.Text("type") == "LoadIngredient"
            ? step
            : null;

    /// <summary>Skips the steps of an ingredient that can't be loaded.</summary>
    internal void PassBy() => isIngredientMissing = true;

    internal bool HasVoice => ingredientData!.Attribute("voice") != null;

    internal void SayIngredient()
    {
        if (HasVoice)
            PlayVoice(ingredientData!.Text("voice"));
    }

    /// <summary>No fanfare over an empty board.</summary>
    protected override Routine DisplayEndEffect() => stageStepList.Count == 0 ? Nothing() : base.DisplayEndEffect();

    private static Routine Nothing()
    {
        yield break;
    }

    // ---- before each ingredient; both leave the count at -1, so that its first step is number 0

    public Routine IncrementIngredientIndexStep()
    {
        currentIngredientIndex++;
        ingredientData = cuttingBoardData!
            .Element("Ingredients")
            ?.Element(dishProcedureData!.Element($"Ingredient{currentIngredientIndex}")!.Text("name"));
        isIngredientMissing = ingredientData == null;
        currentStepIndex = -1;
        yield return null;
    }

    public Routine CleanUpResultIngreidnetsStep()
    {
        CleanUpResultIngreidnets();
        currentStepIndex--;
        yield return null;
    }
}
