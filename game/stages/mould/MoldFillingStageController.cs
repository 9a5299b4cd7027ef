using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mould;

/// <summary>Batter is poured into a mould. What is done there is a single step, one for each dish.</summary>
public sealed class MoldFillingStageController : Component, CookingStageInterface
{
    public static readonly KitchenStage Stage = new("mould", "dough", MouldTemplate.Place)
    {
        Cooks = (dish, _) => Templates.Exists(Folder + dish),
        Register = () => Templates.Add(Folder + DishesType.TianTianQuan, MouldTemplate.Doughnuts),
    };

    private const string Folder = "Kitchen/MoldFillingStage/";
    private const float Admire = 1.5f; // seconds

    public bool isFinalStage { get; set; }

    private ICommonStep? commonStep;
    private Action? onComplete;
    private bool complete;

    /// <summary>Without a mould the child goes on with the next stage.</summary>
    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        this.onComplete = onComplete;
        commonStep = Templates.Create(Folder + dish, Object)?.Get<ICommonStep>();
        if (commonStep != null)
        {
            commonStep.StartStep(this);
            return;
        }
        Log.Error($"\"{Folder}{dish}\" is missing: nothing is filled.");
        StageComplete();
    }

    protected override void Update()
    {
        if (complete || commonStep is not { StepCompleted: true })
            return;
        complete = true;
        Tweens.Call(Admire, StageComplete, this);
    }

    private void StageComplete() => Util.StageComplete(() => onComplete?.Invoke(), isFinalStage);

    public void CleanUp() => Object.Destroy();
}
