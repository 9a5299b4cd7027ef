using Kitchen.Restaurant.Guests;

namespace Kelvo.Product;

/// <summary>On a page for parents: the guests wait while it is open. The game has no such page.</summary>
public sealed class ParentCenterRest : Component
{
    protected override void FirstFrame() => NpcRule.Instance.Alive()?.StopPosition();

    protected override void Destroyed()
    {
        Engine.Time.Scale = 1;
        if (NpcRule.Instance.Alive() is { IsInDining: true } guests)
            guests.InitialPosition();
    }
}
