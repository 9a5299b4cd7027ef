namespace Kelvo.GoogleBannerLimit;

/// <summary>Keeps its object below the banner. The half sizes are for a screen that is 768 high.</summary>
public sealed class LimitLateUpdate : Component
{
    public Vector3 googleUpPos { get; set; } // from its middle to its highest point; then `ScreenX` is in pixels
    public float ScreenX { get; set; }
    public float ScreenY { get; set; }
    public Camera? LimitCamera { get; set; } // the main one unless told

    public void Init(Vector3 pos, Camera? camera)
    {
        googleUpPos = pos;
        LimitCamera = camera ?? Camera;
    }

    protected override void AfterUpdate()
    {
        if (LimitAD.Ins is not { IsLimiting: true } banner)
            return;
        if (LimitCamera == null)
        {
            LimitCamera = Camera;
            return;
        }
        var at = Object.WorldAt;
        var free =
            googleUpPos == default
                ? banner.CalculatPos(at, LimitCamera, ScreenX, ScreenY)
                : banner.CalculatPos(at, at + googleUpPos, LimitCamera, ScreenX);
        if (free != at)
            Object.WorldAt = free;
    }
}

/// <summary>Stays in all scenes, once, and makes room when the system runs short of memory.</summary>
public sealed class DontDestroyTool : Component
{
    private static readonly PerGame<DontDestroyTool?> instance = new();

    public static DontDestroyTool? Instance => instance.Value.Alive();

    public bool DontDestroyOnLoad { get; init; } = true;

    protected override void Created()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        instance.Value = this;
        if (DontDestroyOnLoad)
            Object.KeepAcrossScenes();
        Game.LowMemory += Assets.Sweep;
        WhenGone(() => Game.LowMemory -= Assets.Sweep);
    }
}
