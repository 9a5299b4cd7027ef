using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Boiling;

/// <summary>A spoon that follows the finger through the pot.</summary>
public sealed class BoilingPotStirer : Component
{
    private const float Reach = 10; // of a finger into the world

    public required Collider targetCollider { get; init; }
    public required Collider stick { get; init; }
    public required float stirTime { get; init; } // seconds of stirring

    public bool IsStiring { get; private set; }
    public float StirProgress => currentStirTime / stirTime;

    private Action? onComplete;
    private Vector2 lastMouse;
    private float currentStirTime;
    private bool isMouseDown;

    protected override void FirstFrame() => stick.Object.IsOn = targetCollider.Object.IsOn = false;

    /// <summary>`progressPos`: the bar is shown over it.</summary>
    public void Stir(Action? onComplete, SceneObject progressPos)
    {
        (this.onComplete, IsStiring, currentStirTime) = (onComplete, true, 0);
        targetCollider.Object.IsOn = true;
        ProgressBar.Instance?.SetSlider(progressPos.WorldAt, 0);
        Pointer.BeginAnew(); // some stir already
    }

    protected override void Update()
    {
        if (Pointer.WentDown)
        {
            if (IsOverPot(out var hit))
            {
                (isMouseDown, lastMouse) = (true, Pointer.At);
                stick.Object.WorldAt = hit.Point;
                stick.Object.IsOn = true;
                if (IsStiring)
                    Refusal.On(Object).Begin();
            }
        }
        else if (Pointer.IsDown && isMouseDown)
        {
            if (Pointer.At == lastMouse || !IsOverPot(out var hit))
                return;
            stick.Object.WorldAt = hit.Point;
            lastMouse = Pointer.At;
            if (IsStiring)
                StirOn();
        }
        else if (Pointer.WentUp)
            stick.Object.IsOn = false;
    }

    private void StirOn()
    {
        Refusal.On(Object).Succeeded();
        currentStirTime = Math.Min(currentStirTime + Time.Delta, stirTime);
        ProgressBar.Instance?.SetSlider(StirProgress);
        if (currentStirTime < stirTime)
            return;
        onComplete?.Invoke();
        IsStiring = false;
        ProgressBar.Instance?.Hide();
    }

    private bool IsOverPot(out Hit hit) =>
        FFU.DoRaycastFromMouse(targetCollider, out hit, Reach, 1 << targetCollider.Object.Layer);
}
