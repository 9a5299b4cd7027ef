using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>The button is held, and something new comes out.</summary>
public sealed partial class MixerSubController
{
    // seconds
    private const float SpinUp = 0.3f;
    private const float Longest = 40; // past the mixing time
    private const float CameraTime = 0.5f;

    private readonly List<QPVMTweenBase> mixing = [];

    private Routine MoveResultToContainerParentStep()
    {
        CommonFunctions.DestroyAllChildren(containerParent);
        yield return null;
        while (resultParent.Children is [var result, ..])
        {
            MixerStores.Still(result);
            CommonFunctions.AddBasicQPVMTweeners(result, Step, autoStart: false);
            result.MoveUnder(containerParent);
        }
    }

    private Routine AnimationStep()
    {
        var step = Step;
        targetMixingTime = step.Number("time");
        mainCameraController!.TweenToZoomInCamera(CameraTime, 0);
        mixing.Clear();
        foreach (var thing in containerParent.Children)
            TakeAlong(thing, turnsRound: false);
        while (resultParent.Children is [var first, ..])
        {
            TakeAlong(first, turnsRound: true);
            first.MoveUnder(containerParent);
        }
        yield return null;

        QPVMTweenRotation? turning = null;
        foreach (var node in step.Numbered("Result"))
            turning = MixerStores.Begin(node, resultParent, targetMixingTime, mixing) ?? turning;
        if (step.Element("Effect0") is { } bits && MixerStores.Make(bits) is { } effect)
        {
            MixerStores.PutOn(containerParent.Parent!, effect, bits);
            modelController.mixingEffect = mixingEffect = effect.Get<Particles>();
        }
        SwitchPowerButtonInputDetector(true);
        for (accumulatedTargetMixingTime = 0; !IsEnough(); )
        {
            if (isMixingAnimationPlaying)
                Mix(turning);
            yield return null;
        }

        mixingEffect.Alive()?.Object.IsOn = false;
        SwitchPowerButtonInputDetector(false);
        modelController.SetIsPressedDown(false);
        modelController.SetIsStirFinished(true);
        yield return Wait.Seconds(1);
        mainCameraController.TweenToZoomOutCamera(CameraTime, 0);
    }

    /// <summary>The time is over, and the finger has left the button; nobody waits for ever.</summary>
    private bool IsEnough() =>
        accumulatedTargetMixingTime >= targetMixingTime + SpinUp
        && (!isMixingAnimationPlaying || accumulatedTargetMixingTime >= targetMixingTime + Longest);

    private void Mix(QPVMTweenRotation? turning)
    {
        bool isOvertime = accumulatedTargetMixingTime >= targetMixingTime + SpinUp;
        if (isOvertime && (turning == null || turning.GetCurrentPercentage() >= 1))
            return;
        if (accumulatedTargetMixingTime > SpinUp)
        {
            mixingEffect.Alive()?.Object.IsOn = true;
            turning?.playingFramesNumber = 1;
            if (!isOvertime)
                foreach (var tween in mixing)
                    tween.Alive()?.playingFramesNumber = 1;
        }
        accumulatedTargetMixingTime += Time.Delta;
    }

    private void TakeAlong(SceneObject thing, bool turnsRound)
    {
        foreach (var tween in thing.Components.OfType<QPVMTweenBase>())
        {
            if (turnsRound && tween is not QPVMTweenRotation)
                TurnRound(tween);
            tween.ResetTweener();
            mixing.Add(tween);
        }
    }
}
