using Kitchen.Foundation.Movement;

namespace Kitchen.Blocks.Hints;

/// <summary>One hint: a hand, an arrow. The game's tweens on its object say how it moves; hidden it has no size.</summary>
public class IndicationUIController : Component
{
    public bool disableObjectWhenDisabled { get; set; } // its movement rests, too

    private QPVMTweenBase[] tweenList = [];

    protected override void Created()
    {
        FindTweens();
        HideIndication();
    }

    public virtual void Reset()
    {
        foreach (var tween in tweenList)
            tween.ResetTweener();
    }

    public virtual void StartIndication()
    {
        FindTweens();
        foreach (var tween in tweenList)
            tween.Play();
    }

    public virtual void ReverseIndication()
    {
        Object.Angles = new(0, 0, -90);
        foreach (var tween in tweenList)
            tween.PlayReverse();
    }

    public virtual void DisplayIndication()
    {
        foreach (var tween in tweenList)
            tween.SetToBeginning();
        Object.Scale = Vector3.One;
        if (disableObjectWhenDisabled)
            Object.IsOn = true;
    }

    public virtual void HideIndication()
    {
        Object.Scale = Vector3.Zero;
        if (disableObjectWhenDisabled)
            Object.IsOn = false;
    }

    public void PauseTween()
    {
        foreach (var tween in tweenList)
            tween.PauseTweener();
    }

    private void FindTweens() => tweenList = [.. Object.Components.OfType<QPVMTweenBase>()];
}
