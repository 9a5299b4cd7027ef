using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>Doughnuts are dipped one by one; when all lie on their plate, sprinkles fall on them.</summary>
public sealed class DoughTianTianQuan : Component, IFlow
{
    // seconds
    private const float SlideTime = 0.5f;
    private const float Breath = 0.2f;
    private const float ViewTime = 1;
    private const float LastGrains = 1.2f;

    public required SceneObject dragPlane { get; init; }
    public required DoughIngredientContainer ingredientPlate { get; init; }
    public required DoughIngredientContainer productPlate { get; init; } // its first children are the places on it
    public required DoughIngredientContainer bowl { get; init; }
    public required SceneObject bowlDounutPosition { get; init; }
    public required SceneObject productDecoPosition { get; init; }
    public required DounutSugarBottle sugarBottle { get; init; }
    public required Particles completeFx { get; init; }
    public required Finale finale { get; init; }

    public string? Name => nameof(DoughTianTianQuan);
    public bool Done { get; private set; }

    private SceneObject anchor = null!;
    private int currentIndex,
        targetCount;
    private bool dounutInPlace,
        dounutInProductPlace;
    private DoughDounut? currentDounut;

    public void Execute()
    {
        GKitchen.Look(GKitchen.DoughMat);
        anchor = Object.Children[0];
        var doughnuts = ingredientPlate.Object.AllBelow<IngredientDragDropArea>();
        foreach (var doughnut in doughnuts)
        {
            doughnut.SetDraggingPlane(dragPlane);
            doughnut.targetRegion = bowl.Object.Get<Collider>();
        }
        targetCount = doughnuts.Count;
        Run(Main());
    }

    public void CleanUp() => Object.Destroy();

    private Routine Main()
    {
        yield return Run(Dip());
        yield return Run(Decorate());
        Done = true;
    }

    // ---- dipping

    private Routine Dip()
    {
        bowl.MoveIn();
        ingredientPlate.MoveIn();
        yield return Wait.Seconds(SlideTime);
        for (; currentIndex < targetCount; currentIndex++)
        {
            (currentDounut, dounutInPlace, dounutInProductPlace) = (null, false, false);
            var waiting = ingredientPlate.Object.AllBelow<DoughDounut>();
            foreach (var doughnut in waiting)
            {
                doughnut.Draggable = true;
                doughnut.OnDrop += IntoBowl;
            }
            while (!dounutInPlace)
                yield return null;
            foreach (var doughnut in waiting)
            {
                doughnut.Draggable = false;
                doughnut.OnDrop -= IntoBowl;
            }
            yield return Run(currentDounut!.MoveToDipPositionYield(bowlDounutPosition));
            yield return Wait.Seconds(Breath);
            yield return Run(currentDounut.DoDipActionYield());
            yield return Wait.Seconds(Breath);

            if (productPlate.IsOut)
                productPlate.MoveIn();
            yield return Wait.Seconds(SlideTime);
            currentDounut.targetRegion = productPlate.Object.Get<Collider>();
            currentDounut.OnDrop += OntoPlate;
            currentDounut.Draggable = true;
            while (!dounutInProductPlace)
                yield return null;
            currentDounut.Draggable = false;
            currentDounut.PlaceToProductPlate(productPlate.Object, currentIndex);
        }
        yield return Wait.Seconds(SlideTime);
    }

    private void IntoBowl(object? sender, EventArgs args)
    {
        (dounutInPlace, currentDounut) = (true, (DoughDounut)sender!);
        currentDounut.OnDrop -= IntoBowl;
    }

    private void OntoPlate(object? sender, EventArgs args)
    {
        dounutInProductPlace = true;
        ((DoughDounut)sender!).OnDrop -= OntoPlate;
    }

    /// <summary>An empty bowl that is tapped shows where the doughnuts are.</summary>
    protected override void Update()
    {
        if (!dounutInPlace && Pointer.WentDown && FFU.DoRaycastFromMouseAll(bowl.Object))
            ingredientPlate.Shake(Vector3.UnitZ);
    }

    // ---- sprinkles

    private Routine Decorate()
    {
        BannerComponent.RemoveTransformAllBannerLimiT(productPlate.Object);
        CameraUtil.MoveCameraTween(
            Camera,
            GKitchen.Instance.GetCamera(GKitchen.DoughMatClose)!,
            ViewTime,
            useEulerAngles: true
        );
        ingredientPlate.MoveOut();
        bowl.MoveOut();
        yield return Wait.Seconds(SlideTime);

        sugarBottle.Object.Get<DoughIngredientContainer>()!.MoveIn();
        productPlate.Object.ScaleTo(productDecoPosition.Scale, SlideTime);
        yield return productPlate.Object.MoveTo(productDecoPosition.WorldAt, SlideTime);
        sugarBottle.SetDraggingPlane(dragPlane);
        sugarBottle.Draggable = true;
        while (sugarBottle.IsDragging || !sugarBottle.HaveEnoughSugarParticles)
            yield return null;
        sugarBottle.Draggable = false;
        GKitchen.FoodIsDone();
        yield return Wait.Seconds(LastGrains);
        sugarBottle.Object.Get<DoughIngredientContainer>()!.MoveOut();
        yield return Wait.Seconds(SlideTime);

        Log.Fixed("面团0");
        CameraUtil.MoveCameraTween(
            Camera,
            GKitchen.Instance.GetCamera(GKitchen.DoughMat)!,
            ViewTime,
            useEulerAngles: true
        );
        yield return productPlate.Object.MoveTo(anchor.WorldAt, SlideTime);
        finale.Cheer(completeFx);
    }
}
