using Kitchen.Foundation.Shared;

namespace Kelvo.Product;

/// <summary>For developers only: a full purse, once. In the game coins come from guests.</summary>
public sealed class CheatInfiniteMoney : Component
{
    private const int Enough = 5000;

    protected override void FirstFrame()
    {
        if (BasicEntry.Ins.IsDebugBuild && GlobalIns.store.ChangeMoney(0) < Enough)
            GlobalIns.store.ChangeMoney(Enough - GlobalIns.store.ChangeMoney(0));
        Destroy();
    }
}
