using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>Each pancake gets one piece of everything, is folded from both sides and carried to the plate.</summary>
public sealed class DoughBeiJingKaoYa : Component, IFlow
{
    // seconds
    private const float SlideTime = 0.5f;
    private const float Admire = 1;
    private const float PlateStands = 0.8f;
    private const float LastLook = 0.7f;
    private const float LandTime = 0.2f; // on its place

    private const float ServedSize = 0.73f; // three of them fit onto the plate

    private static readonly Vector3 pancakeRoom = new(70, 95, 0),
        pieceRoom = new(55, 40, 0); // half of it on the screen

    private const float Near = 1.04f; // the plates just stay in a narrow window

    public required SceneObject dragPlane { get; init; }
    public required List<SceneObject> mianpis { get; init; } // the first one is being filled
    public required DoughIngredientGroup group0 { get; init; }
    public required DoughIngredientGroup group1 { get; init; }
    public required DoughIngredientContainer plate { get; init; } // its first children are the places on it
    public required Particles completeFx { get; init; }
    public required Finale finale { get; init; }
    public required TourObj[] tourObjs { get; init; } // one for each fold

    public string? Name => nameof(DoughBeiJingKaoYa);
    public bool Done { get; private set; }
    public DoughKaoYaFolding? Folder => folder.Alive();

    private int totalSteps,
        currentStep;
    private bool productDropped;
    private List<IngredientDragDropArea>? currentGroupIddas;
    private DoughKaoYaFolding? folder;

    public void Execute()
    {
        totalSteps = mianpis.Count;
        foreach (var pancake in mianpis)
            BannerComponent.AddBannerComponentVector3(pancake, pancakeRoom);
        foreach (var group in new[] { group0, group1 })
        foreach (var piece in group.Object.AllBelow<IngredientDragDropArea>())
        {
            piece.SetDraggingPlane(dragPlane);
            piece.OnDrop += Drop;
            piece.OnDragStart += DragStart;
            piece.OnMouseUp += Release;
            piece.BeforeDrag += BeforeDrag;
        }
        CameraUtil.SetCamera(Camera, CameraUtil.Nearer(GKitchen.Instance.GetCamera(GKitchen.DoughMat)!, Object, Near));
        Run(Main());
    }

    public void CleanUp() { }

    /// <summary>What the next free place on the pancake is for.</summary>
    public SceneObject? NextPiece(DoughIngredientGroup group)
    {
        foreach (var item in group.containers)
            if (!item.Complete && Guide.Carried(item.Object) is { } piece)
                return piece;
        return null;
    }

    private Routine Main()
    {
        for (; currentStep < totalSteps; currentStep++)
        {
            var pancake = mianpis[0];
            var first = Prepare(group0, pancake);
            var second = Prepare(group1, pancake);
            folder = pancake.Get<DoughKaoYaFolding>()!;
            folder.tours = tourObjs;
            pancake.Get<DoughIngredientContainer>()!.MoveIn();
            yield return Run(Fill(group0, first));
            group0.MoveOut();
            yield return Wait.Seconds(SlideTime);
            yield return Run(Fill(group1, second));
            yield return Wait.Seconds(SlideTime);

            folder.BeginFold();
            while (!folder.FoldComplete)
                yield return null;
            yield return Wait.Seconds(Admire);
            group1.MoveOut();
            yield return Wait.Seconds(SlideTime);
            yield return Run(Serve(pancake));
            mianpis.RemoveAt(0);
            group0.Reset();
            group1.Reset();
        }
        plate.Object.MoveTo(Object.Children[0].WorldAt, SlideTime);
        yield return null;
        yield return Wait.Seconds(PlateStands);
        finale.Cheer(completeFx);
        yield return Wait.Seconds(LastLook);
        Done = true;
    }

    private static List<IngredientDragDropArea> Prepare(DoughIngredientGroup group, SceneObject pancake)
    {
        var pieces = group.Object.AllBelow<IngredientDragDropArea>();
        foreach (var piece in pieces)
        {
            piece.targetRegion = pancake.Get<Collider>();
            BannerComponent.AddBannerComponentVector3(piece.Object, pieceRoom);
        }
        return pieces;
    }

    private Routine Fill(DoughIngredientGroup group, List<IngredientDragDropArea> pieces)
    {
        group.MoveIn();
        yield return Wait.Seconds(SlideTime);
        currentGroupIddas = pieces;
        SetDraggable(pieces, true);
        while (!group.Complete)
            yield return null;
        currentGroupIddas = null; // or the hand would ask for what lies on the pancake
        SetDraggable(pieces, false);
    }

    private Routine Serve(SceneObject pancake)
    {
        plate.MoveIn();
        var carried = pancake.Add(new IngredientDragDropArea { targetRegion = plate.Object.Get<Collider>() });
        carried.SetDraggingPlane(dragPlane);
        carried.OnDrop += OntoPlate;
        carried.Draggable = true;
        productDropped = false;
        while (!productDropped)
            yield return null;
        carried.Destroy();
        pancake.MoveTo(Pose.None, LandTime);
        yield return Wait.Seconds(SlideTime);
        plate.MoveOut();
        yield return Wait.Seconds(SlideTime);
    }

    private void OntoPlate(object? sender, EventArgs args)
    {
        var pancake = (IngredientDragDropArea)sender!;
        pancake.OnDrop -= OntoPlate;
        pancake.Draggable = false;
        var place = plate.Object.Children[currentStep];
        pancake.Object.MoveUnder(place);
        pancake.Object.Get<Collider>()!.IsOn = false; // or it would lie between the finger and the next one
        place.ScaleTo(ServedSize, SlideTime);
        productDropped = true;
        if (currentStep == totalSteps - 1)
            GKitchen.FoodIsDone();
    }

    // ---- a piece in the child's hand

    private static void BeforeDrag(object? sender, PlaneDragStartEventArgs args)
    {
        var piece = ((Component)sender!).Object;
        if (piece.GetAbove<DoughIngredientGroupItem>() is not { Complete: true })
            return;
        args.Draggaable = false;
        Refusal.On(piece).Begin(); // one of each kind is enough
    }

    private void DragStart(object? sender, EventArgs args)
    {
        foreach (var piece in currentGroupIddas ?? [])
            if (!ReferenceEquals(piece, sender))
                piece.Draggable = false;
    }

    private void Release(object? sender, EventArgs args) =>
        Tweens.Call(SlideTime, () => SetDraggable(currentGroupIddas ?? [], true), this);

    private void Drop(object? sender, EventArgs args)
    {
        var piece = ((Component)sender!).Object;
        piece.GetAbove<DoughIngredientGroupItem>()!.Complete = true;
        folder!.AddIngredient(piece);
    }

    private static void SetDraggable(List<IngredientDragDropArea> pieces, bool state)
    {
        foreach (var piece in pieces)
            piece.Draggable = state;
    }
}
