using Kitchen;

namespace Kelvo.Product;

/// <summary>The first one stays when the scene changes; later copies go with theirs.</summary>
public sealed class ScenesReplace : Component
{
    private static readonly PerGame<ScenesReplace?> first = new();

    public static ScenesReplace? instance => first.Value.Alive();

    protected override void FirstFrame()
    {
        if (instance != null) return;
        first.Value = this;
        Object.KeepAcrossScenes();
    }
}

/// <summary>For developers: S and D lead to two scenes for trying things out, where somebody has made them.</summary>
public sealed class MoveToscene : GlobalSingle<MoveToscene>
{
    protected override void Update()
    {
        if (!Game.IsForDevelopers) return;
        if (Keys.WentDown(Key.S)) Scenes.Load("s");
        if (Keys.WentDown(Key.D)) Scenes.Load("Te");
    }
}
