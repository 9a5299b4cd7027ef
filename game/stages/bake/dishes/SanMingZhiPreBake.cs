using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>Three strokes knead the dough, each its own way; any other only dents it. Then it may be baked.</summary>
public sealed class SanMingZhiPreBake : BakeProcessBase
{
    private const string Close = "烤箱2";
    private const int Strokes = 3;

    // seconds
    private const float Settle = 1;
    private const float Admire = 1.5f;
    private const float WayBack = 1;

    public required SanMingZhiDough mianTuan { get; init; }
    public required TourObj[] tours { get; init; }
    public required Vector3[] slideDirections { get; init; } // on the screen
    public required string[] Voices { get; init; } // ask for them

    private readonly MouseSlideDetector msd = new();
    private Vector2 pressedAt;

    public override void StartProcess()
    {
        mianTuan.Object.IsOn = true;
        GKitchen.Look(Close);
        Run(Knead());
    }

    private Routine Knead()
    {
        yield return Wait.Seconds(Settle);
        while (mianTuan.CurrentStep < Strokes)
        {
            int step = mianTuan.CurrentStep;
            bool isAsked = false;
            tours[step].StartTour();
            while (!IsPressed(step))
            {
                if (!isAsked && !Engine.Sound.IsSpeaking) // a quick child may be ahead of the last line
                {
                    Sounds.Say(Voices[step]);
                    isAsked = true;
                }
                yield return null;
            }
            while (mianTuan.CurrentStep == step)
                yield return null;
        }
        Log.Info("complete");
        yield return Wait.Seconds(Admire);
        yield return Run(GKitchen.Look(BakeStageControl.View, WayBack));
        Complete = true;
    }

    private bool IsPressed(int step)
    {
        Grip.Offer(Object);
        if (Pointer.WentDown)
        {
            tours[step].Suppress();
            if (FFU.DoRaycastFromMouse(Object))
                msd.Start(slideDirections[step]);
            pressedAt = Pointer.At;
            return false;
        }
        if (!Pointer.WentUp || !msd.Started)
            return false;
        bool isRight = msd.Stop();
        if (isRight)
        {
            mianTuan.Animator.Trigger(SanMingZhiDough.Step);
            tours[step].StopTour();
        }
        else if (Pointer.WasLifted)
            mianTuan.Dent(Pointer.At - pressedAt);
        else
            return false;
        AudioManager.Play(Sfx.DoughIsKneaded, AudioPlayMode.Multiple);
        return isRight;
    }
}
