using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Fat;

/// <summary>A lump of butter that melts while a finger leads it about the pan.</summary>
public sealed class SteakOil : SteakCookingStep
{
    private const float FallTime = 0.35f; // seconds
    private const float RestTime = 0.3f; // until the last bit has melted
    private const float Patience = 0.1f; // seconds that a finger may rest
    private const float Nudge = 0.1f; // seconds: a tap also brings the butter to the finger
    private const float Smallest = 0.3f; // of its size

    public required TourObj tour { get; init; }
    public required SceneObject oilObj { get; init; }
    public required float oilMoveRadius { get; init; }
    public required float oilMeltTime { get; init; } // seconds of moving
    public required OilColor fluidOil { get; init; }

    public float Melted => Math.Min(currentOilMeltTime / oilMeltTime, 1);

    private readonly Advice pushIt = new(Lines.TurnTheButter);
    private float oilOriginScale,
        currentOilMeltTime,
        pushed, // seconds, by this finger
        idle; // seconds since it has moved
    private bool isDragging;
    private Vector3 lastOilPosition;
    private Plane dragPlane;

    public override void StartStep(object controller)
    {
        base.StartStep(controller);
        var pan = ctrl!.foodParent;
        Object.MoveUnder(pan, keepPlace: false);
        Object.At = default;
        var sizzle = oilObj.GetBelow<Particles>()!.Object;
        sizzle.IsOn = false;
        oilObj.MoveUnder(pan);
        oilOriginScale = oilObj.Scale.X;
        oilObj.At += Vector3.UnitY;
        oilObj.MoveLocalTo(default, FallTime).With(ended: () => sizzle.IsOn = true);
        fluidOil.Object.MoveUnder(pan);
        tour.StartTour();
        var up = Vector3.Transform(Vector3.UnitY, pan.WorldTurn);
        dragPlane = new(up, -Vector3.Dot(up, pan.WorldAt));
    }

    protected override void Update()
    {
        if (!stepStarted || StepCompleted)
            return;
        Grip.Offer(oilObj);
        if (Pointer.WentDown)
        {
            if (!FFU.DoRaycastFromMouse(oilObj))
                return;
            (isDragging, lastOilPosition, pushed) = (true, oilObj.At, 0);
            Sounds.Take();
            Refusal.On(oilObj).Begin();
            tour.Suppress();
        }
        else if (Pointer.IsDown)
        {
            if (isDragging)
                Lead();
            if (!StepCompleted)
                lastOilPosition = oilObj.At;
        }
        if (Pointer.WentUp)
            isDragging = false;
        idle += Time.Delta;
        pushIt.Watch(isInVain: isDragging && idle > Patience);
    }

    private void Lead()
    {
        tour.Suppress();
        var point = FFU.WorldPointFromRay(dragPlane, Camera.Ray(Pointer.At), out bool success);
        if (!success)
            return;
        var offset = point - ctrl!.foodParent.WorldAt;
        var (sin, cos) = MathF.SinCos(MathF.Atan2(offset.Z, offset.X));
        float wide = MathF.Abs(cos * oilMoveRadius),
            deep = MathF.Abs(sin * oilMoveRadius);
        oilObj.At = new(Math.Clamp(offset.X, -wide, wide), offset.Y, Math.Clamp(offset.Z, -deep, deep));
        if (!oilObj.At.IsNear(lastOilPosition))
            Melt();
    }

    private void Melt()
    {
        idle = 0;
        pushed += Time.Delta;
        if (pushed > Nudge)
            Refusal.On(oilObj).Succeeded();
        currentOilMeltTime += Time.Delta;
        float melted = currentOilMeltTime / oilMeltTime;
        oilObj.Scale = new(Math.Max(oilOriginScale * Smallest, oilOriginScale * (1 - Math.Clamp(melted, 0, 1))));
        fluidOil.SetAlphaInstantly(melted);
        if (currentOilMeltTime <= oilMeltTime)
            return;
        StepCompleted = true;
        tour.StopTour();
        var rest = oilObj.GetBelow<Renderer>()!.Object;
        rest.MoveUnder(Object);
        rest.ScaleTo(0, RestTime);
        oilObj.Destroy();
    }
}
