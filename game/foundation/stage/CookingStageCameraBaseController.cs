using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Screen;

namespace Kitchen.Foundation.Stage;

/// <summary>Takes the main camera between a stage's wide view and its close one.</summary>
public abstract class CookingStageCameraBaseController : Component
{
    public Camera? zoomOutCamera { get; set; }
    public Camera? zoomInCamera { get; set; }

    private Camera? mCamera;
    private QPVMTweenWorldPosition? twp;
    private QPVMTweenWorldRotation? twr;
    private QPVMTweenCameraFieldOfView? tc;

    protected override void Created()
    {
        mCamera = Object.Get<Camera>();
        SwitchCamera(false);
        twp = Object.Get<QPVMTweenWorldPosition>() ?? Object.Add<QPVMTweenWorldPosition>();
        twr = Object.Get<QPVMTweenWorldRotation>() ?? Object.Add<QPVMTweenWorldRotation>();
        tc = Object.Get<QPVMTweenCameraFieldOfView>() ?? Object.Add<QPVMTweenCameraFieldOfView>();
    }

    public void SwitchCamera(bool state) => mCamera.Alive()?.IsOn = state;

    public void JumpToZoomOutCamera() => Jump(zoomOutCamera);

    public void JumpToZoomInCamera() => Jump(zoomInCamera);

    public void TweenToZoomOutCamera(float tweenTime, float tweenDelay) => Move(zoomOutCamera, tweenTime, tweenDelay);

    public void TweenToZoomInCamera(float tweenTime, float tweenDelay) => Move(zoomInCamera, tweenTime, tweenDelay);

    public void DestroyController()
    {
        twp.Alive()?.Destroy();
        twr.Alive()?.Destroy();
        tc.Alive()?.Destroy();
        Destroy();
    }

    private void Jump(Camera? pose)
    {
        if (pose != null)
            CameraUtil.SetCamera(mCamera!, pose);
    }

    private void Move(Camera? pose, float time, float delay)
    {
        if (pose == null)
            return;
        var angles = Object.WorldAngles;
        twp!.Init(Object.WorldAt, pose.Object.WorldAt, time, delay, autoPlay: true);
        twr!.Init(angles, angles + (pose.Object.WorldAngles - angles).ShortWay, time, delay, autoPlay: true);
        tc!.Init(
            new(KitchenScreenAdapt.AngleOf(mCamera!), 0, 0),
            new(pose.ViewAngle, 0, 0),
            time,
            delay,
            autoPlay: true
        );
    }
}
