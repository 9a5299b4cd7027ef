using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// How an object and all below it stood, to mix a clip in by degrees. Only what the clip moves is mixed: the rest belongs
/// to the game.
/// </summary>
internal sealed class Remembered
{
    private record struct Thing(SceneObject Object, Pose From, Pose Now);

    private record struct Face(Renderer Renderer, int Shape, float From, float Now);

    private readonly List<Thing> things = [];
    private readonly List<Face> faces = [];

    public void Take(SceneObject root)
    {
        things.Clear();
        faces.Clear();
        Add(root);
    }

    /// <summary>Before the clip.</summary>
    public void Mark()
    {
        foreach (ref var one in CollectionsMarshal.AsSpan(things))
            one.Now = one.Object.Pose;
        foreach (ref var one in CollectionsMarshal.AsSpan(faces))
            one.Now = one.Renderer.Shape(one.Shape);
    }

    /// <summary>After it: 0 is what was remembered, 1 the clip.</summary>
    public void Blend(float share)
    {
        foreach (ref var one in CollectionsMarshal.AsSpan(things))
            if (one.Object.Pose != one.Now)
                one.Object.Pose = Pose.Blend(one.From, one.Object.Pose, share);
        foreach (ref var one in CollectionsMarshal.AsSpan(faces))
            if (one.Renderer.Shape(one.Shape) is var to && to != one.Now)
                one.Renderer.SetShape(one.Shape, one.From + (to - one.From) * share);
    }

    private void Add(SceneObject thing)
    {
        things.Add(new(thing, thing.Pose, thing.Pose));
        if (thing.Get<Renderer>() is { } renderer)
            for (int shape = 0; shape < renderer.Mesh.Shapes.Length; shape++)
                faces.Add(new(renderer, shape, renderer.Shape(shape), 0));
        foreach (var child in thing.Children)
            Add(child);
    }
}
