using Kitchen.Foundation.Singletons;

namespace Kelvo.Product;

/// <summary>For developers: S and D lead to two scenes for trying things out, where somebody has made them. In the game a `SceneLoader` changes places.</summary>
public sealed class MoveToscene : GlobalSingle<MoveToscene>
{
    protected override void Update()
    {
        if (!Game.IsForDevelopers)
            return;
        if (Keys.WentDown(Key.S))
            Scenes.Load("s");
        if (Keys.WentDown(Key.D))
            Scenes.Load("Te");
    }
}
