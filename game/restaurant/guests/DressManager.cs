using Kitchen.Foundation.Shared;

namespace Kitchen.Restaurant.Guests;

/// <summary>Each guest wears something else than the one before. Clothes move with the body.</summary>
public sealed class DressManager : Component
{
    private static readonly string[] _dressList = ["hat", "glasses", "scarf"];

    protected override void SwitchedOn() =>
        Cast.Wear(Object, _dressList[StaticManager.randomDress++ % _dressList.Length]);
}
