using Kitchen.Foundation.Screen;

namespace Kitchen.Foundation.Helpers;

/// <summary>Odds and ends.</summary>
public static class Utility
{
    /// <summary>As UTF-8, whatever the text says of itself. Null, and an entry in the log, for what can't be read.</summary>
    public static T? DeserializeXml<T>(byte[] bytes)
        where T : class => XmlUtility.DeserializeXml<T>(bytes);

    /// <summary>In the encoding that the text names.</summary>
    public static T? DeserializeXml1<T>(byte[] bytes)
        where T : class => XmlUtility.DeserializeXml<T>(new MemoryStream(bytes));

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

        TransformUtil.Wear(target, worn, bone => target.FindBelow(bone.Name) ?? bone);
        Assets.Sweep();
    }
}
