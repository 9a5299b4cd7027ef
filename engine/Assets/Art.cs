namespace Engine;

/// <summary>Models: a sleeping object for each node of a `.glb`, with what is seen, marks and cameras.</summary>
public static class Art
{
    /// <summary>"bear" is a whole file; "kitchen/oven" the group `station_oven`, "egg/egg_yolk" one node, of a file.</summary>
    public static SceneObject Place(string path) => throw new NotImplementedException();

    /// <summary>An action of a character or set, with its face, held things and moments.</summary>
    public static Clip Clip(string model, string action) => throw new NotImplementedException();

    /// <summary>A single mesh with its materials' names, for things made by code.</summary>
    public static (Mesh Mesh, Material[] Materials) Mesh(string path) => throw new NotImplementedException();
}
