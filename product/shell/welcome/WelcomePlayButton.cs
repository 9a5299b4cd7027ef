using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>The big green button. It comes out of the door's window and goes back there.</summary>
public sealed class WelcomePlayButton : Component
{
    private const float ShrinkTime = 0.5f;
    private const float HintDelay = 2.5f;

    public required ClipPlayer Bounce { get; init; }
    public required SceneObject doorWindow { get; init; }
    public required Particles clickFx { get; init; }
    public required SceneObject Hint { get; init; } // for who has never seen a button

    private Running? hinting;

    public event EventHandler? OnClick;

    private Vector3 InTheDoor => Camera.ToScreen(doorWindow.WorldAt) with { Z = 0 }; // the interface counts in pixels

    protected override void Created()
    {
        var button = Object.Get<Button>()!;
        button.CountsStrokes = true;
        button.Clicked += () => Click();
    }

    public void SetAnimationActive(bool active) => Bounce.IsOn = active;

    public void SetDoorWindowVisiblity(bool visible) => doorWindow.IsOn = visible;

    /// <summary>Out of the window in the door to its own place, growing on the way.</summary>
    public void ComeOut(float seconds)
    {
        var element = Object.Get<Element>()!;
        var (place, size) = (element.Place, Object.Scale);
        SetDoorWindowVisiblity(false);
        SetAnimationActive(false);
        Object.IsOn = true;
        Object.Scale = Vector3.Zero;
        Object.WorldAt = InTheDoor;
        Tweens.Value(
            element.Place.AsVector3(),
            place.AsVector3(),
            seconds,
            now => element.Place = now.AsVector2(), // that holds in any window, whoever resizes it meanwhile
            Ease.OutBack,
            owner: this
        );
        Object.ScaleTo(size, seconds, Ease.OutBack).With(ended: () => SetAnimationActive(true));
        AudioManager.Play(Sfx.PlayButtonGrows, AudioPlayMode.Multiple);
        hinting = After(HintDelay, () => Hint.IsOn = true);
    }

    public void Disappear()
    {
        hinting?.Stop();
        Hint.IsOn = false;
        SetAnimationActive(false);
        SetDoorWindowVisiblity(true);
        Object.MoveTo(InTheDoor, ShrinkTime, Ease.InQuad);
        Object.ScaleTo(0, ShrinkTime, Ease.InBack);
        clickFx.Play();
    }

    /// <summary>False while nobody waits for it.</summary>
    public bool Click()
    {
        if (OnClick == null)
            return false;
        OnClick(this, EventArgs.Empty);
        Sounds.Tap();
        return true;
    }
}
