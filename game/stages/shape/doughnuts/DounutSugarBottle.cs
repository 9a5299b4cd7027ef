using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Native;

namespace Kitchen.Stages.Shape;

/// <summary>Over a doughnut it tips, and as long as it is moved sprinkles fall out.</summary>
public sealed class DounutSugarBottle : PlaneDragging
{
    private const float Enough = 0.6f; // of all that it holds
    private const float Reach = 0.5f; // from its mouth down to a doughnut
    private const float Tipped = 0.9f;

    // seconds
    private const float Grace = 0.2f;
    private const float BetweenGrains = 0.2f;

    public required Func<SceneObject>[] sugarPfs { get; init; }
    public required SceneObject dropOutTrans { get; init; }
    public required Vector3 rotateDegrees { get; init; }
    public required float rotateSpd { get; init; } // whole tilts a second
    public int sugarParticleCapacity { get; init; } = 20;
    public required SoundSource sfx { get; init; }

    public bool HaveEnoughSugarParticles => sugarParticles.Count >= Enough * sugarParticleCapacity;

    private readonly Queue<SceneObject> sugarParticles = [];
    private readonly PouringAdvice advice = new();
    private readonly SimpleTimer rotateBackTimer = new(),
        sugarDropTimer = new();
    private Vector3 originRotation;
    private bool isPouring;
    private float rotatePercentage;
    private Vector2 lastMousePt;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        originRotation = Object.WorldAngles;
        BannerComponent.AddBannerComponentVector3(Object, new(140, 150, 0));
    }

    protected override void Update()
    {
        rotateBackTimer.Update();
        sugarDropTimer.Update();
        base.Update();
        rotatePercentage = Math.Clamp(rotatePercentage + rotateSpd * Time.Delta * (isPouring ? 1 : -1), 0, 1);
        Object.WorldAngles = originRotation + rotateDegrees * rotatePercentage;
    }

    protected override void OnDragging()
    {
        if (Rays.First(new(dropOutTrans.WorldAt, -Vector3.UnitY), out _, Reach, Layers.Of(Layers.Water)))
            Pour();
        else if (rotateBackTimer.Completed)
            isPouring = false;
        else if (!rotateBackTimer.IsRunning)
            rotateBackTimer.Start(Grace);
    }

    private void Pour()
    {
        if (!sfx.IsPlaying)
            sfx.Play();
        rotateBackTimer.Reset();
        isPouring = true;
        advice.Watch(Object, HaveEnoughSugarParticles, pours: Pointer.At != lastMousePt);
        if (Pointer.At != lastMousePt && !sugarDropTimer.IsRunning && rotatePercentage >= Tipped)
            DropGrain();
        lastMousePt = Pointer.At;
    }

    /// <summary>When it is empty the oldest grain falls once more.</summary>
    private void DropGrain()
    {
        HasWorked = true;
        SceneObject grain;
        if (sugarParticles.Count < sugarParticleCapacity)
            grain = Templates.Create(FFU.Random(sugarPfs)!, Object.Parent!);
        else
        {
            grain = sugarParticles.Dequeue();
            grain.Get<Body>()?.IsHeld = false;
        }
        sugarParticles.Enqueue(grain);
        grain.WorldAt = dropOutTrans.WorldAt;
        grain.WorldTurn = World.Turn(new(Chance.Real(0, 360), Chance.Real(0, 360), Chance.Real(0, 360)));
        sugarDropTimer.Start(BetweenGrains);
    }

    protected override void OnMouseButtonUp()
    {
        if (!isDragging)
            return;
        base.OnMouseButtonUp();
        advice.End(wantsShaking: rotatePercentage > 0 && !HasWorked);
        isPouring = false;
        rotateBackTimer.Stop();
    }
}

/// <summary>
/// A grain that stays on the doughnut on which it falls. A few others come along; some of them go where the fewest are, so that
/// no doughnut stays bare.
/// </summary>
public sealed class DounutSugarParticle : Component
{
    private const int Others = 4;
    private const int Strays = 2; // of them
    private const float Size = 1.25f;

    public required Colour[] Colours { get; init; }
    public required SceneObject Plate { get; init; } // with all doughnuts

    private bool hasLanded;

    protected override void Created() => Object.Get<Body>()!.Entered += Stick;

    private void Stick(Collider other)
    {
        if (other.Object.Layer != Layers.Number(Layers.Water))
            return;
        Object.MoveUnder(other.Object);
        Object.Get<Body>()!.IsHeld = true;
        if (hasLanded || other.Object.Get<Renderer>() is not { } glaze)
            return;
        hasLanded = true;
        for (int i = 0; i < Others; i++)
            Sprinkles.LayOn(i < Strays ? Barest() : glaze, Chance.Of(Colours), Size);
    }

    private Renderer Barest() =>
        Plate.AllBelow<DoughDounut>().MinBy(doughnut => doughnut.Object.Children.Count)!.Object.Get<Renderer>()!;
}
