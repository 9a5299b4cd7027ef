using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>The knob of the stove. A tap lights the fire, the next one puts it out.</summary>
public sealed class StirFryFireButton : Component, IFire, IPressed
{
    private const float TurnTime = 1;
    private const float Pause = 0.35f; // seconds: taps that follow each other faster do what a single one does
    private const float Drumming = 1.5f; // seconds: where the hand asks for a tap, one of a drumming finger counts so often

    public required SceneObject theSwitch { get; init; }
    public required Vector3 offRotation { get; init; } // in the world
    public required Vector3 onRotation { get; init; }
    public required Particles fireParticles { get; init; }
    public required SceneObject switchOffFx { get; init; } // touch me!
    public required SpokenReminder Reminder { get; init; } // in it
    public required SceneObject switchOnFx { get; init; }

    /// <summary>Whether the child is asked to light the fire again when it has gone out.</summary>
    public bool reOpenFireHint { get; set; }
    public bool IsFireOn { get; private set; }
    public event EventHandler? FireStateChanged;

    private Collider collider = null!;
    private float lastTap = float.NegativeInfinity,
        lastTurn = float.NegativeInfinity;
    private bool isHeard; // this frame's press

    protected override void FirstFrame() => collider = Object.Get<Collider>()!;

    protected override void SwitchedOff()
    {
        switchOffFx.IsOn = switchOnFx.IsOn = false;
        fireParticles.Stop();
    }

    protected override void Update()
    {
        if (!isHeard && Pointer.WentDown && FFU.DoRaycastFromMouseAll(collider))
            Tap();
        isHeard = false;
    }

    /// <summary>Any finger turns it, whatever the others do.</summary>
    void IPressed.Pressed(Touch touch)
    {
        isHeard = true;
        Tap();
    }

    private void Tap()
    {
        AudioManager.Play(Sfx.KnobClicks, AudioPlayMode.Multiple);
        bool isNew = Time.Now - lastTap > Pause || (switchOffFx.IsOn && Time.Now - lastTurn > Drumming);
        lastTap = Time.Now;
        if (!isNew)
            return;
        lastTurn = Time.Now;
        Turn();
    }

    /// <summary>Asks the child to light the fire, or to put it out.</summary>
    public void Flash(bool isStart)
    {
        Ask(isStart ? Lines.TurnOnTheStove : Lines.TurnOffTheStove, AudioPlayMode.Normal);
        Highlight(isOn: false);
    }

    private void Turn()
    {
        Tweens.Stop(theSwitch);
        theSwitch.TurnWorldTo(World.Turn(IsFireOn ? offRotation : onRotation), TurnTime);

        IsFireOn = !IsFireOn;
        FireStateChanged?.Invoke(this, EventArgs.Empty);
        GNotify.GAME.Send(GNotify.Messages.STF_FIRE_STATE_CHANGE, this, IsFireOn);

        Highlight(IsFireOn);
        if (IsFireOn)
        {
            AudioManager.Play(Sfx.FlamesLightUp, AudioPlayMode.Multiple);
            fireParticles.Play();
        }
        else
        {
            fireParticles.Stop();
            if (reOpenFireHint)
                Ask(Lines.TurnItOnAgain, AudioPlayMode.Restart);
        }
    }

    private void Ask(string voice, AudioPlayMode mode)
    {
        Reminder.Voice = voice;
        Sounds.Say(voice, mode);
    }

    private void Highlight(bool isOn) => (switchOnFx.IsOn, switchOffFx.IsOn) = (isOn, !isOn);
}
