namespace Kitchen.Stages.Mixer;

/// <summary>The machine of <see cref="MixerSubController"/>: its top can also be raised, and it is silent. The game uses the V2 of both.</summary>
public sealed class MixerModelController : Component
{
    public required SceneObject stirHead { get; init; }
    public required SceneObject cutHead { get; init; }
    public required SceneObject standbyEffect { get; init; }
    public required SceneObject poweronEffect { get; init; }
    public Particles? mixingEffect { get; set; }

    public SceneObject? overheadJoint { get; private set; }

    private Animator animator = null!;

    protected override void Created()
    {
        animator = Object.Get<Animator>()!;
        overheadJoint = Object.Find("jiaobanji_00/jiaobanji_01/jiaobanji_02");
        (standbyEffect.IsOn, poweronEffect.IsOn) = (true, false);
    }

    public void SwitchAnimator(bool state) => animator.IsOn = state;

    public void StartMainAnimation() => animator.Trigger("StartStir");

    public void Reset()
    {
        animator.Trigger("Reset");
        foreach (string pending in new[] { "RaiseTop", "LowerTop", "PressButton" })
            animator.Forget(pending);
        SetIsPressedDown(false);
        SetIsStirFinished(false);
    }

    public void SetIsPressedDown(bool state)
    {
        animator.Set("IsPressedDown", state);
        if (mixingEffect.Alive() is not { } effect)
            return;
        if (state)
            effect.Play();
        else
            effect.Stop();
        (standbyEffect.IsOn, poweronEffect.IsOn) = (!state, state);
    }

    public void SetIsStirFinished(bool state) => animator.Set("IsStirFinished", state);

    public void SwitchModelOverhead(bool state) => animator.Trigger(state ? "RaiseTop" : "LowerTop");

    public void SetStartMixing() => animator.Trigger("PressButton");

    public void SetStirMode() => (stirHead.IsOn, cutHead.IsOn) = (true, false);

    public void SetCutMode() => (stirHead.IsOn, cutHead.IsOn) = (false, true);
}
