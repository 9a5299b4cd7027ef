using Kelvo.Product;

namespace Kelvo.GoogleBannerLimit;

/// <summary>
/// The strip at the upper edge that a banner covers, and how far things have to move down from it. Without a banner they
/// stay where they are.
/// </summary>
public sealed class LimitAD : MonoSingleton<LimitAD>
{
    private const float UnitsHigh = 768; // sizes are given for a screen of this height
    private const float CheckPause = 2; // seconds of real time

    // the banner, in units of a normal screen
    public float LRDp { get; init; } = 320;
    public float UDDp { get; init; } = 50;

    /// <summary>The strip is drawn.</summary>
    public bool IsShow { get; init; }

    /// <summary>Things keep clear of it in every edition; for developers it is drawn while the game wants a banner.</summary>
    public bool IsTest { get; init; }

    public bool IsLimiting { get; private set; }

    private Picture? _image; // the strip
    private Vector2 _screenLeftDown, // its lower corners, in pixels
        _screenRightDown;
    private float _checkTime;

    protected override void OnAwake()
    {
        IsLimiting =
            IsTest || (BasicEntryInternalExt.Channel() == TikoChannel.A005 && SharedPreferences.GetBannerState());
        if (IsShow || IsTest)
        {
            Object.Add<Canvas>();
            _image = Object.Add("strip").Add(new Picture { Colour = Colour.White.WithAlpha(0.5f) });
            _image.IsOn = IsShow;
        }
        Window.Resized += Measure;
        Measure();
    }

    protected override void OnDestroying() => Window.Resized -= Measure;

    protected override void Update()
    {
        if (!IsTest || !BasicEntry.Ins.IsDebugBuild || Time.Real - _checkTime <= CheckPause)
            return;
        _checkTime = Time.Real;
        _image!.IsOn = LNQO.Ads.BannerADIsShown();
    }

    private void Measure()
    {
        var screen = Window.Size;
        var size = new Vector2(LRDp, UDDp) * Window.Density;
        _screenLeftDown = new((screen.X - size.X) / 2, screen.Y - size.Y);
        _screenRightDown = _screenLeftDown + new Vector2(size.X, 0);
        if (_image == null)
            return;
        _image.Size = size * UnitsHigh / screen.Y;
        _image.PutAt(Align.Top, new(0, -_image.Size.Y / 2));
    }

    // ---- how far down

    /// <summary>For a piece of the interface; `camera` is its canvas's, if that stands in the world.</summary>
    public Vector3 Calculat2DPos(Vector3 worldPos, Element rectTra, Camera? camera)
    {
        if (!IsLimiting)
            return worldPos;
        var scale = rectTra.Object.Scale;
        var half = rectTra.Area.Size * new Vector2(scale.X, scale.Y) / 2;
        if (camera != null)
            return CalculatPos(worldPos, camera, half.X, half.Y);
        half *= Window.Size.Y / UnitsHigh;
        return worldPos with { Y = CalculatOffsetY(new(worldPos.X, worldPos.Y), half.Y, half.X) };
    }

    /// <summary>`upPos` is the thing's highest point, `screenX` half its width in pixels.</summary>
    public Vector3 CalculatPos(Vector3 worldPos, Vector3 upPos, Camera? camera, float screenX)
    {
        if (!IsLimiting)
            return worldPos;
        camera ??= Camera;
        return Lower(worldPos, camera, screenX, Math.Abs(camera.ToScreen(upPos).Y - camera.ToScreen(worldPos).Y));
    }

    /// <summary>Half sizes for a screen that is 768 high.</summary>
    public Vector3 CalculatPos(Vector3 worldPos, Camera? camera, float screenX, float screenY)
    {
        if (!IsLimiting)
            return worldPos;
        float pixels = Window.Size.Y / UnitsHigh;
        return Lower(worldPos, camera ?? Camera, screenX * pixels, screenY * pixels);
    }

    /// <summary>All in pixels. A width of 0 counts everywhere.</summary>
    public float CalculatOffsetY(Vector2 pos, float screenY, float screenX)
    {
        float bottom = _screenRightDown.Y;
        bool isBelow = pos.Y + screenY <= bottom,
            isBeside =
                Math.Abs(screenX) >= 0.01f
                && (pos.X + screenX <= _screenLeftDown.X || pos.X - screenX >= _screenRightDown.X);
        return !IsLimiting || isBelow || isBeside ? pos.Y : bottom - screenY;
    }

    private Vector3 Lower(Vector3 worldPos, Camera camera, float screenX, float screenY)
    {
        var at = camera.ToScreen(worldPos);
        float y = CalculatOffsetY(new(at.X, at.Y), screenY, screenX);
        return y == at.Y ? worldPos : camera.FromScreen(at with { Y = y });
    }
}
