namespace Kelvo.Product;

public interface IPVQuestionDisplay
{
    void SetQuestion(int[] numbers);
}

public interface IPVAnswerButton
{
    event EventHandler? OnSelect;
    void ResetState();
    int Value { get; set; }
    void SetNumberProvider(IPVNumberProvider provider);
    void SetEnable(bool enable);
}

public interface IPVNumberProvider
{
    Image GetNum(int digit);
}

/// <summary>"3X7=".</summary>
public sealed class PVTextQuestionDisplay : Component, IPVQuestionDisplay
{
    public const string QUESTION_FORMAT = "{0}X{1}=";

    public required Label label { get; init; }

    public void SetQuestion(int[] numbers) => label.Text = string.Format(QUESTION_FORMAT, numbers[0], numbers[1]);
}

/// <summary>A digit that can be chosen once.</summary>
public class PVToggleAnswerButton : Component, IPVAnswerButton
{
    public required Picture numberImg { get; init; }

    private Toggle toggle = null!;
    private IPVNumberProvider? numProv;
    private int val;

    public virtual event EventHandler? OnSelect;

    public virtual int Value
    {
        get => val;
        set
        {
            val = value;
            numberImg.Image = numProv?.GetNum(value);
            numberImg.TakeOwnSize();
        }
    }

    public virtual void ResetState()
    {
        toggle.Set(false, silently: true);
        SetEnable(true);
    }

    public virtual void SetNumberProvider(IPVNumberProvider provider) => numProv = provider;

    public virtual void SetEnable(bool enable) => toggle.IsOn = enable;

    protected override void Created()
    {
        toggle = Object.Get<Toggle>()!;
        toggle.Changed += isOn =>
        {
            if (!isOn)
                return;
            SetEnable(false);
            OnSelect?.Invoke(this, EventArgs.Empty);
        };
    }
}

/// <summary>A picture for each digit.</summary>
public sealed class PVSpriteNumberProvider : Component, IPVNumberProvider
{
    public required Image[] sprites { get; init; }

    public Image GetNum(int digit) => sprites[digit];
}
