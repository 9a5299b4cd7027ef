namespace Kitchen.Foundation.Trials;

/// <summary>For developers: two scenes that lead to each other. The game changes places with its <see cref="SceneLoader"/>.</summary>
public sealed class TestLoadLevel : Component
{
    private const string Here = "tff";
    private const string There = "tff1";
    private const float Stay = 2; // seconds

    protected override void FirstFrame()
    {
        if (Game.IsForDevelopers)
            After(Stay, LoadLevel);
    }

    private static void LoadLevel() => Scenes.Load(Scenes.Active.Name == Here ? There : Here);
}
