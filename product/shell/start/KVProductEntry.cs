namespace Kelvo.Product;

/// <summary>Holds the object below which the shell's services outlive all scenes.</summary>
public sealed class KVProductEntry : LazyEasyAccess<KVProductEntry>
{
    private SceneObject? _globalObj;

    public SceneObject GlobalObj
    {
        get
        {
            if (_globalObj != null)
                return _globalObj;
            _globalObj = SceneObject.Create("[KVProductGlobal]");
            _globalObj.KeepAcrossScenes();
            return _globalObj;
        }
    }

    /// <summary>A service on an object of its own.</summary>
    public T AddChild<T>(string name)
        where T : Component, new() => SceneObject.Create(name, GlobalObj).Add<T>();
}

/// <summary>Where an editor would keep its files. The game runs without one.</summary>
public sealed class KVProductEntryEditor : LazyEasyAccess<KVProductEntryEditor>
{
    public string? RootDir() => null;

    public string? EditorResDir() => null;
}
