namespace Kelvo.Product;

/// <summary>The first one stays when the scene changes; later copies go with theirs. The game calls `KeepAcrossScenes`.</summary>
public sealed class ScenesReplace : Component
{
    private static readonly PerGame<ScenesReplace?> first = new();

    public static ScenesReplace? instance => first.Value.Alive();

    protected override void FirstFrame()
    {
        if (instance != null)
            return;
        first.Value = this;
        Object.KeepAcrossScenes();
    }
}
