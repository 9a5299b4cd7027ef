using Kitchen.Blocks.Hints;
using Kitchen.Foundation;
using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Wok;

/// <summary>
/// The food in the pan turns with a finger that goes round and round on it, clockwise. After ten rounds everybody hears of it.
/// It is felt where a thing called "RotateFood" lies.
/// </summary>
public sealed class WatermelonDrag : Component
{
    private const float TenRounds = 3600; // degrees
    private const string Felt = "RotateFood";

    public required SceneObject obj { get; init; } // the middle
    public required SceneObject _rotateffect { get; init; } // seen while the finger is down
    public float _speed { get; init; } = 1; // of the food, for each degree of the finger

    public float angleAll { get; private set; }
    public float Part => Math.Min(angleAll / TenRounds, 1);

    private readonly List<Hit> hits = [];
    private Refusal refusal = null!; // of a stroke the other way round
    private bool hasTurned; // in this stroke
    private SceneObject _FoodTransform = null!;
    private Vector2 prePos;

    protected override void FirstFrame()
    {
        _FoodTransform = Scene.First<StirFryFoodCooking>()!.Object;
        refusal = Refusal.On(_FoodTransform);
    }

    protected override void Update()
    {
        if (Pointer.WentDown)
            (prePos, hasTurned) = (Pointer.At, false);
        if (Pointer.IsDown)
        {
            _rotateffect.IsOn = true;
            if (IsFelt())
                Turn();
        }
        _FoodTransform.Angles = new(0, angleAll * _speed, 0);
        if (Pointer.WentUp)
            _rotateffect.IsOn = false;
        if (angleAll > TenRounds)
            Finish();
    }

    /// <summary>The window may have changed its size: the middle is where it is now.</summary>
    private void Turn()
    {
        var startPos = Camera.ToScreen(obj.WorldAt).AsVector2();
        float step = World.AngleFrom(prePos - startPos, Pointer.At - startPos);
        if (step < 0)
        {
            hasTurned = true;
            refusal.Succeeded();
            angleAll -= step;
        }
        else if (step > 0 && !hasTurned)
            refusal.Begin();
        prePos = Pointer.At;
    }

    private bool IsFelt()
    {
        Rays.All(Camera.Ray(Pointer.At), hits, float.PositiveInfinity, ~0);
        foreach (var hit in hits)
            if (hit.Object.Name.Contains(Felt))
                return true;
        return false;
    }

    private void Finish()
    {
        Object.Get<SpinGestureDetection>()?.IsOn = false;
        IsOn = _rotateffect.IsOn = false;
        GNotify.CookRoom._spinTenRotate.Send();
    }
}
