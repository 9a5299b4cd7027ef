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
        crank.Add(new TapsInVain { Crank = turns });
        return turns;
    }

    /// <summary>Who only taps the crank, or circles elsewhere, sees it quiver.</summary>
    private sealed class TapsInVain : Component
    {
        private const float Enough = 45; // degrees: a tap trembles, too

        public required SpinGestureDetection Crank { get; init; }

        private float turned;

        protected override void Created() => Crank.Rotates += (_, step) => turned += Math.Abs(step.angle);

        protected override void Update()
        {
            if (!Crank.IsOn)
                return;
            if (Pointer.WentDown)
            {
                turned = 0;
                Refusal.On(Object).BeginAnywhere();
            }
            else if (turned > Enough)
                Refusal.On(Object).Succeeded();
        }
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
