namespace Kitchen.Foundation.Screen;

/// <summary>Chooses one of several cameras by name, with all that is shown along with it.</summary>
public sealed class HideCamera : Component
{
    public required SceneObject[] cameraPanrent { get; init; } // the cameras are their children

    public void HideCameraByName(string name)
    {
        foreach (var camera in Cameras)
            Switch(camera, camera.Name == name);
    }

    /// <summary>The others stay as they are.</summary>
    public void ActiCameraByName(string name)
    {
        foreach (var camera in Cameras)
            if (camera.Name == name)
                Switch(camera, true);
    }

    public void HideAllCameraInChildren()
    {
        foreach (var camera in Cameras)
            camera.IsOn = false;
    }

    private IEnumerable<SceneObject> Cameras => cameraPanrent.SelectMany(parent => parent.Children);

    private static void Switch(SceneObject camera, bool isOn)
    {
        camera.IsOn = isOn;
        camera.Get<Camera>()?.IsOn = isOn;
        camera.SetActiveInChildren(isOn);
    }
}

/// <summary>Knows how much wider or narrower the window is than the one that the cameras were set up for.</summary>
[Order(-1)]
public sealed class CameraScaleToAspectController : Component
{
    private static readonly PerGame<float> factor = new(() => 1);

    public required Vector2 idealAspect { get; init; }

    public static float ScaleFactor
    {
        get => factor.Value;
        set => factor.Value = value;
    }

    protected override void Created()
    {
        float ideal = idealAspect.X / idealAspect.Y;
        if (ideal > 0)
            ScaleFactor = ideal / ScreenAdapt.Ratio;
        else
            Log.Error("please set the idealAspect correctly!");
    }
}

/// <summary>Lets its camera see as much from side to side as in that window.</summary>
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
