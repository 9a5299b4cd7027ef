using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mould;

/// <summary>A bowl of batter goes from hollow to hollow. Each gets its ring by a swipe from the bowl, down and to the left.</summary>
public sealed class TianTianQuanMoldFilling : Component, ICommonStep
{
    public const string Pour = "pour";
    public const string Empty = "empty"; // for now: there is enough for all

    // seconds since the bowl began to lean
    public const float Flows = 0.7f;
    public const float Ends = 1.8f;
    public const float PourTime = 2.3f;

    // seconds
    private const float MoveTime = 0.6f;
    private const float TipTime = 1; // until the ring is seen to rise
    private const float RiseTime = 1;
    private const float Rest = 1.5f;
    private const float LeaveTime = 0.5f;

    private const float Soft = 0.3f; // share of its height that a full ring loses as it settles
    private const float Leaves = 0.5f; // upwards
    private static readonly Vector3 downLeft = Vector3.Normalize(new(-1, -1, 0)); // on the screen

    public required float localFillPosition { get; init; } // a full ring's height in its hollow
    public required SceneObject[] dounuts { get; init; }
    public required SceneObject fillingBowl { get; init; }
    public required Particles pourFx { get; init; }
    public required TourObj tourObj { get; init; }

    public bool StepCompleted { get; private set; }

    private readonly MouseSlideDetector msd = new();
    private int dounutIndex;
    private Vector3 fillingBowlOffset; // from the hollow that it fills

    public void StartStep(object controller)
    {
        fillingBowlOffset = fillingBowl.WorldAt - dounuts[0].Parent!.WorldAt;
        Log.Info(FFU.ToPreciseString(fillingBowlOffset));
        GKitchen.Look(GKitchen.DoughMat);
        Run(Fill());
    }

    private Routine Fill()
    {
        var acts = fillingBowl.Get<Animator>()!;
        tourObj.StartTour();
        for (; dounutIndex < dounuts.Length; dounutIndex++)
        {
            var ring = dounuts[dounutIndex];
            if (dounutIndex > 0)
                yield return fillingBowl.MoveTo(ring.Parent!.WorldAt + fillingBowlOffset, MoveTime);
            while (!IsSwiped())
                yield return null;
            yield return null;

            tourObj.Suppress();
            acts.Play(Pour);
            pourFx.Play();
            AudioManager.Play(Sfx.BatterPours, AudioPlayMode.Multiple, delay: Flows);
            yield return null;
            yield return Wait.Seconds(TipTime);
            ring.MoveLocalTo(ring.At with { Y = localFillPosition }, RiseTime);
            while (acts.State().Name != Empty)
                yield return null;
            tourObj.Suppress();
            Quiver.Start(ring, Soft);
            yield return Wait.Seconds(Rest);
            tourObj.Suppress();
        }
        tourObj.StopTour();
        yield return fillingBowl.MoveTo(fillingBowl.WorldAt + new Vector3(0, Leaves, 0), LeaveTime);
        fillingBowl.IsOn = false; // its shadow would stay
        StepCompleted = true;
    }

    private bool IsSwiped()
    {
        bool isSwiped = msd.HasCrossed(fillingBowl, downLeft, isTaken: true);
        if (Pointer.WentDown && msd.Started)
            tourObj.Suppress();
        return isSwiped;
    }
}
