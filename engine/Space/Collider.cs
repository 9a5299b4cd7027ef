namespace Engine;

/// <summary>What rays and bodies meet. It follows its object with its size.</summary>
public abstract class Collider : Component
{
    /// <summary>For rays and enter events only; never stops a body.</summary>
    public bool IsZone { get; set; }

    /// <summary>Around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    public abstract bool Hit(Ray ray, float distance, out Hit hit);
}

/// <summary>Where a ray met something. `Body`: the object whose body the collider belongs to, if any.</summary>
public record struct Hit(Vector3 Point, float Distance, Vector3 Normal, Collider Collider, SceneObject Object, SceneObject? Body);

/// <summary>Added without a size, it fits the object's own mesh.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Middle { get; set; }
    public Vector3? Size { get; set; }
    public override Bounds Bounds => throw new NotImplementedException();
    public override bool Hit(Ray ray, float distance, out Hit hit) => throw new NotImplementedException();
}

public sealed class BallCollider : Collider
{
    public Vector3 Middle { get; set; }
    public float Radius { get; set; } = 0.5f;
    public override Bounds Bounds => throw new NotImplementedException();
    public override bool Hit(Ray ray, float distance, out Hit hit) => throw new NotImplementedException();
}

/// <summary>Upright in its object; `Height` from end to end. Rays meet it from outside only.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Middle { get; set; }
    public float Radius { get; set; } = 0.5f;
    public float Height { get; set; } = 2;
    public override Bounds Bounds => throw new NotImplementedException();
    public override bool Hit(Ray ray, float distance, out Hit hit) => throw new NotImplementedException();
}

/// <summary>Exactly what is seen, from both sides: the mesh of the object's renderer unless another is given.</summary>
public sealed class MeshCollider : Collider
{
    public Mesh? Mesh { get; set; }
    public override Bounds Bounds => throw new NotImplementedException();
    public override bool Hit(Ray ray, float distance, out Hit hit) => throw new NotImplementedException();
}
