using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>Slices of pork are rolled round cucumber, and garlic sauce is poured over them.</summary>
public sealed class DoughSuanNiBaiRou : Component, IFlow
{
    // seconds
    private const float SlideTime = 0.5f;
    private const float ViewTime = 1;
    private const float RollTime = 1;
    private const float LeanTime = 0.5f; // the camera, to the slice and back
    private const float PlateLeaves = 1;
    private const float SauceSpreads = 1;
    private const float Breath = 0.2f; // before the praise
    private const float BowlLifts = 0.8f;
    private const float LastLook = 0.7f;

    private const float Near = 1.11f; // the plates just stay in a narrow window
    private const float Nearest = 1.5f; // while only the slice is there
    private static readonly Vector3 toTheSlice = new(0, 0, 0.02f);
    private static readonly Vector3 aside = new(-0.4f, 0, 0); // the serving plate, where the cucumber comes

    public required SceneObject dragPlane { get; init; }
    public required Collider dropArea { get; init; }
    public required DoughIngredientContainer finalPlate { get; init; } // its first children are the places on it
    public required SceneObject product { get; init; }
    public required Particles completeFx { get; init; }
    public required Finale finale { get; init; }
    public required DoughIngredientContainer condimentBowl { get; init; }

    public string? Name => nameof(DoughSuanNiBaiRou);
    public bool Done { get; private set; }

    public SuanNiIngredientPlacement ingPlacement { get; private set; } = null!;
    public DoughMeatRoller meatRoller { get; private set; } = null!;

    private Camera cam0 = null!,
        cam1 = null!,
        atTheSlice = null!;
    private int targetCount,
        currentIndex;
    private bool rollAdded;

    public void Execute()
    {
        var view = GKitchen.Instance.GetCamera(GKitchen.DoughMat)!;
        cam0 = CameraUtil.Nearer(view, Object, Near);
        atTheSlice = CameraUtil.Nearer(view, Object, Nearest, toTheSlice);
        cam1 = GKitchen.Instance.GetCamera(GKitchen.DoughMatClose)!;
        CameraUtil.SetCamera(Camera, cam0);
        ingPlacement = Object.Get<SuanNiIngredientPlacement>()!;
        meatRoller = Object.Get<DoughMeatRoller>()!;
        ingPlacement.Init(this);
        meatRoller.Init(this);
        targetCount = ingPlacement.roupian.Object.Children.Count;
        Run(Main());
    }

    public void CleanUp() { }

    private Routine Main()
    {
        for (; currentIndex < targetCount; )
        {
            yield return Run(ingPlacement.Step0());
            while (ingPlacement.CurrentStep < 1)
                yield return null;
            MoveFinished(aside);
            yield return Run(ingPlacement.Step1());
            while (!ingPlacement.PlacementComplete)
                yield return null;
            CameraUtil.MoveCameraTween(Camera, atTheSlice, LeanTime);
            meatRoller.Enlarge();
            yield return Run(ingPlacement.HidePlates());
            MoveFinished(-aside);
            meatRoller.Step(DoughMeatRoller.STEP_SPAWN_BEGIN_ROLL);
            while (!meatRoller.RollComplete)
                yield return null;
            yield return Wait.Seconds(RollTime);
            yield return CameraUtil.MoveCameraTween(Camera, cam0, LeanTime);

            if (finalPlate.IsOut)
                finalPlate.MoveIn();
            var roll = meatRoller.CurrentRoll!.Get<IngredientDragDropArea>()!;
            roll.SetDraggingPlane(dragPlane);
            roll.targetRegion = finalPlate.Object.Get<Collider>();
            roll.OnDrop += OntoPlate;
            roll.Object.Get<Collider>()!.IsOn = true;
            roll.Draggable = true;
            rollAdded = false;
            while (!rollAdded)
                yield return null;
            rollAdded = false;
            currentIndex++;
            yield return Wait.Seconds(SlideTime);
            finalPlate.MoveOut();
            yield return Wait.Seconds(PlateLeaves);
            Log.Fixed("---结束拖动---");
        }
        yield return Run(PourSauce());
        Done = true;
    }

    private void MoveFinished(Vector3 way) => finalPlate.Object.MoveTo(finalPlate.Object.WorldAt + way, SlideTime);

    private void OntoPlate(object? sender, EventArgs args)
    {
        var roll = (IngredientDragDropArea)sender!;
        roll.OnDrop -= OntoPlate;
        roll.Draggable = false;
        Tweens.Stop(roll.Object);
        roll.Object.MoveUnder(finalPlate.Object.Children[currentIndex]);
        var from = roll.Object.At;
        roll.Object.At = Vector3.Zero;
        roll.Object.Get<ServedRoll>()?.Serve(currentIndex, from);
        rollAdded = true;
    }

    private Routine PourSauce()
    {
        CameraUtil.MoveCameraTween(Camera, cam1, ViewTime, useEulerAngles: true);
        (finalPlate.Object.IsOn, product.IsOn) = (false, true);
        product.MoveLocalTo(Vector3.Zero, ViewTime);
        yield return Wait.Seconds(ViewTime);
        condimentBowl.MoveIn();
        yield return Wait.Seconds(SlideTime);
        var bowl = condimentBowl.Object.Get<IngredientDragDropArea>()!;
        bowl.SetDraggingPlane(dragPlane);
        bowl.targetRegion = product.Get<Collider>();
        bowl.Draggable = true;
        while (bowl.Draggable)
            yield return null;
        GKitchen.FoodIsDone();
        yield return Wait.Seconds(SlideTime);

        var look = product.Get<DoughTextureChanging>()!;
        for (float spread = 0; spread < SauceSpreads; )
        {
            spread += Time.Delta;
            look.SetValue(Math.Clamp(spread / SauceSpreads, 0, 1));
            yield return null;
        }
        yield return Wait.Seconds(Breath);
        condimentBowl.Object.MoveTo(condimentBowl.Object.WorldAt + Vector3.UnitY, SlideTime);
        yield return Wait.Seconds(BowlLifts);
        finale.Cheer(completeFx);
        yield return Wait.Seconds(LastLook);
    }
}
