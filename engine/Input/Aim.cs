namespace Engine;

/// <summary>Something below a pixel. `View`: the camera through which it was met; null for canvases on the screen.</summary>
internal readonly record struct Aimed(SceneObject Object, Vector3 Point, Camera? View);

/// <summary>
/// What a finger meets: screen canvases, canvases in the world, then colliders through every camera that casts. What a
/// later camera draws over the rest is met first.
/// </summary>
internal sealed class Aim
{
    private readonly List<(Element Element, float Depth, Vector3 Point)> elements = [];
    private readonly List<Camera> cameras = [];
    private readonly List<Hit> hits = [];

    /// <summary>All of them instead of what the list held, topmost first.</summary>
    public void Find(Vector2 pixel, List<Aimed> into)
    {
        into.Clear();
        elements.Clear();
        InterfaceHits.Find(pixel, elements);
        foreach (var (element, depth, point) in elements) into.Add(new(element.Object, point, depth == 0 ? null : element.Canvas?.Eye));

        FindCameras();
        foreach (var camera in cameras)
        {
            var place = (pixel / Window.Size - camera.Area.Corner) / camera.Area.Size;
            if (place != Vector2.Clamp(place, Vector2.Zero, Vector2.One)) continue;
            Rays.All(camera.Ray(pixel), hits, layers: camera.Layers & Layers.Default);
            foreach (var hit in hits) into.Add(new(hit.Object, hit.Point, camera));
        }
    }

    /// <summary>Through which a finger reaches this thing.</summary>
    public Camera? CameraFor(SceneObject thing)
    {
        FindCameras();
        foreach (var camera in cameras) if (Layers.Has(camera.Layers, thing.Layer)) return camera;
        return null;
    }

    private void FindCameras()
    {
        cameras.Clear();
        var scenes = Game.Current.Scenes;
        if (!scenes.Active.HasCamera) return;
        var main = scenes.Active.Camera;
        foreach (var scene in scenes.Running)
            foreach (var thing in scene.Things) thing.AllBelow(cameras);
        for (int i = cameras.Count - 1; i >= 0; i--)
            if (cameras[i] is var one && (!one.IsActive || one.Target != null || !(one.Casts || ReferenceEquals(one, main)))) cameras.RemoveAt(i);
        if (cameras.Count == 0) cameras.Add(main); // the last picture stays, and so does what a child sees in it
        Sort(cameras);
    }

    private static void Sort(List<Camera> cameras)
    {
        for (int i = 1; i < cameras.Count; i++)
            for (int at = i; at > 0 && cameras[at].Order > cameras[at - 1].Order; at--)
                (cameras[at], cameras[at - 1]) = (cameras[at - 1], cameras[at]);
    }
}
