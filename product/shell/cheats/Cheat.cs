using Kitchen.Foundation.Interface;
using Kitchen.Foundation.Shared;
using Kitchen.Restaurant.Lesson;

namespace Kelvo.Product;

/// <summary>For developers only: elsewhere it goes at once. Backspace closes a window.</summary>
public sealed class Cheat : Component
{
    public void ClearPreferences() => Saved.Clear();

    public void GoldChange(int delta) => GlobalIns.store.ChangeMoney(delta);

    protected override void Created()
    {
        if (!BasicEntry.Ins.IsDebugBuild)
            Object.Destroy();
    }

    protected override void Update()
    {
        if (!Keys.WentDown(Key.Backspace) || TipsControl.Instance.Alive()?.IsEndAllGuideReadOnly() != true)
            return;
        if (WinBase.NumOpenWindows > 0)
            WinBase.CloseCurrent();
        else
            Log.Info("load scene");
    }
}

/// <summary>For developers only: a full purse, once.</summary>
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
