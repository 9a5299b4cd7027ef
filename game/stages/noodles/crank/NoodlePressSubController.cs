using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Noodles;

/// <summary>One run at the press: its single step ends when all noodles are out.</summary>
public sealed class NoodlePressSubController : StageRun<NoodlePressSubController>
{
    private const string StartDefaultAnimation = "StartDefaultAnimation";
    private const float KeepsRunning = 0.2f; // seconds after each turn of the crank

    private const float LeanTime = 0.5f;

    private static readonly Pose party = new(new(-1.176f, 0.437f, 2.274f), Quaternion.Identity, new(0.5f));

    public required NoodlePressModelController modelController { get; init; }
    public required SceneObject inputDetector { get; init; }
    public required SceneObject Hand { get; init; } // shows the way

    public float pauseAnimationCountDown { get; private set; }
    public bool hasAnimationStarted { get; private set; }
    public bool isAnimationFinished { get; set; }
    public bool isAnimationPlaying { get; set; }

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = NoodlePressCameraController.instance;
        SwitchInputDetector(false);
        SwitchInputDetectorImage(false);
        isAnimationPlaying = hasAnimationStarted = isAnimationFinished = false;
        modelController.Reset();
    }

    protected override Routine LoadStageStepList()
    {
        stageStepList = [PlayMainAnimation];
        yield return null;
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.Pose = party;
    }

    /// <summary>After the press has looked: at five pictures a second the whole window passes within one frame.</summary>
    protected override void AfterUpdate()
    {
        if (pauseAnimationCountDown > 0)
            pauseAnimationCountDown -= Time.Delta;
    }

    private Routine PlayMainAnimation()
    {
        yield return null;
        SwitchInputDetectorImage(true);
        SwitchInputDetector(true);
        Sounds.Say(Lines.TurnItRoundAndRound);
        while (!hasAnimationStarted)
            yield return null;
        while (!isAnimationFinished)
        {
            if (isAnimationPlaying && pauseAnimationCountDown <= 0)
                SwitchAnimation(false);
            else if (!isAnimationPlaying && pauseAnimationCountDown > 0)
                SwitchAnimation(true);
            yield return null;
        }
        Log.Info("Animation is finished");
        isAnimationFinished = true;
        SwitchAnimation(false);
        SwitchInputDetector(false);
        SwitchInputDetectorImage(false);
        mainCameraController.Alive()?.TweenToZoomInCamera(LeanTime, 0);
        yield return Wait.Seconds(LeanTime); // Pobbi comes into a picture that rests
    }

    // ---- the crank

    public void OnPointerInputReceived(bool isDown)
    {
        if (!isDown)
        {
            if (!isAnimationFinished)
                SwitchInputDetectorImage(true);
        }
        else if (!hasAnimationStarted)
        {
            modelController.SendAnimationTrigger(StartDefaultAnimation);
            pauseAnimationCountDown = KeepsRunning;
            hasAnimationStarted = true;
        }
        else if (!isAnimationPlaying)
            SwitchAnimation(true);
    }

    public void OnSpinInputReceived() => pauseAnimationCountDown = KeepsRunning;

    public void OnAnimationFinished() => (isAnimationFinished, isAnimationPlaying) = (true, false);

    public void SwitchInputDetector(bool state) => inputDetector.IsOn = state;

    public void SwitchInputDetectorImage(bool state) => Hand.IsOn = state;

    public void SwitchAnimation(bool state)
    {
        modelController.SwitchAnimator(state);
        isAnimationPlaying = state;
    }
}
