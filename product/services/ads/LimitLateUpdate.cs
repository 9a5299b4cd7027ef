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
