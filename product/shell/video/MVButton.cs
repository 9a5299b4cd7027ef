namespace Kelvo.Product;

/// <summary>Opens the maker's films. It goes at once where a build has none.</summary>
public sealed class MVButton : Component
{
    private const float ClickPause = 0.8f; // seconds of real time, besides the delay

    private readonly List<Touch> below = [];
    private bool _buttonDown;
    private float _lastClickTime;

    /// <summary>Seconds between the tap and the films.</summary>
    public float activateDelay { get; init; }

    public event Action? OnButtonDown;
    public event Action? OnButtonUp;

    private static bool NoMvButton =>
        !KVProductSwitches.Ins.MVButtonEnabled() || BasicEntryInternalExt.Channel() == TikoChannel.A024;

    private static bool IsYoutube => BasicEntryInternalExt.IsChannelInternational();

    /// <summary>What is drawn over it takes its touches.</summary>
    private bool IsOnTop
    {
        get
        {
            Pointer.Hits(below);
            return below is [{ } first, ..] && first.Object == Object;
        }
    }

    public void ButtonDownTrue()
    {
        _buttonDown = true;
        OnButtonDown?.Invoke();
    }

    public void ButtonDownFalse()
    {
        _buttonDown = false;
        OnButtonUp?.Invoke();
    }

    public void TriggerMVButton()
    {
        if (Time.Real - _lastClickTime <= activateDelay + ClickPause)
            return;
        _lastClickTime = Time.Real;
        Run(OpenFilms());
    }

    protected override void Created()
    {
        if (NoMvButton)
            Object.Destroy();
    }

    protected override void Update()
    {
        if (Pointer.WentDown)
        {
            if (IsOnTop)
                ButtonDownTrue();
        }
        else if (_buttonDown && Pointer.WentUp)
        {
            if (IsOnTop)
                TriggerMVButton();
            ButtonDownFalse();
        }
        else if (_buttonDown && !IsOnTop)
            ButtonDownFalse();
    }

    private Routine OpenFilms()
    {
        yield return Wait.Seconds(activateDelay);
        Log.Info("Youtube按钮被点击");
        if (IsYoutube)
            NativeEntry.Ins.OpenYouTubeWebView("");
        else
            NativeEntry.Ins.PlayVideoList("");
    }
}

/// <summary>Lets that button breathe, and jump when it is pressed.</summary>
public sealed class GoToTV : Component
{
    private const float JumpSize = 1.2f;
    private const float JumpTime = 0.5f;
    private const float BreathSize = 1.15f;
    private const float BreathTime = 1;

    private static readonly Curve curve = new(new(0, 0), new(0.5f, 1), new(1, 0));

    private Vector3 OriginScale;

    public void OnClick()
    {
        Tweens.Stop(Object);
        Tweens
            .Sequence(Object)
            .Then(Object.ScaleTo(OriginScale * JumpSize, JumpTime, curve))
            .Then(Object.ScaleTo(OriginScale, JumpTime))
            .Call(() => Breathe(Object, OriginScale));
    }

    /// <summary>There and back, for ever.</summary>
    internal static void Breathe(SceneObject button, Vector3 size) =>
        button.ScaleTo(size * BreathSize, BreathTime, Ease.OutSine).With(loop: Again.ThereAndBack);

    /// <summary>As it is made: later it may be growing.</summary>
    protected override void Created() => OriginScale = Object.Scale;

    protected override void FirstFrame()
    {
        if (Object.Get<MVButton>() is { } button)
            button.OnButtonDown += OnClick;
    }
}
