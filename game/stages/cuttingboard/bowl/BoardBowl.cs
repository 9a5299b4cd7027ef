using System.Xml.Linq;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A bowl comes for what has been cut, is proud once it is full, and leaves with it.</summary>
public sealed class BoardBowl : Craft
{
    // their bowl comes and goes in its own way
    private const string Shrimps = "XiaPlate";
    internal const string Toast = "TuSi";

    private const float HintAfter = 3; // seconds without success until the bowl wiggles
    private const float Radius = 0.1f; // in a narrow window it stands nearer
    private const float Belly = 0.09f; // that radius it has above the board
    private const float ComeTime = 0.5f;
    private const float FallTime = 0.2f; // of the food, from the finger into the bowl
    private const float LeaveTime = 0.6f; // gone before anything else comes from its side
    private const float LastLeaveTime = 2.1f; // until the full bowls come back: the board is never empty
    private const float NextFoodTime = 3 * Breath; // until it may land
    private const float ShowTime = 0.4f; // to the middle of the board, where the last one shows what it has
    private const float HopsAgain = 0.9f; // it lies still before it is copied

    // steps: between them the bowl stays
    private const int FirstShrimp = 2;
    private const int LastShrimp = 14;

    private static readonly Vector3 outside = new(0.8f, -0.017f, 0.082f),
        inside = new(0.313f, -0.017f, 0.082f);
    private static readonly Curve comes = Curve.Through((0, 0), (0.6f, 1), (0.78f, 1.06f), (1, 1));
    private static readonly Curve leaves = Curve.Through((0, 0), (0.3f, 0.6f), (0.7f, 1.06f), (1, 1)); // backwards: it takes a run-up
    private static readonly Vector3 effectSize = new(1, 0.7f, 0.4399855f);

    public required Particles Pride { get; init; } // stars over a full bowl

    private SceneObject? effect; // twinkles where the food shall go

    /// <summary>Around what falls into it. While it comes and waits they would sweep the food off the board.</summary>
    public void SwitchWalls(bool state) => Board.ingredientContainer[BoardTemplate.Walls].IsOn = state;

    private QPVMTweenPosition? Slide => Board.ingredientContainer.Get<QPVMTweenPosition>();

    public void StandOutside()
    {
        if (Slide is { } slide)
            (slide.fromValue, slide.toValue) = (outside, inside);
    }

    /// <summary>It waits until the child has carried all food into it.</summary>
    public Routine TakeAll()
    {
        Log.Fixed("展示盘 :XiaRen ");
        yield return Wait.Seconds(Breath);
        var step = Step;
        Board.currentIngredientResultPlate = null;
        if (!step.Has("useChoppedModel"))
        {
            Log.Fixed("Xia Ren :");
            Board.LoadResultingIngredientDish(step.Text("resultPrefab"));
        }
        Come();
        AskForFood(step);

        var carrying = The<Carrying>();
        for (float patience = HintAfter; Pieces.Children.Count > 0; patience -= Time.Delta)
        {
            if (patience <= 0)
            {
                Wiggle();
                patience = HintAfter;
            }
            carrying.Offer();
            yield return null;
        }

        Screen.SwitchAllUICollection(false);
        effect.Alive()?.Destroy();
        After(FallTime, Praise);
        yield return Wait.Seconds(Breath);
        yield return Run(Board.UntilAllRest(Board.ingredientContainerPlate));
        Leave();
        yield return Wait.Seconds(Breath);
        Pieces.Pose = Pose.None;
    }

    private void Come()
    {
        var slide = Slide!;
        (slide.duration, slide.animationXCurve, slide.toValue) = (ComeTime, comes, Place);
        if (Board.Prefab != Shrimps || Board.currentStepIndex == FirstShrimp)
            slide.Play();
        Board.PlaySound(Sfx.SlidesIn);
    }

    private void AskForFood(XElement step)
    {
        PlaceEffect(step.Element("EndEffect"));
        Screen.SwitchUICollection("DragStep");
        Screen.LayLineAgain = StandInPicture;
        ShowWay();
        (Pieces.At, Pieces.Scale) = (Vector3.Zero, Vector3.One);
        if (Pieces.Children is not [var first, ..])
            return;
        Log.Fixed(first.Name);
        BannerComponent.AddBannerComponent(step, first);
    }

    private void Leave()
    {
        foreach (var piece in Board.ingredientContainerPlate.Children)
            piece.Hold(); // on its way nothing slips out
        Board.ingredientContainerPlate.LetSettle();
        SwitchWalls(false);
        Hop();
        var slide = Slide!;
        (slide.duration, slide.animationXCurve) = (LeaveTime, leaves);
        if (Board.Prefab != Toast && (Board.Prefab != Shrimps || Board.currentStepIndex == LastShrimp))
        {
            if (Board.IsLastBowl)
                ShowOff(slide);
            slide.PlayReverse();
        }
        if (Board.IsBowlDone)
            The<Landing>().CallNext(NextFoodTime);
        Board.PlaySound(Sfx.SlidesIn);
    }

    /// <summary>The finished model of an ingredient.</summary>
    public void LoadResult(string ingredientName)
    {
        string name = $"{Board.currentDishName}_CuttingBoardResult_{ingredientName}";
        string folder = $"{CuttingBoardSubController.resourcesParentDirPath}/Results";
        if (CuttingBoardSubController.Load($"Results/{name}", Board.ingredientResultDishParent) is not { } plate)
        {
            Log.Error($"Resulting resource cannot be loaded: {folder}/{name}");
            return;
        }
        Board.currentIngredientResultPlate = plate;
        plate.IsOn = false;
        plate.Name = name;
    }

    /// <summary>How far to the left food has to lie, so that the bowl doesn't stand in it. In the world.</summary>
    public float RoomIn(Bounds food)
    {
        var (place, one, other) = (Place, Things.ToLocal(food.Low), Things.ToLocal(food.High));
        float aside = Math.Clamp(place.Z, Math.Min(one.Z, other.Z), Math.Max(one.Z, other.Z)) - place.Z;
        return MathF.Abs(aside) >= Belly
            ? 0
            : Math.Max(Math.Max(one.X, other.X) - place.X + MathF.Sqrt(Belly * Belly - aside * aside), 0);
    }

    private Vector3 Place => inside with { X = Math.Min(inside.X, BoardView.RightEdge(Things, inside) - Radius) };

    /// <summary>The window has changed.</summary>
    private void StandInPicture()
    {
        var slide = Slide!;
        slide.toValue = Place;
        if (slide.isTweenerPlaying)
            slide.Play();
        else
            Board.ingredientContainer.At = Place;
        ShowWay();
    }

    /// <summary>From the food to where the bowl will stand. The hand begins on a piece, not on the board between them.</summary>
    public void ShowWay()
    {
        var middle = Board.GetIngredientsBound().Middle;
        var nearest = Pieces.Children.MinBy(piece => Vector3.Distance(piece.Middle, middle));
        Screen.ShowWay(nearest?.Middle ?? middle, Things.ToWorld(Slide!.toValue));
    }

    private void PlaceEffect(XElement? place)
    {
        effect = null;
        if (place == null)
            return;
        effect = Things.Add(
            new SceneObject("EndEffect")
            {
                Pose = new(place.Vector("localPosition"), Engine.World.Turn(place.Vector("localRotation")), effectSize),
            }
        );
        effect.Add(Effects.Sparkles()).StartsAlone = true;
    }

    /// <summary>Not while food hangs on the finger.</summary>
    public void ShowEffect(bool state) => effect.Alive()?.IsOn = state;

    public void Wiggle()
    {
        Board.PlaySound(Sfx.Rattles);
        Hop();
    }

    /// <summary>Nothing else comes onto the board: the way out leads over its middle.</summary>
    private void ShowOff(QPVMTweenPosition slide)
    {
        float middle = outside.X / (outside.X - slide.toValue.X),
            way = ShowTime / LastLeaveTime;
        slide.duration = LastLeaveTime;
        slide.animationXCurve = new(new(0, 0, 0, 0), new(way, middle), new(1 - way, middle), new(1, 1)); // backwards
        After(ShowTime, Praise);
        After(HopsAgain, Hop);
    }

    private void Praise()
    {
        Board.PlaySound(Sfx.Ping);
        Pride.Object.WorldAt = Board.ingredientContainerPlate.WorldAt;
        Pride.Play();
    }

    private void Hop()
    {
        Board.ingredientContainerPlate.Get<QPVMTweenPosition>()!.Play();
        Board.ingredientContainerPlate.Get<QPVMTweenRotation>()!.Play();
    }
}
