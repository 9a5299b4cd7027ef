namespace Kelvo.Product;

/// <summary>A notice for whom the game is. The shop says it already, so it takes itself away.</summary>
public sealed class WelcomAgeSuggestion : Component
{
    protected override void Created() => Object.Destroy();
}
