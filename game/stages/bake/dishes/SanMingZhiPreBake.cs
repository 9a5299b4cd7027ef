using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>Three strokes knead the dough, each its own way. Then it may be baked.</summary>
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

    private readonly MouseSlideDetector msd = new();

    public override void StartProcess()
    {
        mianTuan.Object.IsOn = true;
        GKitchen.Look(Close);
        Run(Knead());
    }

    private Routine Knead()
    {
        yield return Wait.Seconds(Settle);
        Sounds.Say(Lines.PushItUp);
        while (mianTuan.CurrentStep < Strokes)
        {
            int step = mianTuan.CurrentStep;
            tours[step].StartTour();
            while (!IsPressed(step))
                yield return null;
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
        if (Pointer.WentDown)
        {
            tours[step].Suppress();
            if (FFU.DoRaycastFromMouse(Object))
                msd.Start(slideDirections[step]);
            return false;
        }
        if (!Pointer.WentUp || !msd.Started || !msd.Stop())
            return false;
        mianTuan.Animator.Trigger(SanMingZhiDough.Step);
        tours[step].StopTour();
        AudioManager.Play(Sfx.DoughIsKneaded, AudioPlayMode.Multiple);
        return true;
    }
}
