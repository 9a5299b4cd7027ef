/*
 * Holds the steps that work the machine: changing heads, lowering the top, mixing, and making the
 * outcome the jar's new content. AnimationStep gathers the resting movements of old content and
 * new results in tweenList and advances them only in frames in which the button is held. It leaves
 * the results under resultParentTransform. From there MoveResultToContainerParentStep puts them in
 * place of the old content, or the next TakeAll adds them to it.
 */
using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>The machine runs, and something new comes out.</summary>
public sealed partial class MixerSubControllerV2
{
    // seconds
    private const float HeadTime = 1;
    private const float LidTime = 1.3f;
    private const float SpinUp = 0.3f; // of holding, all in all, until anything moves
    private const float ShortPress = 0.6f;
    private const float CameraTime = 0.5f;
    private const float Admire = 0.5f;
    private const float Settle = 1;

    private readonly List<QPVMTweenBase> tweenList = []; // what the mixing moves

    /// <summary>
    /// For step types that the procedure may name but that need no action here; StepFor still has
    /// to answer with a routine.
    /// </summary>
    private static Routine NothingStep()
    {
        yield return null;
    }

    private Routine WaitStep()
    {
        Log.Info("Wait step");
        yield return Wait.Seconds(Step.Number("time"));
    }

    private Routine SetToStirTypeStep()
    {
        mixerModelController.SwitchToStirHead();
        yield return Wait.Seconds(HeadTime);
    }

    private Routine SetToCutTypeStep()
    {
        mixerModelController.SwitchToCutHead();
        yield return Wait.Seconds(HeadTime);
    }

    /// <summary>
    /// The banner stays hidden after this step, until AnimationStep shows it again at its end.
    /// </summary>
    private Routine SwitchOverheadStep()
    {
        BannerComponent.ShowBanner(false);
        mixerModelController.ResetAnimator();
        mixerModelController.LowerTop();
        yield return Wait.Seconds(LidTime);
    }

    private Routine AnimationStep()
    {
        var step = Step;
        (targetMixingTime, accumulatedMixingTime) = (step.Number("time"), 0);
        mainCameraController!.TweenToZoomInCamera(CameraTime, 0);
        // Must come before the results are made: it clears tweenList and empties
        // resultParentTransform, and both are filled again below.
        TakeAll();
        yield return null;

        QPVMTweenRotation? turning = null;
        // A result without a turning answers null, and then the turning found before is kept; with
        // several, the last one counts.
        foreach (var node in step.Numbered("Result"))
            turning = MixerStores.Begin(node, resultParentTransform, targetMixingTime, tweenList) ?? turning;
        AddBits(step);
        mixerModelController.SwitchPowerButtonInputDetector(true);
        var hand = Ask(Glove.Hold(mixerModelController.powerButtonInputDetector), Lines.HoldTheButton);

        float held = 0;
        // For a target of 4 seconds the button must be held for 4.3 in all. The first 0.3 move
        // nothing, which leaves 4 for the movements. Letting go only pauses the count.
        while (accumulatedMixingTime < targetMixingTime + SpinUp)
        {
            // Looks at the time held up to the last frame, before the next line sets it to 0. A
            // tap of 0.4 seconds is therefore answered once.
            if (held is > 0 and < ShortPress && !mixerModelController.isMixing)
                Sounds.Say(Lines.HoldTheButton); // taps hardly mix anything
            held = mixerModelController.isMixing ? held + Time.Delta : 0;
            if (mixerModelController.isMixing)
            {
                if (accumulatedMixingTime > SpinUp)
                {
                    // Renewed in each frame of holding, so the movements halt when the child lets
                    // go. One may have been destroyed meanwhile, hence Alive.
                    foreach (var tween in tweenList)
                        tween.Alive()?.playingFramesNumber = 1;
                    turning?.playingFramesNumber = 1;
                }
                accumulatedMixingTime += Time.Delta;
            }
            yield return null;
        }
        hand.Destroy();
        var enough = mixerModelController.isMixing
            ? Scene.Add(Prompt.LetGo(mixerModelController.powerButtonInputDetector))
            : null;
        // The mixing is done, but the step goes on only after release. Until then an unfinished
        // turning runs on, while the other movements rest.
        while (mixerModelController.isMixing)
        {
            if (turning?.GetCurrentPercentage() < 1)
                turning.playingFramesNumber = 1;
            yield return null;
        }
        enough.Alive()?.Destroy();
        mixerModelController.SetToStirFinished();

        yield return Wait.Seconds(Admire);
        mixerModelController.SwitchPowerButtonInputDetector(false);
        mainCameraController.TweenToZoomOutCamera(CameraTime, 0);
        yield return Wait.Seconds(Settle);
        BannerComponent.ShowBanner();
        mixerModelController.ResetAnimator();
    }

    /// <summary>All that lies in the jar moves as soon as the machine runs.</summary>
    private void TakeAll()
    {
        tweenList.Clear();
        foreach (var thing in Jar.Children)
            TakeAlong(thing);
        // Moving a child shortens this list, so the first is taken until none is left. The jar's
        // own children were collected before, so none is counted twice.
        while (resultParentTransform.Children is [var first, ..])
        {
            TakeAlong(first);
            first.MoveUnder(Jar);
        }
    }

    /// <summary>What flies about in the jar, if the step has anything.</summary>
    private void AddBits(XElement step)
    {
        if (step.Element("Effect0") is not { } effect || MixerStores.Make(effect) is not { } bits)
            return;
        // Beside the jar's content, not in it, so that neither TakeAll nor the clearing of the jar
        // touches the bits.
        bits.MoveUnder(Jar.Parent);
        bits.Pose = new(effect.Vector("localPosition"), World.Turn(effect.Vector("localRotation")), new(-1, 1, 1));
        mixerModelController.mixingEffect = bits.Get<Particles>();
    }

    private void TakeAlong(SceneObject thing)
    {
        foreach (var tween in thing.Components.OfType<QPVMTweenBase>())
        {
            tween.ResetTweener();
            tweenList.Add(tween);
        }
    }

    /// <summary>What has come out is the jar's new content, and can be mixed on.</summary>
    private Routine MoveResultToContainerParentStep()
    {
        var step = Step;
        while (Jar.Children is [var old, ..])
        {
            // Detaching is what lets the loop end, since the loop takes the jar's first child each
            // time round.
            old.MoveUnder(null);
            old.IsOn = false;
            old.Destroy();
        }
        yield return null;
        while (resultParentTransform.Children is [var result, ..])
        {
            // Drops the growing movements before the step's own are added. Otherwise the next
            // mixing would reset them, and the result would grow from nothing again.
            MixerStores.Still(result);
            LoadQPVMTweeners(result, step, autoPlay: false);
            result.MoveUnder(Jar);
        }
    }
}
