using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Tools;

/// <summary>A crank that is seen from above. A finger turns it, and a hand shows the way round when none does.</summary>
public sealed class HandCrank(SceneObject crank)
{
    // in the game's units
    public required float Arm { get; init; }
    public required float Grip { get; init; } // for a finger, around the handle

    // of the hand's way, in units of the screen
    public required float HandRadius { get; init; }
    public required float HandHeight { get; init; }

    public SpinGestureDetection Detect()
    {
        crank.Add(new BallCollider { Radius = Grip });
        var turns = crank.Add(
            new SpinGestureDetection
            {
                rotationAxis = Axis.Y,
                radius = Arm,
                rotationMultiplier = -1, // it is seen from above
            }
        );
        turns.Rotates += FollowEitherWay;
        return turns;
    }

    private static void FollowEitherWay(object? sender, SpinEventArgs step)
    {
        if (step.angle != 0)
            ((SpinGestureDetection)sender!).gestureClockwise = MathF.IEEERemainder(step.angle, 360) > 0;
    }

    public TourObj Hint(SceneObject stage)
    {
        var hand = stage.Add(
            Prompt.Create(Glove.Circle(crank, HandRadius, height: HandHeight), Lines.TurnItRoundAndRound, speaks: false)
        );
        return stage.Add("tour").Add(new TourObj { targetObj = hand, activateDelay = TourObj.Soon });
    }
}
