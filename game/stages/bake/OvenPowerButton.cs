using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Bake;

public sealed class OvenPowerButtonPressEventArgs : EventArgs
{
    /// <summary>Whoever takes the press says so; else the button stays as it is.</summary>
    public bool IsValid { get; set; }
}

/// <summary>The big button on the oven. It shines as long as it waits to be pressed.</summary>
public sealed class OvenPowerButton : Component
{
    private const float MoveTime = 0.5f; // seconds

    public event EventHandler<OvenPowerButtonPressEventArgs>? Press;

    public required SceneObject inTransform { get; init; }
    public required Particles offFx { get; init; }
    public required Particles onFx { get; init; }
    public required SceneObject Hand { get; init; } // shows where to press

    /// <summary>The child is asked to press it.</summary>
    public bool IsWaiting => Hand.IsOn;

    private Vector3 originPosition;
    private Collider col = null!;
    private bool isOn, // it is in
        isPressed; // by a finger that nobody has asked about yet

    protected override void Created()
    {
        originPosition = Object.WorldAt;
        col = Object.Get<Collider>()!;
        Hand.IsOn = false;
    }

    protected override void Update()
    {
        if (Press != null)
            Grip.Offer(Object);
        if (Pointer.WentDown || !Pointer.IsDown)
            isPressed = Pointer.WentDown && FFU.DoRaycastFromMouse(col);
        if (!isPressed || Press == null || !FFU.DoRaycastFromMouse(col))
            return; // who holds it while the door still falls shut is heard then
        isPressed = false;
        var press = new OvenPowerButtonPressEventArgs();
        Press(this, press);
        if (press.IsValid)
            HandlePress();
    }

    public void HandlePress()
    {
        if (isOn)
            OnOut();
        else
            OnIn();
        AudioManager.Play(Sfx.OvenButton, AudioPlayMode.Multiple);
    }

    public void Ready()
    {
        offFx.Play();
        onFx.Stop();
        Hand.IsOn = true;
    }

    public void Stop()
    {
        OnOut();
        offFx.Stop();
        Hand.IsOn = false;
    }

    public void OnIn()
    {
        isOn = true;
        MoveTo(inTransform.WorldAt);
        onFx.Play();
        offFx.Stop();
        Hand.IsOn = false;
    }

    public void OnOut()
    {
        isOn = false;
        MoveTo(originPosition);
        offFx.Play();
        onFx.Stop();
    }

    private void MoveTo(Vector3 place)
    {
        Tweens.Stop(Object);
        Object.MoveTo(place, MoveTime);
    }
}
