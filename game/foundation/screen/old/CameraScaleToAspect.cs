namespace Kitchen.Foundation.Screen;

/// <summary>
/// Lets its camera see as much from side to side as in the window it was set up for. In the game <see
/// cref="KitchenScreenAdapt"/> fits the view.
/// </summary>
public sealed class CameraScaleToAspect : Component
{
    protected override void FirstFrame()
    {
        var camera = Object.Get<Camera>()!;
        if (camera.HalfHeight != null)
            camera.HalfHeight *= CameraScaleToAspectController.ScaleFactor;
        else
            camera.ViewAngle *= CameraScaleToAspectController.ScaleFactor;
    }
}
