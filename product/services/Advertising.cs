namespace Kelvo.Product
{
    /// <summary>Whether the game wants the native program's banner on the screen.</summary>
    public static class BannerAD
    {
        private static readonly PerGame<bool> isShown = new();

        public static bool IsShown => isShown.Value;

        public static void Show(ADPosition position)
        {
            isShown.Value = true;
            TikoAndroid.ShowAdView(position);
        }

        public static void Hide()
        {
            TikoAndroid.HideAdView();
            isShown.Value = false;
        }
    }

    /// <summary>Full-page advertisements at a change of scene. There are none; the welcome scene still reports to it.</summary>
    public sealed class ShowInsertAD
    {
        private static readonly PerGame<ShowInsertAD> instance = new(() => new());

        public static ShowInsertAD Instance => instance.Value;
        public bool isWelcomeEntry { get; set; }
    }

    /// <summary>The same after a time of play.</summary>
    public sealed class ShowNativeAD
    {
        private static readonly PerGame<ShowNativeAD> instance = new(() => new());

        public static ShowNativeAD Instance => instance.Value;

        public void DelayInvoke() { }

        public void ResetAgeAdTimeEndWel() { }
    }
}

namespace Kelvo.GoogleBannerLimit
{
    /// <summary>How far an object reaches around its middle, in units of a screen 768 high: a banner would push it down.</summary>
    public sealed class LimitLateUpdate : Component
    {
        public float ScreenX { get; set; }
        public float ScreenY { get; set; }
    }
}

/// <summary>A countdown to an advertisement that the welcome scene looks at. It never runs out.</summary>
public sealed class ShowNativeAD
{
    private static readonly PerGame<ShowNativeAD> instance = new(() => new());
    private static readonly PerGame<bool> locked = new(),
        alreadyShown = new();

    public static ShowNativeAD Instance => instance.Value;
    public static bool timerLock
    {
        get => locked.Value;
        set => locked.Value = value;
    }
    public static bool isAlreadyShowADinGameScene
    {
        get => alreadyShown.Value;
        set => alreadyShown.Value = value;
    }

    public void DelayInvokeAppodeal() { }
}
