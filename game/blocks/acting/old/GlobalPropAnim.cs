using Kitchen.Foundation;

namespace Kitchen.Blocks.Acting;

/// <summary>Any prop acts that a message brings along. The game's props are told directly.</summary>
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
