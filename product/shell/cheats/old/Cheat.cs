using Kitchen.Foundation.Interface;
using Kitchen.Foundation.Shared;
using Kitchen.Restaurant.Lesson;

namespace Kelvo.Product;

/// <summary>
/// For developers only: elsewhere it goes at once. Backspace closes a window. In the game Escape does, by the
/// `GoogleChannelBack`.
/// </summary>
public sealed class Cheat : Component
{
    public void ClearPreferences()
    {
        if (BasicEntry.Ins.IsDebugBuild)
            Saved.Clear();
    }

    public void GoldChange(int delta)
    {
        if (BasicEntry.Ins.IsDebugBuild)
            GlobalIns.store.ChangeMoney(delta);
    }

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
