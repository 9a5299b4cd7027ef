namespace Kelvo.Product;

/// <summary>What a welcome scene wishes of its start. Only `AfterWelcomeSceneInit` is still heeded.</summary>
public sealed class KVProductWelcomeSceneOptions
{
    public Action? AppStartTriggerAction { get; set; }

    /// <summary>The child sees the scene now.</summary>
    public Action? AfterWelcomeSceneInit { get; set; }
    public float StartDelay { get; set; } // seconds
    public IEndWelcomeSettings EndSettings { get; set; } = new EndWelcomeSettingsSelfDestroy();
    public IEnumerable<IAfterSceneInitSequence> AfterInitSequences { get; set; } = [];
}

public interface IEndWelcomeSettings
{
    void End();
}

/// <summary>The scene goes by itself.</summary>
public sealed class EndWelcomeSettingsSelfDestroy : IEndWelcomeSettings
{
    public void End() { }
}

public interface IAfterSceneInitSequence : IDisposable
{
    int Order { get; }
    bool IsInitComplete { get; }
    void StartInitSequence();
}
