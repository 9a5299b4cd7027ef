using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>First a slice of pork, then cucumber: each is carried from its plate onto the mat.</summary>
public sealed class SuanNiIngredientPlacement : Component
{
    private const int Meat = 0;
    private const int Cucumber = 1;
    private const float Pause = 0.5f; // seconds after a piece was let go
    private const float Rocks = 10; // degrees

    public required DoughIngredientContainer roupian { get; init; }
    public required DoughIngredientContainer huanggua { get; init; }

    public int CurrentStep => step;
    public bool PlacementComplete => step > Cucumber;

    private DoughSuanNiBaiRou controller = null!;
    private int step;
    private Tween? shakeTween;
    private bool draggable = true;

    private DoughIngredientContainer CurrentPlate => step == Meat ? roupian : huanggua;

    public void Init(DoughSuanNiBaiRou controller)
    {
        this.controller = controller;
        foreach (var plate in new[] { roupian, huanggua })
        foreach (var child in plate.Object.Children)
        {
            var piece = child.Get<IngredientDragDropArea>()!;
            piece.SetDraggingPlane(controller.dragPlane);
            piece.targetRegion = controller.dropArea;
            piece.BeforeDrag += BeforeDrag;
            piece.OnDragStart += DragStart;
            piece.OnDrop += Drop;
            piece.OnMouseUp += Release;
        }
    }

    public Routine Step0() => Offer(roupian, Meat);

    public Routine Step1() => Offer(huanggua, Cucumber);

    private Routine Offer(DoughIngredientContainer plate, int number)
    {
        plate.MoveIn();
        while (!plate.MovementCompleted)
            yield return null;
        step = number;
        SetDraggable(plate, true);
    }

    public Routine HidePlates()
    {
        roupian.MoveOut();
        huanggua.MoveOut();
        while (!roupian.MovementCompleted || !huanggua.MovementCompleted)
            yield return null;
        if (roupian.Object.Children is [])
            roupian.Object.MoveTo(roupian.Object.WorldAt + Mat.FromLeft, Pause); // it isn't needed any more
    }

    public void CleanUp()
    {
        SetDraggable(roupian, false);
        SetDraggable(huanggua, false);
    }

    private static void SetDraggable(DoughIngredientContainer plate, bool state)
    {
        foreach (var child in plate.Object.Children)
            child.Get<IngredientDragDropArea>()?.Draggable = state;
    }

    // ---- a piece in the child's hand

    private void BeforeDrag(object? sender, PlaneDragStartEventArgs args)
    {
        if (!draggable)
        {
            args.Draggaable = false;
            return;
        }
        var plate = CurrentPlate;
        args.Draggaable = step <= Cucumber && ((Component)sender!).Object.Parent == plate.Object;
        if (!args.Draggaable)
        {
            Shake(plate);
            return;
        }
        shakeTween?.Stop();
        plate.StandStill();
    }

    private void Shake(DoughIngredientContainer plate)
    {
        Sounds.Wobble();
        shakeTween?.Stop();
        plate.StandStill();
        shakeTween = Tweens
            .Sequence(plate.Object)
            .Then(Turn(Rocks, 0.05f))
            .Together(plate.Lift(Rocks, 0.05f))
            .Then(Turn(-Rocks, 0.1f))
            .Then(Turn(Rocks, 0.1f))
            .Then(Turn(-Rocks, 0.1f))
            .Then(Turn(Rocks, 0.1f))
            .Then(Turn(0, 0.05f))
            .Together(plate.Lift(0, 0.05f));

        Tween Turn(float degrees, float seconds) => plate.Object.TurnWorldTo(World.Turn(new(0, 0, degrees)), seconds);
    }

    private void DragStart(object? sender, EventArgs args)
    {
        controller.meatRoller.SetCircleVisible(true);
        draggable = false;
    }

    private void Release(object? sender, EventArgs args)
    {
        controller.meatRoller.SetCircleVisible(false);
        Tweens.Call(Pause, TakeNext, this);

        void TakeNext()
        {
            draggable = true;
            Pointer.BeginAnew(); // a quick child has taken it already
        }
    }

    private void Drop(object? sender, EventArgs args)
    {
        var piece = ((Component)sender!).Object;
        Log.Info($"step{step}");
        Log.Info(piece.Parent!.Name);
        bool isWanted = piece.Parent == CurrentPlate.Object;
        controller.meatRoller.From = piece.Place;
        piece.Destroy();
        controller.meatRoller.Step(step);
        if (isWanted && step <= Cucumber)
            step++;
        if (PlacementComplete)
            CleanUp();
    }
}
