/*
 * Runs the mixer's machine: button, sounds, lid and heads. FirstFrame makes the button's two
 * effects and leaves them dark and the button off until SwitchPowerButtonInputDetector turns it
 * on. Each press and release then changes sound, effects, `isMixing` and the animator together.
 * The animator is steered by names of triggers and flags that MixerActs.States listens to, so a
 * name has to be changed in both places.
 */
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Mixer;

/// <summary>The machine: its lid, its two heads, and the button that runs it.</summary>
public sealed class MixerModelControllerV2 : Component
{
    // seconds
    private const float RunningDelay = 0.3f;
    /// <summary>
    /// MixerActs has the lid closed after 1.1 - 0.1 = 1 second, so its landing is heard just then.
    /// Change both together.
    /// </summary>
    private const float LidDelay = 1;
    private const float HeadTime = 0.3f;

    // around the button
    private static readonly Pose standby = new(
        new(-0.0013f, 0, -0.0012f),
        World.Turn(new(-90, 0, 0)),
        new(0.85f, 0.85f, 1)
    );
    private static readonly Pose on = new(new(-0.0007f, 0, -0.0009f), World.Turn(new(-90, 0, 0)), new(0.8f, 0.8f, 1));

    public required SceneObject powerButtonInputDetector { get; init; }
    public required Func<SceneObject> powerButtonStandbyEffectPrefab { get; init; }
    public required Func<SceneObject> powerButtonOnEffectPrefab { get; init; }
    public required SceneObject stirHead { get; init; }
    public required SceneObject cutHead { get; init; }
    public required Animator modelAnimator { get; init; }
    public Particles? mixingEffect { get; set; } // as long as it runs

    public SceneObject? powerButtonStandbyEffect { get; private set; }
    public SceneObject? powerButtonOnEffect { get; private set; }
    public bool isMixing { get; private set; }
    public float accumulatedMixingTime { get; private set; }
    public bool hasPushedDownOnce { get; private set; } // since the lid came down

    protected override void FirstFrame()
    {
        var button = powerButtonInputDetector.Parent!;
        powerButtonStandbyEffect = Templates.Create(powerButtonStandbyEffectPrefab, button);
        powerButtonStandbyEffect.Pose = standby;
        powerButtonOnEffect = Templates.Create(powerButtonOnEffectPrefab, button);
        powerButtonOnEffect.Pose = on;
        // The effects have to exist before this: the switches pass over one that is null, and it
        // would stay lit.
        SwitchPowerButtonInputDetector(false);
        SwitchPowerButtonStandbyEffect(false);
        SwitchPowerButtonOnEffect(false);
        ResetAnimator();
        hasPushedDownOnce = false;
    }

    /// <summary>Also when the child leaves with its finger on the button.</summary>
    protected override void Destroyed() => AudioManager.Stop(Sfx.MixerRuns);

    // ---- the button

    public void SwitchPowerButtonInputDetector(bool state)
    {
        powerButtonInputDetector.IsOn = state; // switched off it lets go by itself
        // The button may still be held when it is switched off; the release is then done here. It
        // clears `isMixing`, so a second switching off doesn't repeat its sound.
        if (!state && isMixing)
            OnPowerButtonPressUpInputReceiver();
        // Comes last, because the release above lights the standby effect again, and a button that
        // is off has to end dark.
        SwitchPowerButtonStandbyEffect(state);
    }

    public void SwitchPowerButtonStandbyEffect(bool state) => powerButtonStandbyEffect.Alive()?.IsOn = state;

    public void SwitchPowerButtonOnEffect(bool state) => powerButtonOnEffect.Alive()?.IsOn = state;

    public void OnPowerButtonPressDownInputReceiver()
    {
        AudioManager.Play(Sfx.MixerButton, AudioPlayMode.Multiple);
        AudioManager.Play(Sfx.MixerRuns, AudioPlayMode.Multiple, loop: true, delay: RunningDelay);
        // Asked before the flag is set, so the machine wakes at the first push after LowerTop and
        // not at later ones.
        if (!hasPushedDownOnce)
            modelAnimator.Trigger("PushButton");
        hasPushedDownOnce = true;
        SwitchPowerButtonStandbyEffect(false);
        SwitchPowerButtonOnEffect(true);
        SetPowerButtonIsDownState(true);
        isMixing = true;
        mixingEffect.Alive()?.Play();
    }

    public void OnPowerButtonPressUpInputReceiver()
    {
        AudioManager.Stop(Sfx.MixerRuns);
        AudioManager.Play(Sfx.MixerRunsDown, AudioPlayMode.Multiple);
        SwitchPowerButtonStandbyEffect(true);
        SwitchPowerButtonOnEffect(false);
        SetPowerButtonIsDownState(false);
        isMixing = false;
        mixingEffect.Alive()?.Stop();
    }

    // ---- lid and heads

    public void ResetAnimator()
    {
        Log.Info("Reset animator is called");
        modelAnimator.Trigger("Reset");
        modelAnimator.Set("IsStirFinished", false);
        modelAnimator.Set("IsPressedDown", false);
        modelAnimator.Forget("Reset");
        // A LowerTop that is still waiting would bring the lid down after the reset.
        modelAnimator.Forget("LowerTop");
        (isMixing, accumulatedMixingTime) = (false, 0);
    }

    public void LowerTop()
    {
        AudioManager.Play(Sfx.MixerLidLands, AudioPlayMode.Multiple, delay: LidDelay);
        modelAnimator.Trigger("LowerTop");
        hasPushedDownOnce = false;
    }

    /// <summary>
    /// The flag stays set until ResetAnimator clears it. Without a reset in between, a lid that is
    /// lowered again would leave as soon as it is down, because MixerActs asks for the flag there.
    /// </summary>
    public void SetToStirFinished() => modelAnimator.Set("IsStirFinished", true);

    public void SetPowerButtonIsDownState(bool state) => modelAnimator.Set("IsPressedDown", state);

    public void SwitchToStirHead() => Exchange(cutHead, stirHead);

    public void SwitchToCutHead() => Exchange(stirHead, cutHead);

    private static void Exchange(SceneObject old, SceneObject head)
    {
        old.IsOn = false;
        // The old head goes off in any case, but a head that is on already doesn't grow anew.
        if (head.IsOn)
            return;
        head.IsOn = true;
        // It starts flat, with no height, and grows to full in 0.3 seconds; OutBack overshoots a
        // little before it settles.
        head.Scale = new(1, 0, 1);
        head.ScaleTo(1, HeadTime, Ease.OutBack);
    }
}

/// <summary>Feels fingers on the big button.</summary>
public sealed class MixerButtonPressReceiver : SlideInputReceiver, IHeldDown;
