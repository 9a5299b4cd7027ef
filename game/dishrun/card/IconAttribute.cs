using Kitchen.Foundation.Sound;

namespace Kitchen.DishRun.Card;

/// <summary>A stage on the dish's card: a ring fills around the next one, a check mark is drawn on each that is done.</summary>
public sealed class IconAttribute : Component, IPressed
{
    public const string Sparkle = "DiningHall/Effects/Caipueffect";

    // seconds
    private const float CheckTime = 0.5f;
    private const float RingDelay = 0.5f;
    private const float RingTime = 0.7f;
    private const float RingStays = 2.6f;
    private const float SparkleTime = 2;
    private const float HopSize = 1.25f;
    private const float HopTime = 0.35f;

    public required Picture checkIcon { get; init; }
    public required Picture circle { get; init; }

    /// <summary>`showCircle`: it comes next. Else it is done.</summary>
    public void ShowIconAndProp(bool showCircle)
    {
        if (showCircle)
            ShowNext();
        else
            ShowDone();
        CanInteractive();
        Object.Get<Picture>()!.Look = "";
    }

    public void CanInteractive() => Object.Get<Picture>()!.TakesFinger = true;

    void IPressed.Pressed(Touch touch)
    {
        Sounds.Wobble();
        Tweens.Stop(Object);
        Object.Scale = new(HopSize);
        Object.ScaleTo(1, HopTime, Ease.OutBack);
    }

    private void ShowNext()
    {
        (circle.IsOn, circle.Filled) = (true, 0);
        circle.FillTo(1, RingTime, Ease.Linear).With(delay: RingDelay, unscaled: true);
        Templates.Create(Sparkle, Object)!.Destroy(after: SparkleTime);
        Tweens.Call(RingStays, () => circle.IsOn = false, this);
    }

    private void ShowDone()
    {
        circle.IsOn = false;
        if (checkIcon.IsOn)
            return;
        (checkIcon.IsOn, checkIcon.Filled) = (true, 0);
        AudioManager.Play(Sfx.StageIsChecked, AudioPlayMode.Multiple);
        checkIcon.FillTo(1, CheckTime, Ease.Linear);
    }
}
