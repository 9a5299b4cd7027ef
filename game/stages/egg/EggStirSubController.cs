using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Egg;

/// <summary>Three taps crack the egg, circles of the finger turn it golden.</summary>
public sealed class EggStirSubController : StageRun<EggStirSubController>
{
    // seconds
    private const float SettleTime = 1; // before Pobbi speaks
    private const float CloserTime = 1; // the camera's way to the bowl
    private const float WhiskWaits = 0.5f;
    private const float WhiskFlies = 1.3f; // there and back
    private const float WhiskComes = 1.5f; // until the child may stir

    private const float StirTime = 5; // while the finger moves
    private const float Patience = 0.3f; // a finger that rests longer splashes no more
    private const float Admire = 0.5f; // the golden egg, before the whisk leaves
    private const int Rounds = 7; // of the whisk, until the egg is golden

    public required EggShellModelController eggShellParent { get; init; }
    public required EggMixture Mixture { get; init; }
    public SceneObject eggInit => Mixture.eggInit;
    public SceneObject eggIntermediate => Mixture.eggIntermediate;
    public SceneObject eggResult => Mixture.eggResult;
    public required Whisk stirTool { get; init; }
    public required SlideInputReceiver stirInputDetector { get; init; }
    public required Particles eggStirEffect { get; init; } // splashes
    public required Particles eggStirEffect2 { get; init; } // bubbles
    public required Particles Shine { get; init; } // over the golden egg
    public required IndicationUISetController indicationUISetController { get; init; }

    public bool isBreakEggInputReceived { get; set; } // somebody has touched the egg
    public bool isBreakEggAnimationFinished { get; private set; }

    protected override void Created()
    {
        BannerComponent.ShowBanner(false);
        base.Created();
    }

    public void SwitchEggStirEffect(bool state) => eggStirEffect.IsEmitting = eggStirEffect2.IsEmitting = state;

    protected override void ResetStage()
    {
        base.ResetStage();
        mainCameraController = EggStirCameraController.instance;
        stirInputDetector.Object.IsOn = false;
        isBreakEggInputReceived = isBreakEggAnimationFinished = false;
    }

    protected override Routine LoadStageStepList()
    {
        stageStepList =
        [
            BreakEggShellStep,
            MoveStirToolInPositionStep,
            PlayEggStirAnimationStep,
            MoveStirToolBackStep,
            DisplayResultStep,
        ];
        yield return null;
    }

    protected override Routine OnProcedureStart()
    {
        yield return Run(base.OnProcedureStart());
        endEffect.Alive()?.WorldAt = Mixture.Object.WorldAt;
    }

    private Routine BreakEggShellStep()
    {
        eggShellParent.Reset();
        yield return Wait.Seconds(SettleTime);
        Sounds.Say(Lines.TapTheEgg);
        var reminder = eggShellParent.Object.Add(new SpokenReminder { Voice = Lines.TapTheEgg });
        yield return Wait.Until(() => eggShellParent.isEggAnimationFinished);
        isBreakEggAnimationFinished = true;
        reminder.Destroy();
        eggShellParent.eggLiquidJoint.IsOn = false;
        Mixture.Land();
        mainCameraController!.TweenToZoomInCamera(CloserTime, 0);
    }

    private Routine MoveStirToolInPositionStep()
    {
        yield return Wait.Seconds(WhiskWaits);
        stirTool.Come(WhiskFlies);
        yield return Wait.Seconds(WhiskComes);
        Sounds.Say(Lines.WhiskIt);
    }

    private Routine PlayEggStirAnimationStep()
    {
        stirInputDetector.Object.IsOn = true;
        Mixture.Object.GetAbove<Wobble>()?.Destroy(); // until now the bowl only stood about
        indicationUISetController.Ask();

        var last = stirInputDetector.currentPointerPosition;
        float idle = Patience;
        var goRound = new Advice(Lines.WhiskIt);
        using var whisking = new LoopedSound(Sfx.Whisking);
        stirInputDetector.onPointerDownInputRecievedCallBack = () => idle = 0; // a tap splashes, but only moving stirs
        for (float stirred = 0; stirred < StirTime; )
        {
            yield return null;
            bool hasMoved = stirInputDetector.currentPointerPosition != last;
            last = stirInputDetector.currentPointerPosition;
            idle = hasMoved ? 0 : idle + Time.Delta;
            if (hasMoved)
            {
                stirred += Time.Delta;
                stirTool.Circle(stirred / StirTime * Rounds * 360);
                Mixture.Stir(stirTool.Turned, stirred);
            }
            Splash(idle < Patience);
            goRound.Watch(isInVain: Pointer.IsDown && idle >= Patience);
        }
        Splash(false);

        indicationUISetController.SwitchIndicationUISetController(false);
        stirInputDetector.Object.IsOn = false;
        yield return Wait.Seconds(Admire);

        void Splash(bool state)
        {
            SwitchEggStirEffect(state);
            if (state != whisking.IsHeard)
                Log.Info(state ? "Start audio" : "Stop Audio");
            whisking.IsHeard = state;
        }
    }

    private Routine MoveStirToolBackStep()
    {
        stirTool.Leave(WhiskFlies);
        yield return null;
    }

    private Routine DisplayResultStep()
    {
        Shine.Play();
        yield return null;
    }

    protected override Routine OnProcedureEnd()
    {
        yield return Run(base.OnProcedureEnd());
        BannerComponent.ShowBanner(true);
    }
}
