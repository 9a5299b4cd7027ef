using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A pancake that takes its filling. A swipe to the right folds its left rim, one to the left the other.</summary>
public sealed class DoughKaoYaFolding : Component
{
    private const int Folds = 2;
    private const float Pause = 0.8f; // seconds after a fold

    public float tourDelay { get; init; }
    public TourObj[] tours { get; set; } = [];

    public bool FoldComplete { get; set; }

    /// <summary>The fold that the child is to do now, from 0; -1: none.</summary>
    public int Asked => isFolding && cooldown <= 0 ? foldingStep : -1;

    private readonly MouseSlideDetector msd = new();
    private bool isFolding;
    private int foldingStep;
    private float cooldown;

    protected override void Created() => Object.Angles = new(0, 180, 0);

    public void AddIngredient(SceneObject piece)
    {
        piece.MoveUnder(Object);
        piece.Pose = Pose.None;
        piece.Get<Collider>()?.Destroy();
        piece.Get<Animator>()?.Play("drop");
    }

    public void BeginFold()
    {
        isFolding = true;
        foreach (var tour in tours)
            tour.initDelay = tourDelay;
        if (tours.Length > 0)
            tours[0].StartTour();
    }

    protected override void Update()
    {
        if (!isFolding)
            return;
        if (cooldown > 0)
        {
            cooldown -= Time.Delta;
            return;
        }
        if (foldingStep < Folds)
            Feel(foldingStep == 0 ? Vector3.UnitX : -Vector3.UnitX, foldingStep == 0 ? "fold_right" : "fold_left");
        if (foldingStep < Folds)
            return;
        (FoldComplete, isFolding) = (true, false);
        foreach (var tour in tours)
            tour.StopTour();
    }

    private void Feel(Vector3 way, string fold)
    {
        if (!msd.HasCrossed(Object, way, isFeltAnywhere: true))
            return;
        AudioManager.Play(foldingStep == 0 ? Sfx.PancakeIsFolded : Sfx.PancakeIsFoldedAgain, AudioPlayMode.Multiple);
        Object.AllBelow<Animator>().Play(fold);
        cooldown = Pause;
        if (foldingStep < tours.Length)
            tours[foldingStep].StopTour();
        foldingStep++;
        if (foldingStep < tours.Length)
            tours[foldingStep].StartTour();
    }
}
