using Kelvo.Product;

namespace Kelvo.Vigilo;

/// <summary>Lets its object ask for a full page. In the game `SceneADInitializer` asks.</summary>
public sealed class GameManagerEntery : Component
{
    public float delayTime { get; set; }

    protected override void Created() => Object.Add(new ShowInsertADEntry { delayTime = delayTime });
}
