namespace Kitchen.Stages.Noodles;

/// <summary>The press itself. Its movement goes on only while its animator is on.</summary>
public sealed class NoodlePressModelController : Component
{
    private Animator animator = null!;

    protected override void Created() => animator = Object.Get<Animator>()!;

    public void Reset()
    {
        Log.Info("Reset animation");
        animator.IsOn = true;
        animator.Trigger("Reset");
    }

    public void SendAnimationTrigger(string trigger) => animator.Trigger(trigger);

    public void SwitchAnimator(bool state) => animator.IsOn = state;

    /// <summary>The movement calls it at its end.</summary>
    public void OnAnimationFinished()
    {
        Log.Info("OnAnimationFinished is called");
        NoodlePressSubController.instance?.OnAnimationFinished();
    }
}
