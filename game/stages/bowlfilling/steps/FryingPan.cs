using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A pan, or whatever else holds a liquid: carried over the bowl it tips by itself, and the bowl fills.</summary>
public sealed class FryingPan : PlaneDragging, IBowlFiller, IGeneralOperation
{
    private const float FlyTime = 0.3f; // seconds
    private const float StaysTime = 1.5f; // seconds
    private const float LiftHeight = 0.5f; // over the steak

    public int fillPositionIndex { get; init; }
    public required Particles pourFx { get; init; }
    public string animationName { get; init; } = "pour";
    public bool IsHot { get; init; } // it hisses

    /// <summary>Whoever holds the handle has the finger far before the bowl when the pan's lip is over it: there it counts, too.</summary>
    public float Before { get; init; }

    // of the bowl: when the pan comes, when it goes
    public float startLevel { get; init; }
    public float fillLevel { get; init; } = 1;

    // seconds
    public float fillDuration { get; init; } = 1;
    public float startFillDelay { get; init; } = 1; // between tipping and filling

    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }

    private List<Animator> anims = [];
    private IBowl? bowl;
    private Collider? before;

    /// <summary>Nobody can take it while it slides in.</summary>
    protected override void FirstFrame()
    {
        base.FirstFrame();
        anims = Object.AllBelow<Animator>();
        canDragInternally = false;
        Object
            .Get<FillingIngredientMoveIn>()!
            .MoveIn(() =>
            {
                canDragInternally = true;
                Pointer.BeginAnew(); // a quick child holds it already
            });
    }

    public void SetBowl(IBowl bowl) => this.bowl = bowl;

    public void StartOperation()
    {
        (Draggable, IsOperating) = (true, true);
        bowl!.Fill(startLevel, 0.01f);
        if (Before == 0 || bowl is not Component { Object: var thing } || thing.Get<BoxCollider>() is not { } box)
            return;
        var size = box.Size ?? box.Bounds.Size;
        before = thing.Add(
            BoxCollider.Zone(size with { Z = Before }, at: box.Middle + new Vector3(0, 0, (size.Z + Before) / 2))
        );
    }

    protected override void OnStartDrag()
    {
        base.OnStartDrag();
        Sounds.Fall(IsHot);
    }

    protected override void OnDragging()
    {
        if (!bowl.IsBelowFinger(out _))
            return;
        (isDragging, Draggable) = (false, false);
        before.Alive()?.Destroy();
        var spot = bowl!.GetFillPosition(fillPositionIndex)!;
        Object.MoveTo(spot.WorldAt, FlyTime);
        Object.TurnWorldTo(spot.WorldTurn, FlyTime).With(ended: Tip);
    }

    private void Tip()
    {
        anims.Play(animationName);
        pourFx.Play();
        Run(Pour());
    }

    private Routine Pour()
    {
        BannerComponent.RemoveLimit(Object);
        yield return Wait.Seconds(startFillDelay);
        AudioManager.Play(Sfx.LiquidPours, AudioPlayMode.Multiple);
        bowl!.Fill(fillLevel, fillDuration);
        yield return Wait.Seconds(StaysTime);
        BannerComponent.ShowBanner();
        yield return Object.MoveTo(Object.WorldAt + Vector3.UnitY * LiftHeight, FlyTime);
        Object.IsOn = false;
        (IsOperating, OperationCompleted) = (false, true);
    }
}
