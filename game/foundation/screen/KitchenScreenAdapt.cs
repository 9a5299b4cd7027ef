namespace Kitchen.Foundation.Screen;

/// <summary>
/// On the kitchen's camera: in a narrow window it looks at a wider angle, so that nothing is cut off at the sides. Stages set
/// the angle as if the window were wide.
/// </summary>
public sealed class KitchenScreenAdapt : Component
{
    private const float Room = 1.6f; // width of the picture for each height, at least

    // in a window narrower than 4:3
    private const float Widening = 0.9f;
    private const float Widest = 40; // degrees
    private const float WidestAgain = 35; // degrees, back in a wide window

    private ScreenAdapt watcher = null!;
    private Camera _cam = null!;
    private float _lastRealCamView,
        _lastCamFieldOfView; // as it is seen, as a stage has set it
    private bool _lastIsShortScreen,
        _screenHasChanged = true;

    /// <summary>The angle that a stage has set: there a movement begins, or it would be widened twice.</summary>
    public static float AngleOf(Camera camera) =>
        camera.Object.Get<KitchenScreenAdapt>() is { } adapt && camera.ViewAngle == adapt._lastRealCamView
            ? adapt._lastCamFieldOfView
            : camera.ViewAngle;

    protected override void Created()
    {
        _cam = Object.Get<Camera>()!;
        watcher = ScreenAdapt.Instance;
        watcher.ScreenChangeAction += ScreenChange;
        _lastIsShortScreen = ScreenAdapt.IsShort;
        _lastRealCamView = _lastCamFieldOfView = _cam.ViewAngle;
    }

    protected override void Destroyed() => watcher.ScreenChangeAction -= ScreenChange;

    private void ScreenChange() => _screenHasChanged = true;

    protected override void AfterUpdate() // when all have moved the camera
    {
        Adapt();
        _cam.Breadth = 2 * Room * MathF.Tan(_lastCamFieldOfView * MathF.PI / 360);
    }

    private void Adapt()
    {
        if (_lastIsShortScreen && !ScreenAdapt.IsShort)
            _cam.ViewAngle = Math.Min(AngleOf(_cam), WidestAgain); // a stage may begin just now
        _lastIsShortScreen = ScreenAdapt.IsShort;

        bool isMoved = _cam.ViewAngle != _lastRealCamView;
        if (isMoved)
            _lastCamFieldOfView = _lastRealCamView = _cam.ViewAngle;
        if (!_lastIsShortScreen || !(isMoved || _screenHasChanged))
            return;
        _screenHasChanged = false;
        _cam.ViewAngle = _lastRealCamView = Widened();
    }

    private float Widened()
    {
        float ratio = Math.Max(ScreenAdapt.Ratio, 1),
            angle = Math.Min(_lastCamFieldOfView * (1 + (ScreenAdapt.FourToThree - ratio) * Widening), Widest);
        return ScreenAdapt.Widened(angle, ratio / ScreenAdapt.Ratio); // from side to side at least as much as in a square
    }
}
