using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>It paints as long as a finger moves it over its target, and sways with the finger.</summary>
public sealed class SauceBrush : PlaneDragging, IAnswersAtItsPlace
{
    private static readonly Vector3 size = new(30, 280, 0); // half of it on the screen

    private const float HopTime = 0.5f; // seconds
    private const float HopHeight = 0.08f;

    public required float brushTime { get; init; } // seconds until all is covered
    public Collider? targetCollider { get; set; }
    public required float dirChangeSpd { get; init; } // a second
    public required Particles fx { get; init; }

    public float Progress => currentBrushTime / brushTime;
    public bool Complete => Progress == 1;

    private Animator anim = null!;
    private float currentBrushTime;
    private float dir; // -1 to 1
    private Vector3 lastMp;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        anim = Object.Get<Animator>()!;
        BannerComponent.AddBannerComponentVector3(Object, size);
    }

    /// <summary>Who presses the food itself is reminded of the brush: it hops.</summary>
    protected override void OnMouseButtonDown()
    {
        base.OnMouseButtonDown();
        if (isDragging || targetCollider == null || !FFU.DoRaycastFromMouseAll(targetCollider))
            return;
        Sounds.Wobble();
        Fidget.Start(
            Object,
            HopTime,
            part => HopHeight * MathF.Abs(MathF.Sin(2 * MathF.PI * part)) * (1 - part) * Vector3.UnitY
        );
    }

    protected override void OnDragging()
    {
        var p = new Vector3(Pointer.At, 0);
        if (targetCollider != null && FFU.DoRaycastFromMouseAll(targetCollider))
            Brush(p.X - lastMp.X);
        else
        {
            dir -= Math.Clamp(dir, -dirChangeSpd * Time.Delta, dirChangeSpd * Time.Delta);
            fx.Stop();
        }
        anim.Set("dir", dir);
        lastMp = p;
    }

    private void Brush(float moved)
    {
        HasWorked = true;
        currentBrushTime = Math.Clamp(currentBrushTime + Time.Delta, 0, brushTime);
        if (!fx.IsEmitting)
            fx.Play();
        if (moved != 0)
            dir = Math.Clamp(dir + Math.Sign(moved) * dirChangeSpd * Time.Delta, -1, 1);
        if (Complete)
            OnMouseButtonUp();
    }

    protected override void OnMouseButtonUp()
    {
        base.OnMouseButtonUp();
        fx.Stop();
    }
}
