using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>How a ball of rice answers: it wobbles below a rubbing finger, in one of three ways, and leaps when the pan is tossed.</summary>
public sealed class FantuanRollAndStir : Component, IStirfryUnmovableIngredient, IIngredientRollable
{
    private const int Ways = 3;
    private const float Pause = 0.5f;

    private Animator anim = null!;
    private Collider collider = null!;
    private bool started;
    private float cooldown;
    private Vector2 lastPosition; // where the finger came down

    protected override void FirstFrame()
    {
        anim = Object.Get<Animator>()!;
        collider = Object.GetBelow<Collider>()!;
    }

    public void StartCooking() => started = true;

    public void Roll() => anim.Trigger("roll");

    protected override void Update()
    {
        if (!started)
            return;
        if (cooldown > 0)
            cooldown -= Time.Delta;
        if (Pointer.WentDown)
            lastPosition = Pointer.At;
        else if (
            Pointer.IsDown
            && cooldown <= 0
            && Pointer.At != lastPosition
            && anim.State().Name == "normal"
            && FFU.DoRaycastFromMouseAll(collider)
        )
        {
            anim.Set("index", Chance.Whole(Ways));
            anim.Trigger("stir");
            cooldown = Pause;
        }
    }
}
