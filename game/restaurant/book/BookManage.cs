namespace Kitchen.Restaurant.Book;

/// <summary>The book's buttons: left, right, close.</summary>
public enum BTN
{
    zuo,
    you,
    close,
}

public sealed partial class BookManage : Component
{
    public required Picture _leftButton { get; init; }
    public required Picture _rightButton { get; init; }
    public required SceneObject _closeButton { get; init; }

    private Animator _closeBtn = null!;

    protected override void Created() => _closeBtn = _closeButton.Get<Animator>()!;

    /// <summary>Arrows lead only where there are pages.</summary>
    public void SetButtonVisibility(int spread, int count)
    {
        Log.Info($"{spread}, {count}");
        (_leftButton.IsOn, _rightButton.IsOn) = (spread != 0, count != spread + 1);
    }

    public void CloseAllButton() => _leftButton.IsOn = _rightButton.IsOn = false;

    public void PlayAnimator(BTN button)
    {
        if (button == BTN.close)
            _closeBtn.Play("Pressed");
    }
}
