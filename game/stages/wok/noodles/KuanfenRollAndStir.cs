using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>
/// A nest of noodles in the pan: it leans after the finger that pulls at it, and rolls over in a tossed pan. Its animator has
/// the states "normal", "roll" and "stir", led by "spd", "dirX" and "dirY".
/// </summary>
public class KuanfenRollAndStir : Component, IIngredientRollable, IStirfryUnmovableIngredient
{
    private const float Reach = 0.3f; // of the picture's height, for the full lean
    private const float Upright = 0.5f; // where "normal" begins

    public required Collider collider { get; init; }
    public required Renderer renderer { get; init; }
    public Colour finalColor { get; init; } = Colour.White;
    public float transitionTime { get; init; } = 1;

    public bool isDragging { get; private set; } // a finger holds it
    protected bool started { get; private set; }

    private Animator anim = null!;
    private Vector2 originMousePos; // where the finger took hold, from 0 to 1

    protected override void FirstFrame() => anim = Object.Get<Animator>()!;

    public virtual void StartCooking()
    {
        started = true;
        renderer.Material.ColourTo(finalColor, transitionTime, Ease.Linear);
    }

    public virtual void Roll() => anim.Play("roll");

    protected override void Update()
    {
        if (!started)
            return;
        var finger = Pointer.At / Window.Size;
        if (Pointer.WentDown)
        {
            if (FFU.DoRaycastFromMouseAll(collider))
                TakeHold(finger);
        }
        else if (Pointer.IsDown)
        {
            var way = (finger - originMousePos) / Reach;
            anim.Set("dirX", way.X * Window.Size.X / Window.Size.Y);
            anim.Set("dirY", way.Y);
        }
        if (!Pointer.WentUp)
            return;
        isDragging = false;
        anim.Set("spd", 1f);
    }

    private void TakeHold(Vector2 finger)
    {
        Sounds.Take();
        (isDragging, originMousePos) = (true, finger);
        anim.Play("normal", at: Upright);
        anim.Set("spd", 0f);
    }
}
