namespace Kelvo.Zanbo;

/// <summary>Lives as long as the game and puts one <see cref="MonoAudioMasterDestroyScript"/> into each scene.</summary>
public sealed class MonoAudioMasterScript : Component
{
    protected override void Created()
    {
        Object.KeepAcrossScenes();
        Scenes.Changed += (_, _) => Watch();
        Watch();
    }

    private static void Watch() =>
        SceneObject.Create(nameof(MonoAudioMasterDestroyScript)).Add<MonoAudioMasterDestroyScript>();
}

/// <summary>Goes with its scene, and the idle sounds of a pool that belongs to it go along.</summary>
[ScriptExecutionOrder(1000)]
public sealed class MonoAudioMasterDestroyScript : Component
{
    protected override void Destroyed()
    {
        if (AudioMaster.Pool is { CrossScenePool: false } pool)
            pool.Purge();
    }
}
