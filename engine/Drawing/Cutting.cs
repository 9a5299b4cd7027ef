namespace Engine;

/// <summary>Cuts things that a child can see into.</summary>
public static class Cutting
{
    /// <summary>
    /// Null if the plane (in the world) misses, and nothing has changed; else two new objects, first the one on the
    /// normal's side, each with mesh, mesh collider and the inside's picture on the cut face.
    /// </summary>
    public static (SceneObject Front, SceneObject Back)? Cut(SceneObject thing, Plane plane, Area? part = null) => throw new NotImplementedException();
}
