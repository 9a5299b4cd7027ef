using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Mixer;

/// <summary>On the big button: it stays pressed until the last finger has left it, also one that lay there before it could run.</summary>
internal sealed class ButtonFingers : SlideInputDetector
{
    private readonly List<(int Finger, bool IsLoose)> others = []; // that lie on it, too

    public ButtonFingers() => useLooseSlide = true;

    /// <summary>Whoever lies on it already holds it down: nobody begins anew.</summary>
    protected override void SwitchedOn() { }

    protected override void SwitchedOff()
    {
        others.Clear();
        base.SwitchedOff();
    }

    public override void OnPointerDown(Touch touch)
    {
        Note(touch, isLoose: false);
        base.OnPointerDown(touch);
    }

    public override void OnPointerEnter(Touch touch)
    {
        Note(touch, isLoose: true);
        base.OnPointerEnter(touch);
    }

    public override void OnPointerExit(Touch touch)
    {
        int number = others.FindIndex(one => one.Finger == touch.Finger);
        if (number >= 0 && others[number].IsLoose)
            others.RemoveAt(number);
        if (!IsMine(touch) || !IsLoose || !HandOver())
            base.OnPointerExit(touch);
    }

    public override void OnPointerUp(Touch touch)
    {
        Forget(touch);
        if (!IsMine(touch) || !HandOver())
            base.OnPointerUp(touch);
    }

    private void Note(Touch touch, bool isLoose)
    {
        if (!isPointerDown || IsMine(touch))
            return;
        Forget(touch);
        others.Add((touch.Finger, isLoose));
    }

    private void Forget(Touch touch) => others.RemoveAll(one => one.Finger == touch.Finger);

    private bool HandOver()
    {
        if (others is not [var next, ..])
            return false;
        others.RemoveAt(0);
        Follow(next.Finger, next.IsLoose);
        return true;
    }
}
