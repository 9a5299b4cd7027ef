using Kitchen.Foundation.Stage;

namespace Kitchen.Foundation.Helpers;

/// <summary>Knows all that lies below its object by name.</summary>
public sealed class TransformChildFinder : Component
{
    public SceneObject? GetObject(string name)
    {
        var found = GetObject(Object, name);
        if (found == null)
            Log.Error($"No object fount by name: {name}");
        return found;
    }

    public static SceneObject? GetObject(SceneObject trans, string name) =>
        CommonFunctions.FindChildByName(trans, name);

    public T? GetComp<T>(string name)
        where T : class => GetObject(name)?.Get<T>();
}
