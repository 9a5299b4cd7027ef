using Kitchen.Foundation.Helpers;

namespace Kitchen.Blocks.Fx;

/// <summary>A thing that floats about and answers a tap. In the game things beside the work have a `Wobble`.</summary>
public sealed class FloatingObjectTapMove : Component
{
    public required string sfxKey { get; init; }

    private Collider collider = null!;
    private Animator anim = null!;

    protected override void FirstFrame()
    {
        collider = Object.GetBelow<Collider>()!;
        anim = Object.GetBelow<Animator>()!;
    }

    protected override void Update()
    {
        if (!Pointer.WentDown || !FFU.DoRaycastFromMouse(collider))
            return;
        anim.Trigger("tap");
        AudioManager.Play("audio/sfx/" + sfxKey, AudioPlayMode.Multiple);
    }
}
