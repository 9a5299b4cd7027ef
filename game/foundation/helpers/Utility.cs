using System.Xml.Serialization;
using Kitchen.Foundation.Screen;

namespace Kitchen.Foundation.Helpers;

/// <summary>Odds and ends.</summary>
public static class Utility
{
    /// <summary>As UTF-8, whatever the text says of itself. Null, and an entry in the log, for what can't be read.</summary>
    public static T? DeserializeXml<T>(byte[] bytes)
        where T : class => Read<T>(xml => xml.Deserialize(new StreamReader(new MemoryStream(bytes))));

    /// <summary>In the encoding that the text names.</summary>
    public static T? DeserializeXml1<T>(byte[] bytes)
        where T : class => Read<T>(xml => xml.Deserialize(new MemoryStream(bytes)));

    private static T? Read<T>(Func<XmlSerializer, object?> read)
        where T : class
    {
        try
        {
            return (T?)read(new(typeof(T)));
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return null;
        }
    }

    public static void RandomList<T>(List<T> randomList, out List<T> outList)
    {
        FFU.Shuffle(randomList);
        outList = randomList;
    }

    /// <summary>Shows a piece of the interface over a point of the world.</summary>
    public static void SetMaskPosition(SceneObject mask, Vector3 worldPoint)
    {
        mask.IsOn = true;
        mask.Get<Element>()!.MoveOver(Scenes.Active.Camera, worldPoint);
    }

    /// <summary>Dresses `target` in all that `source` wears: one mesh, bent by the bones of the same names.</summary>
    public static void AddSkinnedMeshFromModle(SceneObject? target, SceneObject? source, bool isSkinCombine = true)
    {
        if (!isSkinCombine || target == null || source == null)
            return;
        var worn = source.AllBelow<Renderer>(withInactive: true).FindAll(one => one.Mesh.Skin != null);
        if (worn.Count == 0)
            return;

        var (vertices, corners, materials) = (new List<Vertex>(), new List<int[]>(), new List<Material>());
        var (indices, weights, unbind, bones) = (
            new List<byte>(),
            new List<Vector4>(),
            new List<Matrix4x4>(),
            new List<SceneObject>()
        );
        foreach (var piece in worn)
        {
            var (firstVertex, firstBone, skin) = (vertices.Count, bones.Count, piece.Mesh.Skin!);
            corners.AddRange(piece.Mesh.Corners.Select(part => part.Select(corner => corner + firstVertex).ToArray()));
            materials.AddRange(piece.Materials);
            vertices.AddRange(piece.Mesh.Vertices);
            indices.AddRange(skin.Bones.Select(bone => (byte)(bone + firstBone)));
            weights.AddRange(skin.Weights);
            unbind.AddRange(skin.Unbind);
            bones.AddRange(piece.Bones.Select(bone => target.FindBelow(bone.Name) ?? bone));
        }

        var mesh = new Mesh([.. vertices], [.. corners]) { Skin = new([.. indices], [.. weights], [.. unbind]) };
        var renderer = target.Get<Renderer>() ?? target.Add(new Renderer { Mesh = mesh });
        (renderer.Mesh, renderer.Bones) = (mesh, [.. bones]);
        for (int slot = 0; slot < materials.Count; slot++)
            renderer.SetMaterial(materials[slot], slot);
        Assets.Sweep();
    }
}
