/// <summary>A countdown to an advertisement that the welcome scene looks at. It never runs out.</summary>
public sealed class ShowNativeAD
{
    private static readonly PerGame<ShowNativeAD> instance = new(() => new());
    private static readonly PerGame<bool> locked = new(), alreadyShown = new();

    public static ShowNativeAD Instance => instance.Value;
    public static bool timerLock { get => locked.Value; set => locked.Value = value; }
    public static bool isAlreadyShowADinGameScene { get => alreadyShown.Value; set => alreadyShown.Value = value; }
    public void DelayInvokeAppodeal() { }
}
