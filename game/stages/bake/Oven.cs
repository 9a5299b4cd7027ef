using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Bake;

/// <summary>
/// The oven itself. Swiping up anywhere shuts its door, swiping down opens it; the button starts it, and while it bakes the
/// door stays shut. It serves one dish for each visit to the kitchen.
/// </summary>
public sealed class Oven : Component, IGeneralOperation
{
    public const string DoorState = "OvenOpen";
    public const string DoorWay = "open_flag"; // 1: the door opens, -1: it shuts
    public const float DoorTime = 1.5f; // seconds

    private const float SwipeLength = 0.2f; // of the picture's height

    // seconds
    private const float AtOnce = 0.1f;
    private const float LatchAfter = 1;
    private const float AskAfter = 1;
    private const float LeastBaking = 3; // before the child may end it
    private const float RingTime = 1.2f;
    private const float PuffAfter = 0.1f;

    public event EventHandler<ProgressEventArgs>? Progress;

    public required OvenPowerButton powerButton { get; init; }
    public required OvenIndicator indicator { get; init; }
    public required SceneObject tray { get; init; }
    public required SceneObject Door { get; init; }
    public required OvenRunningFx fx { get; init; }
    public required float bakeTime { get; init; }
    public bool autoOpenWhenDone { get; init; }
    public required SceneObject closeTour { get; init; }
    public required SceneObject openTour { get; init; }
    public required Particles finishFx { get; init; }

    public bool IsOperating { get; private set; }
    public bool IsOpen { get; private set; }
    public bool IsRunning { get; private set; }
    public bool BakeFinished { get; private set; }
    public bool OperationCompleted { get; private set; }

    private Animator anim = null!;
    private Collider col = null!; // on: the door takes swipes
    private bool fingerDown,
        isOperatingDoor;
    private Vector2 fingerPos; // from 0 to 1 across the picture
    private float bakeTimeLast;
    private Tween? tourTween;
    private Refusal? refusal; // of what the child was asked to touch

    protected override void Created()
    {
        anim = Object.Get<Animator>()!;
        col = Object.Get<Collider>()!;
        col.IsOn = false;
    }

    public void StartOperation()
    {
        if (IsOperating)
            return;
        IsOperating = true;
        Open(noAnimation: true, showTour: true);
        col.IsOn = true;
    }

    /// <summary>No food and no sound of it is left; the door is shut.</summary>
    public void CleanUp()
    {
        for (int i = tray.Children.Count - 1; i >= 0; i--)
            tray.Children[i].Destroy();
        finishFx.Stop();
        AudioManager.Stop(Sfx.OvenBakes);
        Close(isHeard: false);
    }

    /// <summary>Puts food onto the tray, each piece as its mark stands there.</summary>
    public void PutItems(SceneObject[] relativeTransform, SceneObject[] items)
    {
        if (!IsOpen)
            return;
        for (int i = 0; i < items.Length; i++)
        {
            items[i].MoveUnder(tray);
            items[i].WorldAt = relativeTransform[i].WorldAt;
            items[i].Scale = relativeTransform[i].Scale;
            items[i].WorldTurn = relativeTransform[i].WorldTurn;
        }
    }

    protected override void Update()
    {
        FeelSwipe();
        if (!IsRunning)
            return;
        bakeTimeLast += Time.Delta;
        UpdateBakeTime();
    }

    // ---- the door

    private void FeelSwipe()
    {
        if (!IsOperating || !col.IsOn || !(Pointer.IsDown || Pointer.WentUp))
        {
            fingerDown = false;
            return;
        }
        var now = Pointer.At / Window.Size;
        if (Pointer.WentDown && !isOperatingDoor)
        {
            refusal = Refusal.On(powerButton.IsWaiting ? powerButton.Object : Door);
            refusal.Towards = powerButton.IsWaiting ? default : new(0, IsOpen ? 1 : -1);
            refusal.BeginAnywhere();
        }
        if (Pointer.WentDown || !fingerDown)
        {
            (fingerDown, fingerPos) = (true, now);
            return;
        }
        float up = now.Y - fingerPos.Y;
        if (up >= SwipeLength && IsOpen && !BakeFinished) // else it would shut on what is done
            Close();
        else if (up <= -SwipeLength && !IsOpen)
            Open(noAnimation: false, showTour: !BakeFinished); // before, it must be shut again
        if (isOperatingDoor)
            refusal.Alive()?.Succeeded();
    }

    public void Open(bool noAnimation, bool showTour)
    {
        if (IsOpen || isOperatingDoor)
            return;
        isOperatingDoor = true;
        powerButton.Stop();
        powerButton.Press -= OnPowerButtonPress;
        MoveDoor(way: 1, from: noAnimation ? 1 : 0);
        openTour.IsOn = false;
        if (!noAnimation)
            AudioManager.Play(Sfx.OvenOpens, AudioPlayMode.Multiple);
        if (showTour && noAnimation)
            closeTour.IsOn = true;
        else if (showTour)
            tourTween = Tweens.Call(AskAfter, () => closeTour.IsOn = true, this, scaled: true);
        Tweens.Call(
            noAnimation ? AtOnce : DoorTime,
            () => (isOperatingDoor, IsOpen) = (false, true),
            this,
            scaled: true
        );
    }

    public void Close() => Close(isHeard: true);

    private void Close(bool isHeard)
    {
        if (!IsOpen || isOperatingDoor)
            return;
        isOperatingDoor = true;
        MoveDoor(way: -1, from: 1);
        tourTween?.Stop();
        closeTour.IsOn = false;
        if (isHeard)
        {
            AudioManager.Play(Sfx.OvenShuts, AudioPlayMode.Multiple);
            AudioManager.Play(Sfx.OvenLatches, AudioPlayMode.Multiple, delay: LatchAfter);
        }
        Tweens.Call(DoorTime, HasClosed, this, scaled: true);
    }

    private void HasClosed()
    {
        (IsOpen, isOperatingDoor) = (false, false);
        if (OperationCompleted)
            return; // it was only tidied up
        powerButton.Ready();
        powerButton.Press += OnPowerButtonPress;
    }

    private void MoveDoor(float way, float from)
    {
        anim.Set(DoorWay, way);
        anim.Play(DoorState, at: from);
    }

    // ---- baking

    public void OnPowerButtonPress(object? sender, OvenPowerButtonPressEventArgs e)
    {
        if (!IsOperating || OperationCompleted || IsOpen || isOperatingDoor || BakeFinished)
            return;
        if (!IsRunning)
        {
            StartBaking();
            e.IsValid = true;
        }
        else if (bakeTimeLast > LeastBaking && !autoOpenWhenDone)
        {
            e.IsValid = BakeFinished = true;
            StopBaking();
        }
    }

    public void StartBaking()
    {
        IsRunning = true;
        refusal.Alive()?.Succeeded();
        fx.Show();
        col.IsOn = false;
        AudioManager.Play(Sfx.OvenBakes, AudioPlayMode.Multiple);
    }

    public void StopBaking()
    {
        IsRunning = false;
        Run(Finish());
    }

    public void UpdateBakeTime()
    {
        float done = bakeTimeLast / bakeTime;
        indicator.UpdateValue(done);
        Progress?.Invoke(this, new(done));
        if (done < 1 || !autoOpenWhenDone)
            return;
        powerButton.Stop();
        BakeFinished = true;
        StopBaking();
    }

    private Routine Finish()
    {
        AudioManager.Stop(Sfx.OvenBakes);
        AudioManager.Play(Sfx.OvenRings, AudioPlayMode.Multiple);
        indicator.Over();
        fx.Hide();
        yield return Wait.Seconds(RingTime);
        col.IsOn = true;
        openTour.IsOn = true;
        while (!isOperatingDoor)
            yield return null;
        GKitchen.FoodIsDone();
        yield return Wait.Seconds(PuffAfter);
        finishFx.Play();
        while (!IsOpen)
            yield return null;
        (OperationCompleted, IsOperating) = (true, false);
    }
}
