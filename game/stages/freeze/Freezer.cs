using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Freeze;

/// <summary>The freezer itself. It works only while somebody turns its crank, and the quicker the longer they keep on.</summary>
public sealed class Freezer : Component
{
    public const string OpenState = "开门";
    public const string IsOpen = "isOpen";
    public const string IsRunning = "running";
    public const string RunSpeed = "runSpeed"; // from 0 to 1

    private const float ShutsAfter = 0.3f; // seconds
    private const float Cold = 0.9f; // progress from which cold air comes out

    public required float freezeTime { get; init; } // seconds at full speed
    public required FreezerIndicator indicator { get; init; }
    public required SpinGestureDetection spinDetector { get; init; }
    public required TourObj spinTour { get; init; }
    public float animSlowDownDelay { get; init; } = 0.3f; // seconds without turning
    public float animLerpSpeed { get; init; } = 2; // of its speed, in a second
    public required Particles runningFx { get; init; }
    public required FreezerPlate plate { get; init; }
    public required Particles openFx { get; init; }
    public required Particles freezeFx { get; init; }
    public required SoundSource runngingSfx { get; init; }

    public float Progress { get; private set; }

    private Animator anim = null!;
    private float currentFreezeTime,
        currentSlowDownTime,
        currentSpeed;

    protected override void Created()
    {
        anim = Object.Get<Animator>()!;
        spinDetector.IsOn = false;
        spinDetector.Rotates += OnRotates;
    }

    public void Open(bool animation)
    {
        anim.Set(IsOpen, true);
        anim.Play(OpenState, at: animation ? 0 : 1);
        if (runningFx.IsPlaying)
            runningFx.Stop();
        if (!animation)
            return;
        AudioManager.Play(Sfx.FreezerOpens);
        if (Progress >= Cold)
            openFx.Play();
    }

    public void Close()
    {
        anim.Set(IsOpen, false);
        if (runningFx.IsPlaying)
            runningFx.Stop();
        AudioManager.Play(Sfx.FreezerShuts, delay: ShutsAfter);
    }

    public void SetRunning(bool running)
    {
        if (anim.IsSet(IsOpen))
            return;
        anim.Set(IsRunning, running);
        anim.Set(RunSpeed, 0f);
        spinDetector.IsOn = running;
        spinTour.StartTour();
        freezeFx.Play();
    }

    private void OnRotates(object? sender, SpinEventArgs e)
    {
        spinTour.Suppress();
        Accelerate(animLerpSpeed);
        currentFreezeTime = Math.Clamp(currentFreezeTime + Time.Delta * currentSpeed, 0, freezeTime);
        currentSlowDownTime = 0;
        Progress = currentFreezeTime / freezeTime;
        if (!runningFx.IsPlaying)
            runningFx.Play();
        if (!runngingSfx.IsPlaying)
            runngingSfx.Play();
    }

    protected override void Update()
    {
        if (!anim.IsSet(IsRunning))
            return;
        freezeFx.HoldAt(Progress);
        indicator.SetProgress(Progress);
        currentSlowDownTime += Time.Delta;
        if (currentSlowDownTime >= animSlowDownDelay)
        {
            runningFx.Stop();
            Accelerate(-animLerpSpeed);
        }
        if (Progress < 1)
            return;
        anim.Set(IsRunning, false);
        spinDetector.IsOn = false; // whoever holds it lets go
        spinTour.StopTour();
    }

    private void Accelerate(float by)
    {
        currentSpeed = Math.Clamp(currentSpeed + Time.Delta * by, 0, 1);
        anim.Set(RunSpeed, currentSpeed);
    }
}
