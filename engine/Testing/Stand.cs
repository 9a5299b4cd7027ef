namespace Engine;

/// <summary>Where nothing brings a camera, one is put: at the first `camera_` of the art, else in front of everything.</summary>
internal static class Stand
{
    private const float Angle = 26;

    public static void In(Scene scene)
    {
        if (scene.All<Camera>().Exists(camera => camera.IsActive)) return;
        if (scene.First<Camera>(withInactive: true) is { } mark)
        {
            mark.IsOn = mark.IsMain = true;
            return;
        }
        var all = scene.All<Renderer>();
        var around = all.Count == 0 ? new(default, Vector3.One) : all[0].Bounds;
        foreach (var one in all) around = around.With(one.Bounds);
        float far = around.Size.Length() / 2 / MathF.Sin(Angle / 2 * MathF.PI / 180);
        var back = Vector3.Normalize(new(0, 0.45f, 1)); // things face +z
        scene.Add(new SceneObject("camera") { Pose = new(around.Middle + back * far, World.Facing(-back), Vector3.One) })
            .Add(new Camera { IsMain = true, ViewAngle = Angle, Near = far / 100, Far = far * 4 });
    }
}
