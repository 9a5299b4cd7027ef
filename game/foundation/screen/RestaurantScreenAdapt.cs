namespace Kitchen;

/// <summary>On the restaurant's root: moves the recipe book and the guests' food closer together in a narrow window.</summary>
public sealed class RestaurantScreenAdapt : Component
{
    private const string Root = "餐厅";
    private const float Square = 1, Narrow = 1.21f;                       // width for each height
    private const float MenuHalfHeight = 0.3f, PageButton = 425, CloseButton = 386, PageEdge = 40, CloseEdge = 60;

    public Camera? MenuCam { get; set; }
    public Element? LeftBtn { get; set; }
    public Element? RightBtn { get; set; }
    public Element? CloseBtn { get; set; }
    public Canvas? MenuCanvas { get; set; }
    public SceneObject? NPCFoodBoxCam { get; set; }
    public float _camIniPosX { get; set; } = 5.86f;
    public float _camTarPosXWhen1To1 { get; set; } = 6.48f;

    private ScreenAdapt watcher = null!;

    public static RestaurantScreenAdapt? Instance => Scenes.Active.Named(Root) is { } root
        ? root.Get<RestaurantScreenAdapt>()
        : SceneObject.Create(nameof(RestaurantScreenAdapt)).Add<RestaurantScreenAdapt>();

    protected override void Created()
    {
        watcher = ScreenAdapt.Instance;
        watcher.ScreenChangeAction += AdaptScreen;
    }

    protected override void Destroyed() => watcher.ScreenChangeAction -= AdaptScreen;

    public void AdaptScreen()
    {
        float missing = Math.Max(ScreenAdapt.FourToThree - ScreenAdapt.Ratio, 0);
        MenuCam?.HalfHeight = MenuHalfHeight * (1 + missing);
        Put(LeftBtn, -PageButton, PageEdge);
        Put(RightBtn, PageButton, PageEdge);
        Put(CloseBtn, CloseButton, CloseEdge);
        if (NPCFoodBoxCam is not { } box) return;
        float x = _camIniPosX + missing / (ScreenAdapt.FourToThree - Square) * (_camTarPosXWhen1To1 - _camIniPosX);
        box.At = box.WorldAt with { X = x };
    }

    /// <summary>In its place, or at the window's edge where there is no room for that.</summary>
    private void Put(Element? button, float usual, float edge)
    {
        if (button == null || MenuCanvas == null) return;
        float x = ScreenAdapt.Ratio < Narrow ? MathF.CopySign(MenuCanvas.Units.Y * ScreenAdapt.Ratio / 2 - edge, usual) : usual;
        button.Object.At = new(x, button.Object.At.Y, 0);
    }
}
