using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Sushi;

/// <summary>
/// One visit to the mat. Dishes slide in from the side; what lies on them goes onto the mat, which is rolled up. The roll is cut
/// and put on its plate.
/// </summary>
public sealed partial class SuShiRollSubController : StageSubController<SuShiRollSubController>
{
    public const string Procedure = resourcesParentDirPath + "/SuShiRollStageSetting";

    private const string resourcesParentDirPath = "Kitchen/SuShiRollStage";
    private const float Tick = 0.5f; // seconds between two looks at what the child has done
    private static readonly Pose party = new(new(0.1f, 0.2f, -0.046f), Quaternion.Identity, new(0.6f));

    public required SceneObject ingredientParent { get; init; } // the dishes hang below it and slide along
    public required SceneObject container { get; init; } // the mat, as long as single things are put there
    public required Collider FlatMat { get; init; }
    public required SceneObject zhuqian { get; init; } // the mat, as soon as there is rice on it
    public required MiFanInputController RiceInput { get; init; }
    public required SceneObject Dressing { get; init; } // what was squeezed out
    public required SceneObject RollInput { get; init; }
    public required CutController Cut { get; init; }
    public required DragController Serving { get; init; }
    public Particles? fillFx { get; init; } // when the sushi stands in the middle

    /// <summary>Shows the child what the running step waits for.</summary>
    public IndicationUISetController? indicationUISetController =>
        generalParent.Alive()?.GetBelow<IndicationUISetController>();

    private SceneObject? ingredientPlate; // the dish of this step
    private SceneObject? prompt;

    private QPVMTweenPosition Slide => ingredientParent.Get<QPVMTweenPosition>()!;

    protected override string ProcedureFile => Procedure;

    protected override StageStepDelegate? StepFor(string type) =>
        type switch
        {
            "Wait" => WaitStep,
            "Drag" => DragStep,
            "Animation" => AnimationStep,
            "AddMutiIngredient" => AddMutiIngredientStep,
            "Cut" => CutStep,
            "AddIngredient" => AddIngredientStep,
            "AddPowderCondiment" => AddPowderCondimentStep,
            _ => null,
        };

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = SuShiRollCameraController.instance;
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.Pose = party;
    }

    /// <summary>The empty mat lies beside the stage's things by then.</summary>
    public override void DestroyAll()
    {
        foreach (var part in Cut.Bamboo)
            part.Alive()?.Destroy();
        base.DestroyAll();
    }

    public void PlayVoice(string voiceKey, float delay) => Sounds.Say(voiceKey, delay: delay);

    // ---- what all steps need

    /// <summary>A new thing on the sliding dish. Where its template is missing the child goes on without it.</summary>
    private bool Bring(string path)
    {
        ingredientPlate = Templates.Create(path, ingredientParent);
        if (ingredientPlate == null)
            Log.Error($"\"{path}\" is missing.");
        return ingredientPlate != null;
    }

    private void Ask(SceneObject hand, string voice, bool speaks)
    {
        StopAsking();
        prompt = generalParent!.Add(Prompt.Create(hand, voice, speaks));
    }

    private void StopAsking()
    {
        prompt.Alive()?.Destroy();
        prompt = null;
    }
}
