using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>A steak in the pan: it browns, and turns over when it is tapped or tossed.</summary>
public sealed class NiuPaiRollAndStir : Component, IStirfryUnmovableIngredient, IIngredientRollable
{
    private const float BrownTime = 5;
    private const float Pause = 1; // between two taps that count

    public required Collider collider { get; init; }
    public required Renderer rend { get; init; }
    public required TourObj tour { get; init; }
    public required Action<float> Browns { get; init; } // from 0 to 1: so it is seen

    private readonly SimpleTimer cooldown = new();
    private Animator? anim;

    public void StartCooking()
    {
        anim = Object.Get<Animator>()!;
        rend.Material.ValueTo(LookValue.Degree, 1, BrownTime);
        Tweens.Value(0, 1, BrownTime, Browns, owner: this);
        tour.StartTour();
    }

    public void Roll() => anim.Alive()?.Trigger("roll");

    protected override void Update()
    {
        cooldown.Update();
        if (anim == null || !Pointer.WentDown || !FFU.DoRaycastFromMouseAll(collider))
            return;
        if (IsForTheEgg())
        {
            cooldown.Stop();
            cooldown.Start(Pause); // whoever taps once more than the egg needs still means the egg
            return;
        }
        if (cooldown.IsRunning)
            return;
        Roll();
        Scene.First<DragPan>()?.HasUnderstood();
        cooldown.Start(Pause);
        tour.StopTour();
    }

    /// <summary>That hangs over the pan, before the steak.</summary>
    private bool IsForTheEgg() => Scene.First<StirFryEggBreaking>() is { } egg && FFU.DoRaycastFromMouseAll(egg.Object);
}
