namespace Kelvo.Product;

/// <summary>Whether the game wants the native program's banner on the screen, and where.</summary>
public static class BannerAD
{
    private static readonly PerGame<State> state = new(() => new());

    private sealed class State
    {
        public bool IsShown,
            IsSuppressed;
        public ADPosition lastPosition;
    }

    /// <summary>What the game wants; there may be no banner to show.</summary>
    public static bool IsShown => state.Value.IsShown;
    public static bool IsSuppressed => state.Value.IsSuppressed;

    public static void Show(ADPosition position) => Show(position, changeFlag: true);

    public static void Show(ADPosition position, bool changeFlag)
    {
        var now = state.Value;
        now.lastPosition = position;
        now.IsShown |= changeFlag;
        if (now.IsSuppressed)
        {
            Log.Info("[BannerAD]:Show being suppressed");
            return;
        }
        NativeEntry.Ins.ShowAdView(position);
        Log.Info("[BannerAD]:Shown");
    }

    public static void Hide() => Hide(changeFlag: true);

    public static void Hide(bool changeFlag)
    {
        NativeEntry.Ins.HideAdView();
        Log.Info("[BannerAD]:Hidden");
        state.Value.IsShown &= !changeFlag;
    }

    /// <summary>What is asked for meanwhile comes when the banner is free again. One that is on the screen stays.</summary>
    public static void SuppressADFromShowing(bool enable)
    {
        var now = state.Value;
        now.IsSuppressed = enable;
        if (enable)
            return;
        Log.Info("[BannerAD]:Releasing suppress");
        if (now.IsShown)
            Show(now.lastPosition, changeFlag: false);
        else
            Hide(changeFlag: false);
    }
}
