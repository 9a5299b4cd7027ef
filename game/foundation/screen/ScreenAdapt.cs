namespace Kitchen.Foundation.Screen;

/// <summary>Tells whoever lays something out that the window has another size; also once when a scene begins.</summary>
public sealed class ScreenAdapt : Component
{
    public const float FourToThree = 4 / 3f; // narrower ones are short

    private static readonly PerGame<ScreenAdapt?> instance = new();

    public Action? ScreenChangeAction { get; set; }
    public Action<float>? ScreenChangeActionWithParam { get; set; } // with the width for each height from before

    private float _lastScreenW,
        _lastScreenH;

    /// <summary>The scene's own; it gets one if it has none.</summary>
    public static ScreenAdapt Instance =>
        instance.Value.Alive() ?? (instance.Value = SceneObject.Create(nameof(ScreenAdapt)).Add<ScreenAdapt>());

    public static float Ratio => Window.Size.X / Window.Size.Y;
    public static bool IsShort => Ratio < FourToThree;

    /// <summary>The angle of a camera that sees so many times as much.</summary>
    public static float Widened(float angle, float times) =>
        MathF.Atan(times * MathF.Tan(angle * MathF.PI / 360)) * 360 / MathF.PI;

    public void UpdateScreenWH() => (_lastScreenW, _lastScreenH) = (Window.Size.X, Window.Size.Y);

    protected override void Update()
    {
        if (Window.Size == new Vector2(_lastScreenW, _lastScreenH))
            return;
        ScreenChangeAction?.Invoke();
        ScreenChangeActionWithParam?.Invoke(_lastScreenW / _lastScreenH);
        UpdateScreenWH();
        Log.Info("***************进入场景或屏幕改变");
    }
}
