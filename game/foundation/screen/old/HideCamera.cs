namespace Kitchen.Foundation.Screen;

/// <summary>
/// Chooses one of several cameras by name, with all that is shown along with it. The game moves its one camera from pose
/// to pose.
/// </summary>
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
