using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Boiling;

/// <summary>The net in the water: a finger stirs what is in it, and a stroke upwards pulls it out.</summary>
public sealed class BoilingNet : Component
{
    public const string AtRest = "empty";
    public const string StirTrigger = "stir";
    public const string UpTrigger = "up";
    public const string PullSound = "pull";

    private const float Reach = 10; // of a finger into the world
    private const float StirPause = 0.5f; // seconds of stirring from one turn of the food to the next
    private const float StrokeLength = 0.1f; // of the screen's height

    public required SceneObject contentRoot { get; init; }
    public required Collider dropCollider { get; init; }
    public required Collider stirCollider { get; init; }
    public required float stirTime { get; init; } // seconds of stirring
    public required float tourDisplayTime { get; init; } // seconds until a hint comes
    public required SceneObject spinTour { get; init; }
    public required SceneObject pullUpTour { get; init; }

    public bool StirComplete { get; private set; }
    public bool PullUpComplete { get; private set; }

    private readonly List<Material> foodMats = [];
    private readonly List<IBoilingDetailedIngredient> noodles = [];
    private Animator anim = null!;
    private Vector2 lastMouse,
        pullUpPosition;
    private float currentStirTime,
        stirCoolDown,
        currentTourDisplayTime;
    private bool isStiring,
        isPullingUp,
        pullUpMouseDown;

    protected override void FirstFrame()
    {
        anim = Object.Get<Animator>()!;
        stirCollider.Object.IsOn = isStiring || isPullingUp;
    }

    /// <summary>`progressPos`: the bar is shown over it.</summary>
    public void Stir(SceneObject progressPos)
    {
        (currentStirTime, currentTourDisplayTime, isStiring) = (0, 0, true);
        stirCollider.Object.IsOn = true;
        ProgressBar.Instance?.SetSlider(progressPos.WorldAt, 0);
        dropCollider.Object.FindFood(foodMats);
        Pointer.BeginAnew(); // some stir already
    }

    public void PullUp()
    {
        (currentTourDisplayTime, isPullingUp) = (0, true);
        Refusal.On(Object).Towards = Vector2.UnitY;
        stirCollider.Object.IsOn = true;
        Pointer.BeginAnew(); // or pull
    }

    /// <summary>The net's own movements call it.</summary>
    public void PlaySound(string key)
    {
        if (key is StirTrigger or PullSound)
            AudioManager.Play(key == StirTrigger ? Sfx.NoodlesAreStirred : Sfx.NetDrips, AudioPlayMode.Multiple);
    }

    protected override void Update()
    {
        if (isStiring)
            UpdateStirring();
        if (isPullingUp)
            UpdatePullingUp();
    }

    private void UpdateStirring()
    {
        if (Pointer.IsDown && Pointer.At != lastMouse && IsTouched())
            StirOn();
        else
            WaitForChild(spinTour);
        lastMouse = Pointer.At;
    }

    private void StirOn()
    {
        currentTourDisplayTime = 0;
        currentStirTime = Math.Clamp(currentStirTime + Time.Delta, 0, stirTime);
        float done = currentStirTime / stirTime;
        ProgressBar.Instance?.SetSlider(done);
        spinTour.IsOn = false;
        foreach (var look in foodMats)
            look.Set(LookValue.Degree, done);
        if (currentStirTime >= stirTime)
        {
            (StirComplete, isStiring) = (true, false);
            stirCollider.Object.IsOn = false;
            ProgressBar.Instance?.Hide();
        }
        if (stirCoolDown > 0)
            stirCoolDown -= Time.Delta;
        else if (anim.State().Name == AtRest)
        {
            anim.Trigger(StirTrigger);
            foreach (var food in Noodles())
                food.OnStir();
            stirCoolDown = StirPause;
        }
    }

    private void UpdatePullingUp()
    {
        WaitForChild(pullUpTour);
        if (Pointer.WentDown)
        {
            currentTourDisplayTime = 0;
            pullUpTour.IsOn = false;
            if (!IsTouched())
                return;
            (pullUpPosition, pullUpMouseDown) = (Pointer.At, true);
            Refusal.On(Object).Begin();
        }
        else if (Pointer.WentUp && pullUpMouseDown && Pointer.At.Y - pullUpPosition.Y > StrokeLength * Window.Size.Y)
        {
            Refusal.On(Object).Succeeded();
            anim.Trigger(UpTrigger);
            foreach (var food in Noodles())
                food.OnDry();
            (isPullingUp, PullUpComplete) = (false, true);
        }
    }

    private void WaitForChild(SceneObject tour)
    {
        if (Pointer.IsDown || currentTourDisplayTime >= tourDisplayTime)
            return;
        currentTourDisplayTime += Time.Delta;
        if (currentTourDisplayTime >= tourDisplayTime)
            tour.IsOn = true;
    }

    private bool IsTouched() => FFU.DoRaycastFromMouse(stirCollider, Reach, 1 << stirCollider.Object.Layer);

    private List<IBoilingDetailedIngredient> Noodles()
    {
        noodles.Clear();
        contentRoot.AllBelow(noodles);
        return noodles;
    }
}
