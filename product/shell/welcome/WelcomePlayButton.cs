using Tarnix;

namespace Kelvo.Product;

/// <summary>The big green button. It comes out of the door's window and goes back there.</summary>
public sealed class WelcomePlayButton : Component
{
    private const float ShrinkTime = 0.5f;

    public required ClipPlayer Bounce { get; init; }
    public required SceneObject doorWindow { get; init; }
    public required SceneObject clickFx { get; init; }

    public event EventHandler? OnClick;

    protected override void Created() => Object.Get<Button>()!.Clicked += Click;

    public void SetAnimationActive(bool active) => Bounce.IsOn = active;
    public void SetDoorWindowVisiblity(bool visible) => doorWindow.IsOn = visible;

    public void Disappear()
    {
        SetAnimationActive(false);
        SetDoorWindowVisiblity(true);
        Object.ScaleTo(0, ShrinkTime, Ease.InBack);
        clickFx.IsOn = true;
    }

    private void Click()
    {
        if (OnClick == null) return;
        OnClick(this, EventArgs.Empty);
        AudioManager.Play("audio/sfx/TY00_01", AudioPlayMode.Multiple);
    }
}
