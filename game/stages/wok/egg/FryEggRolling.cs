using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>A fried egg in the pan: it turns over when it is tapped or tossed.</summary>
public sealed class FryEggRolling : Component, IStirfryUnmovableIngredient, IIngredientRollable
{
    private const float Pause = 1;
    private const float Speed = 2;

    private readonly SimpleTimer timer = new();
    private Animator? anim;

    public void StartCooking()
    {
        anim = Object.Get<Animator>()!;
        anim.Set("spd", Speed);
    }

    public void Roll() => anim.Alive()?.Trigger("roll");

    protected override void Update()
    {
        timer.Update();
        if (anim == null || timer.IsRunning || !Pointer.WentDown || !FFU.DoRaycastFromMouseAll(Object))
            return;
        timer.Start(Pause);
        Roll();
    }
}
