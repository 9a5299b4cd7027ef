using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Particles and ribbons. While switched on, they move once a frame after all animators and their moments, and draw
/// themselves anew for each camera that shows their object's layer.
/// </summary>
internal interface IFlying
{
    void Fly(float seconds);
    void Draw(DrawList list);
}

/// <summary>What there is to be seen in a game, and through which cameras. Kept with and without a window.</summary>
internal sealed class Sight
{
    public readonly List<Camera> Cameras = []; // those that are on, in the order in which they draw
    public readonly List<Renderer> Renderers = [];
    public readonly List<Component> Flying = [];
    public readonly List<Daylight> Suns = [];

    /// <summary>Pictures of things that were made just now and may be seen soon. Only where there is a <see cref="View"/>, which takes them.</summary>
    public readonly ConcurrentQueue<Image> Expected = [];
    public volatile bool HasView;

    public void Expect(Image? image)
    {
        if (HasView && image != null)
            Expected.Enqueue(image);
    }

    public static bool Wants(Type type) =>
        type == typeof(Renderer)
        || type == typeof(Camera)
        || type == typeof(Daylight)
        || typeof(IFlying).IsAssignableFrom(type);

    public void Change(Component component, bool isSeen)
    {
        switch (component)
        {
            case Renderer one:
                Change(Renderers, one, isSeen);
                break;
            case Camera one:
                Change(Cameras, one, isSeen);
                break;
            case Daylight one:
                Change(Suns, one, isSeen);
                break;
            default:
                Change(Flying, component, isSeen);
                break;
        }
    }

    private static void Change<T>(List<T> list, T one, bool isSeen)
    {
        if (isSeen)
            list.Add(one);
        else if (list.LastIndexOf(one) is >= 0 and var at)
            list.RemoveAt(at);
    }

    /// <summary>Tells things that wait for it that a camera sees them now.</summary>
    public void Look()
    {
        Sort();
        for (int i = 0; i < Renderers.Count; i++)
        {
            var renderer = Renderers[i];
            if (!renderer.IsAwaited)
                continue;
            bool wasInSight = renderer.IsInSight;
            renderer.IsInSight = IsInSight(renderer);
            if (renderer.IsInSight && !wasInSight)
                renderer.See();
        }
    }

    private void Sort()
    {
        for (int i = 1; i < Cameras.Count; i++) // a handful, nearly always in order already
        {
            var one = Cameras[i];
            int at = i;
            for (; at > 0 && IsBefore(one, Cameras[at - 1]); at--)
                Cameras[at] = Cameras[at - 1];
            Cameras[at] = one;
        }
    }

    /// <summary>Pictures that hang in the world are finished before anyone looks at them.</summary>
    private static bool IsBefore(Camera a, Camera b) =>
        (a.Target == null) != (b.Target == null) ? a.Target != null : a.Order < b.Order;

    private bool IsInSight(Renderer renderer)
    {
        var around = renderer.Bounds;
        foreach (var camera in Cameras)
            if (
                Layers.Has(camera.Layers, renderer.Object.Layer)
                && new Frustum(camera.View * camera.Projection).Shows(around.Middle, around.Size.Length() / 2)
            )
                return true;
        return false;
    }
}

/// <summary>The part of the world that a picture shows.</summary>
internal readonly struct Frustum(in Matrix4x4 toScreen)
{
    private readonly Matrix4x4 m = toScreen;
    private readonly float wide = new Vector3(
        toScreen.M14 + toScreen.M11,
        toScreen.M24 + toScreen.M21,
        toScreen.M34 + toScreen.M31
    ).Length();
    private readonly float tall = new Vector3(
        toScreen.M14 + toScreen.M12,
        toScreen.M24 + toScreen.M22,
        toScreen.M34 + toScreen.M32
    ).Length();

    public bool Shows(Vector3 middle, float radius)
    {
        var place = Vector4.Transform(middle, m);
        return MathF.Abs(place.X) <= place.W + wide * radius && MathF.Abs(place.Y) <= place.W + tall * radius;
    }
}
