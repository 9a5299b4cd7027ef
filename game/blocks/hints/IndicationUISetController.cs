using Kitchen.Blocks.Alive;

namespace Kitchen.Blocks.Hints;

/// <summary>
/// The hints of a stage. One of them is the current one: a touch hides it, and it comes back when the child has done
/// nothing for a while. A slide its way may have been all that was asked for.
/// </summary>
public sealed class IndicationUISetController : Component
{
    // seconds until the hint comes back, and while it is there
    private const float Patience = 5;
    private const float Shown = 10000;

    // of the window's shorter side
    private const float AtThePlace = 0.25f; // so far around it a finger means it
    private const float AtTheThing = 0.15f; // so near it a finger wanted to take it, and it had only just come
    private const float Stroke = 0.1f; // so far goes whoever wants to carry something

    public required IndicationUIController[] indicationSet { get; set; }
    public float indicationDisplayCountDown { get; set; } = Patience;
    public bool StartsAlone { get; init; } // with its first hint, whenever it is switched on
    public float Waits { get; set; } // seconds until that comes

    public int uiIndex { get; private set; } = -1; // none
    public bool isDisplayCountingDown { get; private set; }

    private bool isLeft,
        isRight,
        begins;
    private Gesture? inVain; // was asked for as the finger came down somewhere else
    private Vector2 slideStartPosition;

    public static IndicationUISetController Of(params SceneObject[] hands) =>
        new() { indicationSet = [.. hands.Select(hand => hand.Get<IndicationUIController>()!)] };

    /// <summary>What the child is to do now, whether the hint is seen already or only comes when the child rests.</summary>
    public Gesture? Asked => isDisplayCountingDown ? Current?.Object.Get<Gesture>() : null;

    public bool IsShown => Current?.Object.Scale.X > 0;

    private IndicationUIController? Current =>
        uiIndex >= 0 && uiIndex < indicationSet.Length ? indicationSet[uiIndex].Alive() : null;

    public void UpdateIndex(int index) => uiIndex = index < indicationSet.Length ? index : -1;

    public void DisplayIndicationUI()
    {
        for (int i = 0; i < indicationSet.Length; i++)
            if (i == uiIndex)
            {
                indicationSet[i].DisplayIndication();
                indicationDisplayCountDown = Shown;
            }
            else
                indicationSet[i].HideIndication();
    }

    public void DisplayIndicationUI(int index)
    {
        UpdateIndex(index);
        DisplayIndicationUI();
    }

    /// <summary>The child is to do this from now on: it is shown at once, and again whenever the child rests.</summary>
    public void Ask(int index = 0)
    {
        DisplayIndicationUI(index);
        SwitchIndicationUISetController(true);
    }

    /// <summary>`isLeft`, `isRight`: a slide that way ends the hint.</summary>
    public void DisplayIndicationUI(int index, float countdown, bool isLeft, bool isRight)
    {
        (this.isLeft, this.isRight) = (isLeft, isRight);
        DisplayIndicationUI(index);
        indicationDisplayCountDown = countdown;
    }

    /// <summary>On while the child has something to do.</summary>
    public void SwitchIndicationUISetController(bool state)
    {
        isDisplayCountingDown = state;
        if (state)
            return;
        begins = false; // another finger may have done it while one was busy
        HideCurrentIndicationUI();
        slideStartPosition = Vector2.Zero;
    }

    public void PlayIndicationUI() => Current?.StartIndication();

    public void PauseUITween() => Current?.PauseTween();

    public void ReverseIndicationUI() => Current?.ReverseIndication();

    public void HideCurrentIndicationUI() => Current?.HideIndication();

    public void DestroyAllIndicationUI()
    {
        foreach (var hint in indicationSet)
            hint.Alive()?.Object.Destroy();
        (indicationSet, uiIndex) = ([], -1);
        Destroy();
    }

    protected override void SwitchedOn()
    {
        begins = StartsAlone;
        Begin();
    }

    /// <summary>A finger may still be busy with what came before: that isn't an answer to this hint.</summary>
    private void Begin()
    {
        if (!begins || Pointer.IsDown)
            return;
        begins = false;
        UpdateIndex(0);
        SwitchIndicationUISetController(true);
        indicationDisplayCountDown = Waits;
        if (Waits == 0)
            DisplayIndicationUI();
    }

    protected override void FirstFrame()
    {
        foreach (var hint in indicationSet)
            hint.StartIndication();
    }

    protected override void Update()
    {
        Begin();
        if (isDisplayCountingDown && !Pointer.IsDown)
        {
            indicationDisplayCountDown -= Time.Delta;
            if (indicationDisplayCountDown < 0)
                DisplayIndicationUI();
        }
        if (Pointer.WentDown)
        {
            slideStartPosition = Pointer.At;
            bool takesNothing =
                !Pointer.HasMetSomething && !Pointer.BeganAnew && Pointer.Count == 1 && !StandsAbout.IsPressed;
            inVain = takesNothing && !IsAtTheThing() ? Asked : null;
        }
        if (Pointer.IsDown)
        {
            // a finger that goes on from the step before has come before the hint
            indicationDisplayCountDown = Pointer.BeganAnew ? Waits : Patience;
            HideCurrentIndicationUI();
        }
        if (Pointer.WentUp)
        {
            AnswerEmptyHand();
            Released(Pointer.At.X - slideStartPosition.X);
        }
    }

    private bool IsAtTheThing() =>
        Asked is { } asked
        && Vector2.Distance(Pointer.At, asked.Way(0)) < AtTheThing * Math.Min(Window.Size.X, Window.Size.Y);

    /// <summary>
    /// Something is to be carried, and the child taps the place where it belongs, pulls at that, or at something else that stays
    /// where it is. What it could take nudges that way. A bottle that wants to be swiped there does the same.
    /// </summary>
    private void AnswerEmptyHand()
    {
        if (inVain.Alive() is not { } asked || asked != Asked || !Pointer.WasLifted)
            return;
        float unit = Math.Min(Window.Size.X, Window.Size.Y);
        if (
            Vector2.Distance(slideStartPosition, asked.Way(1)) < AtThePlace * unit
            || Vector2.Distance(slideStartPosition, Pointer.At) > Stroke * unit
        )
            ShowWhatToCarry();
    }

    /// <summary>For a place that itself feels fingers, as a pan does.</summary>
    public void ShowWhatToCarry()
    {
        if (Asked is not { Kind: GestureKind.Carry or GestureKind.Pour or GestureKind.Swipe } asked)
            return;
        if (asked.Object.Get<OverThing>()?.Thing.Alive() is not { } thing || thing.Get<IAnswersAtItsPlace>() != null)
            return;
        if (asked.Kind == GestureKind.Swipe && thing.GetBelow<IDragged>() == null)
            return; // who feels strokes anywhere answers them
        Refusal.On(thing, Vector2.Normalize(asked.Way(1) - asked.Way(0))).Answer();
    }

    private void Released(float way)
    {
        bool isAnswered = isLeft ? way < 0 : isRight && way > 0;
        if (!isAnswered)
            return;
        SwitchIndicationUISetController(false);
        PauseUITween();
        if (isLeft)
            (isLeft, indicationDisplayCountDown) = (false, 0);
        else
            isRight = false;
    }
}

/// <summary>A thing to be carried that shows itself as soon as its place is pressed.</summary>
public interface IAnswersAtItsPlace;
