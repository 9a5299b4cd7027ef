namespace Tests;

public class ContentTests
{
    /// <summary>A node that a model lacks fails here, not before a child.</summary>
    [Fact]
    public void EveryTemplateAndEverySceneCanBeMade()
    {
        var broken = new List<string>();
        foreach (string name in Templates.Names)
            Try(name, () => Templates.Make(name)); // awake they may need their scene
        foreach (string name in Scenes.Names)
            Try($"scene \"{name}\"", () => Scenes.Load(name));
        Assert.True(broken.Count == 0, string.Join("\n", broken));

        void Try(string name, Action make)
        {
            try
            {
                using var play = new Playthrough();
                make();
                play.Step(3);
            }
            catch (Exception error)
            {
                broken.Add($"{name}: {error.Message}");
            }
        }
    }
}
