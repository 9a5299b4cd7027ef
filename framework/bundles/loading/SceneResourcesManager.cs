namespace Kelvo.Zanbo.AssetBundleManager;

public enum LoadSceneMode
{
    Single = 0,
    Additive = 1, // on top of what is there
}

/// <summary>Goes to a scene whose things lie in a bundle and tells when it is there.</summary>
public class SceneResourcesManager
{
    private static readonly PerGame<ILoadPattern> loadPattern = new(() => new DefaultLoadPattern());

    public static ILoadPattern LoadPattern
    {
        get => loadPattern.Value;
        set => loadPattern.Value = value;
    }

    /// <summary>False if there is no such scene.</summary>
    public static bool LoadSceneAsync(string scene_name, Action<string>? callback, LoadSceneMode mode) =>
        LoadSceneAsync(out _, scene_name, callback, mode);

    public static Wait? LoadSceneAsync(string scene_name, LoadSceneMode mode)
    {
        LoadSceneAsync(out var operation, scene_name, null, mode);
        return operation;
    }

    public static bool LoadSceneAsync(
        out Wait? operation,
        string scene_name,
        Action<string>? callback,
        LoadSceneMode mode
    )
    {
        operation = null;
        var pattern = LoadPattern.SceneLoadPattern;
        if (pattern is emLoadPattern.AssetBundle or emLoadPattern.All)
            operation = AssetBundleManager.Ins?.LoadSceneAsync(scene_name, mode, false, false);
        if (operation == null && pattern is emLoadPattern.Original or emLoadPattern.All)
            operation = Begin(scene_name, mode);
        if (operation == null)
            return false;
        CoroutineExecutor.Create(operation, () => callback?.Invoke(scene_name));
        return true;
    }

    /// <summary>What to wait for until a registered scene is there; null if there is none of the name.</summary>
    internal static Wait? Begin(string scene_name, LoadSceneMode mode)
    {
        if (!Scenes.Exists(scene_name))
            return null;
        if (mode == LoadSceneMode.Single)
            return Scenes.LoadLater(scene_name);
        Scenes.LoadOnTop(scene_name);
        return Wait.Seconds(0); // it comes at the end of this frame
    }
}

/// <summary>Waits for something on an object of its own, calls back and is gone. It outlives the change of scenes that it waits for.</summary>
public sealed class CoroutineExecutor : Component
{
    public Action? DoneCallback { get; private set; }

    public static void Create(Wait? operation, Action? done) => Create().Do(operation, done);

    public static void Create(Routine routine, Action? done) => Create().Do(routine, done);

    public void Do(Wait? operation, Action? done)
    {
        DoneCallback = done;
        Run(Follow(operation));
    }

    public void Do(Routine routine, Action? done) => Do(Run(routine), done);

    protected override void Created() => Object.KeepAcrossScenes();

    private static CoroutineExecutor Create() => SceneObject.Create("").Add<CoroutineExecutor>();

    private Routine Follow(Wait? operation)
    {
        if (operation != null)
            yield return operation;
        DoneCallback?.Invoke();
        Object.Destroy();
    }
}
