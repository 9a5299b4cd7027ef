namespace Kitchen.Foundation.Screen;

/// <summary>
/// A window narrower than 16:9 shows as much of the restaurant at the sides, and more above and below. In one narrower than
/// 4:3 a flat menu and the food over the guests fit, too.
/// </summary>
public sealed class RestaurantScreenAdapt : Component
{
    // width for each height
    private const float Wide = 16 / 9f;
    private const float Square = 1;
    private const float Narrow = 1.21f;
    private const float MenuHalfHeight = 0.3f;

    // units: from the menu's middle, from the window's edge
    private const float PageButton = 425;
    private const float CloseButton = 386;
    private const float PageEdge = 40;
    private const float CloseEdge = 60;

    public Camera[] Cameras { get; init; } = []; // with their angles for a wide window
    public Camera? MenuCam { get; set; }
    public Element? LeftBtn { get; set; }
    public Element? RightBtn { get; set; }
    public Element? CloseBtn { get; set; }
    public Canvas? MenuCanvas { get; set; }
    public SceneObject? NPCFoodBoxCam { get; set; }
    public float _camIniPosX { get; set; } = 5.86f;
    public float _camTarPosXWhen1To1 { get; set; } = 6.48f;

    private ScreenAdapt watcher = null!;
    private float[] angles = [];

    /// <summary>The restaurant's own; elsewhere a new one.</summary>
    public static RestaurantScreenAdapt? Instance =>
        Scenes.Active.Named(nameof(SceneType.餐厅)) is { } room
            ? room.Get<RestaurantScreenAdapt>()
            : SceneObject.Create(nameof(RestaurantScreenAdapt)).Add<RestaurantScreenAdapt>();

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
            Cameras[i].ViewAngle = ScreenAdapt.Widened(angles[i], Growth);

        float missing = Math.Max(ScreenAdapt.FourToThree - ScreenAdapt.Ratio, 0);
        MenuCam.Alive()?.HalfHeight = MenuHalfHeight * (1 + missing);
        Put(LeftBtn, -PageButton, PageEdge);
        Put(RightBtn, PageButton, PageEdge);
        Put(CloseBtn, CloseButton, CloseEdge);
        if (NPCFoodBoxCam.Alive() is not { } box)
            return;
        float x = _camIniPosX + missing / (ScreenAdapt.FourToThree - Square) * (_camTarPosXWhen1To1 - _camIniPosX);
        box.At = box.WorldAt with { X = x };
    }

    /// <summary>In its place, or at the window's edge where there is no room for that.</summary>
    private void Put(Element? button, float usual, float edge)
    {
        if (button == null || MenuCanvas == null)
            return;
        float x =
            ScreenAdapt.Ratio < Narrow
                ? MathF.CopySign(MenuCanvas.Units.Y * ScreenAdapt.Ratio / 2 - edge, usual)
                : usual;
        button.Object.At = new(x, button.Object.At.Y, 0);
    }
}
