using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A nest of spaghetti: it turns below a finger, again and again, and rolls over in a tossed pan.</summary>
public sealed class SpaghettiRollAndStir : Component, IIngredientRollable, IStirfryUnmovableIngredient
{
    public required Collider collider { get; init; }
    public required Renderer renderer { get; init; }
    public float cooldownTime { get; init; } = 1;
    public Colour finalColor { get; init; } = Colour.White;
    public float transitionTime { get; init; } = 1;

    private readonly SimpleTimer stirTimer = new();
    private Animator anim = null!;
    private bool started;

    protected override void FirstFrame() => anim = Object.Get<Animator>()!;

    public void StartCooking()
    {
        started = true;
        renderer.Material.ColourTo(finalColor, transitionTime, Ease.Linear);
    }

    public void Roll() => anim.Play("roll");

    protected override void Update()
    {
        stirTimer.Update();
        if (!started || !Pointer.IsDown || stirTimer.IsRunning || !FFU.DoRaycastFromMouse(collider))
            return;
        if (anim.State().Name == "roll")
            return;
        Sounds.Take();
        anim.Play("stir");
        stirTimer.Start(cooldownTime);
    }
}
