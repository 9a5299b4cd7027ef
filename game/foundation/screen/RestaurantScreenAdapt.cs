namespace Kitchen;

/// <summary>A window narrower than 16:9 shows as much of the restaurant at the sides, and more above and below.</summary>
public sealed class RestaurantScreenAdapt : Component
{
    private const float Wide = 16 / 9f;

    public required Camera[] Cameras { get; init; } // with their angles for a wide window

    private ScreenAdapt watcher = null!;
    private float[] angles = [];

    /// <summary>The restaurant's own; null elsewhere.</summary>
    public static RestaurantScreenAdapt? Instance => Scenes.Active.Named(nameof(SceneType.餐厅))?.Get<RestaurantScreenAdapt>();

    /// <summary>So much more is seen above and below; things look smaller by as much.</summary>
    public static float Growth => Math.Max(1, Wide / ScreenAdapt.Ratio);

    protected override void Created()
    {
        angles = [.. Cameras.Select(camera => camera.ViewAngle)];
        watcher = ScreenAdapt.Instance;
        watcher.ScreenChangeAction += AdaptScreen;
        AdaptScreen();
    }

    protected override void Destroyed() => watcher.ScreenChangeAction -= AdaptScreen;

    public void AdaptScreen()
    {
        for (int i = 0; i < Cameras.Length; i++)
            Cameras[i].ViewAngle = MathF.Atan(Growth * MathF.Tan(angles[i] * MathF.PI / 360)) * 360 / MathF.PI;
    }
}
