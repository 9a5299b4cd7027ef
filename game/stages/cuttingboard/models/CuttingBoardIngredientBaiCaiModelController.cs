using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A head of cabbage: four swipes down peel its leaves, one after the other, and it turns in between. The rest flies away.</summary>
public sealed class CuttingBoardIngredientBaiCaiModelController : CuttingBoardIngredientModelController
{
    private const int Leaves = 4;

    // seconds
    private const float PeelTime = 0.5f;
    private const float FirstHint = 0.7f;
    private const float HintAfter = 5;
    private const float FlyTime = 1.5f;
    private const float FinishesAfter = 1;
    private static readonly Vector3 away = new(0, 0, 2.5f);
    private static readonly Curve rolls = Curve.Through((0, 0), (0.35f, 0.02f), (0.65f, 0.17f), (1, 1)); // slowly at first

    public SceneObject? baicaiJoint { get; init; }
    public required IndicationUISetController indicationUISetController { get; init; }
    public Vector3[] rotationList { get; init; } =
    [new(3.18f, -180, -3.381f), new(73, -190, -58), new(27, -328, -216), new(-36, -276, -270)];
    public Vector3[] piecesLocations { get; init; } =
    [
        new(0.068f, -0.077f, -0.044f),
        new(0.071f, -0.017f, -0.06f),
        new(0.074f, 0.039f, -0.087f),
        new(0.068f, 0.11f, -0.124f),
    ];

    private readonly SceneObject[] pieces = new SceneObject[Leaves];
    private readonly SceneObject[] triggers = new SceneObject[Leaves]; // feel the finger on a leaf
    private QPVMTweenRotation rotationTweener = null!;
    private bool isAnimationPlaying;
    private int currentPieceIndex;

    protected override void Created()
    {
        base.Created();
        for (int i = 0; i < Leaves; i++)
        {
            pieces[i] = Object[$"YeZi{i}"];
            triggers[i] = pieces[i]["InputDetector"];
            triggers[i].IsOn = i == 0;
            pieces[i].Get<Animator>()?.IsOn = false;
        }
        rotationTweener = Object.Add(new QPVMTweenRotation { tweenEndEvent = OnAnimationFinished });
    }

    protected override void FirstFrame() => After(FirstHint, ShowHint);

    private void ShowHint()
    {
        if (!isAnimationFinished && currentPieceIndex < Leaves)
            indicationUISetController.Ask();
    }

    public override void OnSlidePointerDown(SlideInputDetector detector)
    {
        if (HasLanded)
            Refusal.On(Object).Begin();
    }

    public override void OnSlidePointerUp(SlideInputReceiver finger)
    {
        if (isAnimationPlaying || !HasLanded)
        {
            Refusal.On(Object).Succeeded(); // it was only too fast
            return;
        }
        if (finger.pointerDownPosition.Y <= finger.pointerUpPosition.Y)
        {
            Log.Info($"Direction false: {finger.pointerDownPosition} to {finger.pointerUpPosition}");
            return;
        }
        Refusal.On(Object).Succeeded();
        indicationUISetController.SwitchIndicationUISetController(false);
        isAnimationPlaying = true;
        var leaf = pieces[currentPieceIndex];
        leaf.MoveUnder(Object.Parent);
        leaf["InputDetector"].IsOn = false;
        leaf.Add<QPVMTweenPosition>()
            .InitAutoDestroyComponent(leaf.At, piecesLocations[currentPieceIndex], PeelTime, 0, autoPlay: true);
        leaf.Get<Animator>()?.Trigger("slide");
        AudioManager.Play(Sfx.LeafIsPeeled, AudioPlayMode.Multiple);
        Run(PrepareNextPiece());
    }

    public Routine PrepareNextPiece()
    {
        pieces[currentPieceIndex].Get<Animator>()?.IsOn = true;
        currentPieceIndex++;
        if (currentPieceIndex < Leaves)
        {
            triggers[currentPieceIndex].IsOn = true;
            var (from, to) = (rotationList[currentPieceIndex - 1], rotationList[currentPieceIndex]);
            rotationTweener.Init(from, to, PeelTime, 0, autoPlay: true);
            After(HintAfter, ShowHint);
            yield break;
        }
        Object.MoveUnder(null);
        Object
            .Add(new QPVMTweenPosition { animationZCurve = rolls })
            .InitAutoDestroyGO(Object.At, Object.At + away, FlyTime, 0, autoPlay: true);
        yield return Wait.Seconds(FinishesAfter);
        SetAnimatorToFinished();
    }

    // ---- called by its clips

    public void OnAnimationFinishes()
    {
        SetAnimatorToFinished();
        baicaiJoint.Alive()?.IsOn = false;
    }

    public void OnAnimationFinished() => isAnimationPlaying = false;

    public void SetAnimatorToFinished() => isAnimationFinished = true;
}
