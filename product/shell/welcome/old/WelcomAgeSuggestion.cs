namespace Kelvo.Product;

/// <summary>
/// A notice for whom the game is. It takes itself away: the shop says it already, and the game shows none.
/// </summary>
public sealed class WelcomAgeSuggestion : Component
{
    protected override void Created() => Object.Destroy();
}
