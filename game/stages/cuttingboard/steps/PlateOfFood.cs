using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A plate comes, and the child takes one piece from it. The same plate comes again for the next piece.</summary>
public sealed class PlateOfFood : Craft
{
    // a piece in the hand: how large, how far from the eye
    private const float HeldSize = 0.64f;
    private const float BelowFinger = 1.06f;
    private static readonly Pose takenPlace = new(
        new(-0.0398f, -0.0645f, -0.0723f),
        Engine.World.Turn(new(10, -200, 0)),
        new(1.22f)
    );

    private const float LayTime = 0.25f; // seconds
    private static readonly Vector3 ontoTheBoard = new(0.12f, 0, -0.08f); // the hand shows

    private SceneObject? currentPlate;

    public Routine LetChoose()
    {
        var step = Step;
        The<Peeling>().Forget();
        if (currentPlate == null)
            currentPlate = CuttingBoardSubController.Load(step.Text("prefab"), Things);
        if (currentPlate == null)
        {
            Log.Error("Target plate cannot be loaded");
            Board.PassBy();
            yield break;
        }
        var slide = currentPlate.Get<QPVMTweenPosition>();
        slide?.Play();
        Sounds.Slide();
        foreach (var piece in currentPlate.Children)
            BannerComponent.AddBannerComponent(step, piece);
        if (FirstPiece() is { } next)
            Screen.Ask(Glove.Carry(next, Things.ToWorld(ontoTheBoard)), Lines.TakeAShrimp);

        SceneObject? taken = null;
        var hand = new InHand();
        var size = Vector3.One; // on the plate
        while (true)
        {
            if (!hand.IsHeld)
            {
                OfferAll();
                taken = PieceBelowFinger();
                if (taken != null)
                {
                    Board.SayIngredient();
                    size = taken.Scale;
                    taken.Scale = new(HeldSize);
                    hand.Take(taken, Pointer.At, BelowFinger);
                }
            }
            else if (Pointer.IsDown)
                hand.Follow(Pointer.At);
            else if (FFU.DoRaycastFromMouseAll(currentPlate))
            {
                taken!.Scale = size; // it is to wait a little longer
                hand.GoHome();
            }
            else
                break;
            yield return null;
        }

        Screen.StopAsking();
        Board.currentIngredient = taken;
        taken!.MoveUnder(Object);
        taken.Name = "CurrentIngredient";
        slide?.PlayReverse();
        Sounds.Slide();
        var inHand = taken.WorldAt;
        taken.Pose = takenPlace;
        taken.MoveUnder(Pieces);
        taken.FlyFrom(inHand);
        var seen = taken.Children[0]; // it is seen growing on its way
        var grown = seen.Scale;
        seen.Scale *= new Vector3(HeldSize) / takenPlace.Scale;
        seen.ScaleTo(grown, LayTime);
    }

    private SceneObject? FirstPiece()
    {
        foreach (var piece in currentPlate!.Children)
            if (IsFood(piece))
                return piece;
        return null;
    }

    /// <summary>A finger right beside one takes it, too.</summary>
    private void OfferAll()
    {
        for (int i = 0; i < currentPlate!.Children.Count; i++)
            if (IsFood(currentPlate.Children[i]))
                Grip.Offer(currentPlate.Children[i]);
    }

    private static bool IsFood(SceneObject piece)
    {
        for (int i = 0; i < piece.Children.Count; i++)
            if (piece.Children[i].Tag == MeshCutter.FoodTag)
                return true;
        return false;
    }

    private SceneObject? PieceBelowFinger() =>
        Pointer.WentDown
        && Board.currentIngredient == null
        && Rays.First(Camera.Ray(Pointer.At), out var hit)
        && hit.Object.Tag == MeshCutter.FoodTag
            ? hit.Object.Parent
            : null;
}
