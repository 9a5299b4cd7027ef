using Kitchen.Foundation;

namespace Kitchen.Blocks.Acting;

/// <summary>
/// A prop that acts when the game's messages ask for it. It may hide until then. The game's props are told directly.
/// </summary>
public sealed class PropAnimator : Component
{
    public required AnimationTriggers[] dataList { get; init; }
    public bool deActivateOnAwake { get; init; }

    private Animator anim = null!;

    protected override void FirstFrame()
    {
        anim = Object.Get<Animator>()!;
        this.Hear(GNotify.GameInfo.Gam_Prop_Animator, OnAnimSyncNotification);
        if (deActivateOnAwake)
            Object.IsOn = false;
    }

    private void OnAnimSyncNotification(Notifier.Args args)
    {
        if (Array.Find(dataList, one => one.triggerName == args.data as string) is not { } wanted)
            return;
        if (deActivateOnAwake)
            Object.IsOn = true;
        anim.Play(wanted.stateFullName);
    }
}
