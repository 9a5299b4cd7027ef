using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>
/// A small bowl in the pan. Stirred, the chunks in it melt and the liquid rises; stirred again, milk is drawn into it. Who has
/// done most of it may let go: the rest goes by itself.
/// </summary>
public sealed class MeltingBowl : Component, IStirfryUnmovableIngredient
{
    private const int First = 1;
    private const int Second = 2;

    public Collider? collider { get; set; } // its own object's unless given
    public required SceneObject container { get; init; }
    public required SceneObject[] thingsToMelt { get; init; }
    public required SceneObject[] liquidToRaise { get; init; }
    public required Vector3 hideOffset { get; init; }
    public required Vector3 raiseOffset { get; init; }
    public Vector3 targetRotation { get; init; } // degrees that it leans further in each stir
    public required float stirTime { get; init; } // seconds of moving
    public required MeltingBowlLiquidModifier liquidMod { get; init; }
    public required TourObj stirTour { get; init; }
    public float autoPercentage { get; init; } = 0.7f;

    public bool IsReady { get; private set; }
    public bool StirComplete { get; private set; }
    public bool Stir2Complete { get; private set; }
    public float currentStirTime { get; private set; }

    private Vector3[] originTTM = [],
        originLTR = [];
    private Vector3 containerOriginRot;
    private Vector2 lastMouse;
    private int stirStep; // 0: none
    private bool autoCompleteOn;

    protected override void FirstFrame() => collider ??= Object.Get<Collider>();

    /// <summary>The pan's spatula rests from now on: a finger leads another spoon.</summary>
    public void StartCooking()
    {
        IsReady = true;
        if (Scene.First<DragPan>() is { } pan)
            pan.IsOn = pan.colliderObj.IsOn = false;
    }

    /// <summary>False: it isn't in the pan yet.</summary>
    public bool Stir()
    {
        if (!IsReady)
            return false;
        originTTM = [.. thingsToMelt.Select(thing => thing.At)];
        originLTR = [.. liquidToRaise.Select(thing => thing.At)];
        Begin(First);
        return true;
    }

    /// <summary>False: nothing has melted yet.</summary>
    public bool Stir2()
    {
        if (!IsReady || !StirComplete)
            return false;
        Begin(Second);
        return true;
    }

    private void Begin(int step)
    {
        (stirStep, currentStirTime, containerOriginRot) = (step, 0, container.WorldAngles);
        stirTour.StartTour();
    }

    protected override void Update()
    {
        if (stirStep == 0)
            return;
        if (Pointer.WentDown)
        {
            if (IsTouched())
                stirTour.Suppress();
            lastMouse = Pointer.At;
        }
        else if (Pointer.IsDown)
        {
            bool moves = Pointer.At != lastMouse;
            lastMouse = Pointer.At;
            if (!moves)
                return;
            stirTour.Suppress();
            if (IsTouched())
                StirProgress();
        }
        else if (Pointer.WentUp)
            autoCompleteOn |= currentStirTime / stirTime > autoPercentage;
        else if (autoCompleteOn)
            StirProgress();
    }

    private bool IsTouched() => collider != null && FFU.DoRaycastFromMouseAll(collider);

    public void StirProgress()
    {
        currentStirTime = Math.Clamp(currentStirTime + Time.Delta, 0, stirTime);
        float part = currentStirTime / stirTime;
        if (stirStep == First)
            Melt(part);
        else
            liquidMod.Stir(part);
        float lean = stirStep == First ? part : Ease.OutSine.At(part);
        container.WorldTurn = World.Turn(containerOriginRot + lean * targetRotation);
        if (part < 1)
            return;
        if (stirStep == First)
            StirComplete = true;
        else
            Stir2Complete = true;
        (stirStep, autoCompleteOn) = (0, false);
        stirTour.StopTour();
    }

    private void Melt(float part)
    {
        for (int i = 0; i < thingsToMelt.Length; i++)
            thingsToMelt[i].At = originTTM[i] + part * hideOffset;
        for (int i = 0; i < liquidToRaise.Length; i++)
            liquidToRaise[i].At = originLTR[i] + part * raiseOffset;
    }
}

/// <summary>The look of what is in the bowl.</summary>
public sealed class MeltingBowlLiquidModifier : Component
{
    private static readonly Colour milkChocolate = Colour.Hex(0xDB9055); // white alone would make it grey

    public required Renderer liquidRenderer { get; init; }

    /// <summary>How far the milk has been drawn in: 0 to 1.</summary>
    public void Stir(float percentage)
    {
        liquidRenderer.Material.Set(LookValue.Stirred, percentage);
        liquidRenderer.Material.Set(LookValue.StirredIn, Colour.Blend(Colour.White, milkChocolate, percentage));
    }

    public void PutMilk(float levelChange, float time, float delay) => Run(Whiten(levelChange, time, delay));

    private Routine Whiten(float levelChange, float time, float delay)
    {
        yield return Wait.Seconds(delay);
        liquidRenderer.Material.ColourTo(Colour.White, time, value: LookValue.StirredIn);
        var surface = liquidRenderer.Object;
        surface.MoveLocalTo(surface.At + levelChange * Vector3.UnitY, time);
    }
}
