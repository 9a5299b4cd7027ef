using Kitchen.Foundation;

namespace Kitchen.Blocks.Acting;

/// <summary>`triggerName` is what the message says, `stateFullName` what the prop then does.</summary>
public sealed record AnimationTriggers(string triggerName, string stateFullName);

/// <summary>A prop that acts when the game's messages ask for it. It may hide until then.</summary>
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
        if (Array.Find(dataList, one => one.triggerName == args.sender as string) is not { } wanted)
            return;
        if (deActivateOnAwake)
            Object.IsOn = true;
        anim.Play(wanted.stateFullName);
    }
}

/// <summary>The same for any prop: the message brings it along.</summary>
public sealed class GlobalPropAnim : Component
{
    protected override void FirstFrame() => this.Hear(GNotify.GameInfo.Gam_Prop_Animator, PlayObjectTAnimator);

    public static void PlayObjectPAnimator(Notifier.Args args) => PlayObjectTAnimator(args);

    private static void PlayObjectTAnimator(Notifier.Args args)
    {
        if (args.sender is SceneObject prop && args.data is string trigger)
            prop.Get<Animator>()?.Trigger(trigger);
    }
}
