namespace Engine;

/// <summary>Shows a mesh at its object's place, one material for each of its parts.</summary>
public sealed class Renderer : Component
{
    public required Mesh Mesh { get; set; }

    /// <summary>The first change gives this renderer a copy of its own.</summary>
    public Material Material => throw new NotImplementedException();
    public IReadOnlyList<Material> Materials => throw new NotImplementedException();
    public void SetMaterial(Material material, int slot = 0) => throw new NotImplementedException();

    /// <summary>Changing this changes all that look the same.</summary>
    public Material Shared => throw new NotImplementedException();

    /// <summary>The mesh as a copy that only this renderer shows.</summary>
    public Mesh OwnMesh => throw new NotImplementedException();

    /// <summary>In the world.</summary>
    public Bounds Bounds => throw new NotImplementedException();

    /// <summary>By name or index, from 0 to 100. A shape that the mesh lacks is ignored.</summary>
    public void SetShape(string shape, float percent) => throw new NotImplementedException();
    public void SetShape(int shape, float percent) => throw new NotImplementedException();
    public float Shape(string shape) => throw new NotImplementedException();

    /// <summary>A camera sees it for the first time since it was last out of sight.</summary>
    public event Action? Appeared;
    internal void See() => Appeared?.Invoke();
}
