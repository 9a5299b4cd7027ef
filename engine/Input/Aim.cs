namespace Engine;

/// <summary>Something below a pixel. `View`: the camera through which it was met; null for canvases on the screen.</summary>
internal readonly record struct Aimed(SceneObject Object, Vector3 Point, Camera? View);

/// <summary>
/// What a finger meets: screen canvases, then through every camera that casts canvases in the world and colliders. What a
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
        int next = 0;
        AddElements(over: int.MaxValue);
        FindCameras();
        foreach (var camera in cameras)
        {
            AddElements(camera.Order);
            var place = (pixel / Window.Size - camera.Area.Corner) / camera.Area.Size;
            if (place != Vector2.Clamp(place, Vector2.Zero, Vector2.One))
                continue;
            Rays.All(camera.Ray(pixel), hits, layers: camera.Layers & Layers.Default);
            foreach (var hit in hits)
                into.Add(new(hit.Object, hit.Point, camera));
        }
        AddElements(over: int.MinValue);

        void AddElements(int over)
        {
            for (; next < elements.Count; next++)
            {
                var (element, depth, point) = elements[next];
                var eye = depth == 0 ? null : element.Canvas?.Eye;
                if (eye?.Order < over)
                    return;
                into.Add(new(element.Object, point, eye));
            }
        }
    }

    /// <summary>Through which a finger reaches this thing.</summary>
    public Camera? CameraFor(SceneObject thing)
    {
        FindCameras();
        foreach (var camera in cameras)
            if (Layers.Has(camera.Layers, thing.Layer))
                return camera;
        return null;
    }

    /// <summary>What is drawn last comes first.</summary>
    private void FindCameras()
    {
        cameras.Clear();
        if (!Game.Current.Scenes.Active.HasCamera)
            return;
        var main = Game.Current.Scenes.Active.Camera;
        foreach (var camera in Game.Current.Sight.Cameras)
        {
            if (camera.Target != null || !(camera.Casts || ReferenceEquals(camera, main)))
                continue;
            int at = 0;
            while (at < cameras.Count && cameras[at].Order > camera.Order)
                at++;
            cameras.Insert(at, camera);
        }
        if (cameras.Count == 0)
            cameras.Add(main); // the last picture stays, and so does what a child sees in it
    }
}
