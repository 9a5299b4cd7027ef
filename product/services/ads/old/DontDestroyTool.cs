namespace Kelvo.GoogleBannerLimit;

/// <summary>Stays in all scenes, once, and makes room when the system runs short of memory. The game sweeps between its scenes.</summary>
public sealed class DontDestroyTool : Component
{
    private static readonly PerGame<DontDestroyTool?> instance = new();

    public static DontDestroyTool? Instance => instance.Value.Alive();

    public bool DontDestroyOnLoad { get; init; } = true;

    protected override void Created()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        instance.Value = this;
        if (DontDestroyOnLoad)
            Object.KeepAcrossScenes();
        Game.LowMemory += Assets.Sweep;
        WhenGone(() => Game.LowMemory -= Assets.Sweep);
    }
}
