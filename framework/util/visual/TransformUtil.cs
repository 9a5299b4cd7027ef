namespace Kelvo.Zanbo;

/// <summary>Clothes that a figure's own bones bend.</summary>
public static class TransformUtil
{
    /// <summary>Puts all pieces on. An error if the body lacks a bone that one of them needs; it keeps its old clothes then.</summary>
    public static void ChangeCloth(SceneObject? playerBody, IReadOnlyList<SceneObject?>? cloth)
    {
        if (playerBody == null || cloth == null)
            return;
        var worn = new List<Renderer>();
        foreach (var piece in cloth)
            if (piece != null)
                piece.AllBelow(worn, withInactive: true);
        worn.RemoveAll(static one => one.Mesh.Skin == null);
        if (worn.Count > 0)
            Wear(playerBody, worn, FindBone);

        SceneObject FindBone(SceneObject bone) =>
            playerBody.FindBelow(bone.Name, withInactive: false)
            ?? throw new ArgumentException($"{playerBody.Name} has no bone \"{bone.Name}\" for these clothes.");
    }

    /// <summary>Joins bent meshes to one on the body. `findBone` answers the bone of the body for one of the clothes.</summary>
    public static void Wear(SceneObject body, List<Renderer> worn, Func<SceneObject, SceneObject> findBone)
    {
        SceneObject[] bones = [.. worn.SelectMany(piece => piece.Bones).Select(findBone)];
        if (bones.Length > byte.MaxValue + 1)
            throw new ArgumentException($"These clothes need {bones.Length} bones, more than a mesh can have.");

        var (vertices, corners, materials) = (new List<Vertex>(), new List<int[]>(), new List<Material>());
        var (indices, weights, unbind) = (new List<byte>(), new List<Vector4>(), new List<Matrix4x4>());
        int firstBone = 0;
        foreach (var piece in worn)
        {
            var (firstVertex, skin) = (vertices.Count, piece.Mesh.Skin!);
            corners.AddRange(piece.Mesh.Corners.Select(part => part.Select(corner => corner + firstVertex).ToArray()));
            materials.AddRange(piece.Materials);
            vertices.AddRange(piece.Mesh.Vertices);
            indices.AddRange(skin.Bones.Select(bone => (byte)(bone + firstBone)));
            weights.AddRange(skin.Weights);
            unbind.AddRange(skin.Unbind);
            firstBone += piece.Bones.Length;
        }

        var mesh = new Mesh([.. vertices], [.. corners]) { Skin = new([.. indices], [.. weights], [.. unbind]) };
        var renderer = body.Get<Renderer>() ?? body.Add(new Renderer { Mesh = mesh });
        (renderer.Mesh, renderer.Bones) = (mesh, bones);
        for (int slot = 0; slot < materials.Count; slot++)
            renderer.SetMaterial(materials[slot], slot);
    }
}
