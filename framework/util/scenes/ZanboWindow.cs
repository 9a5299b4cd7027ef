/*
 * Takes a panel through opening and closing: first an event that listeners may cancel, then the
 * new state, the animation and the event for its end. Subclasses replace the two Play methods and
 * report the end through `complete`. WindowSystem keeps an order of windows, but Open and Close
 * neither add to it nor remove from it; that is up to the caller.
 */
namespace Kelvo.Zanbo;

/// <summary>A panel over the scene. It opens and closes with an animation of its own.</summary>
public abstract class ZanboWindow : Component
{
    public event EventHandler<CancelableEventArgs>? OnOpen;
    public event EventHandler? OnOpenComplete;
    public event EventHandler<CancelableEventArgs>? OnClose;
    public event EventHandler? OnCloseComplete;

    /// <summary>Changes when the animation begins.</summary>
    public bool IsOpen { get; protected set; }

    public void Open()
    {
        if (IsOpen)
            return;
        WindowSystem.Ins.CheckWindowsValidity();
        if (IsCanceled(OnOpen))
            return;
        // Set before the animation, so a second Open meanwhile does nothing, while Close already
        // works.
        IsOpen = true;
        Object.IsOn = true;
        PlayOpenAnimation(() => OnOpenComplete?.Invoke(this, EventArgs.Empty));
    }

    public void Close()
    {
        if (!IsOpen || IsCanceled(OnClose))
            return;
        IsOpen = false;
        // The object stays on during the animation and for the listeners of OnCloseComplete; if
        // one of them calls Open, it remains on.
        PlayCloseAnimation(() =>
        {
            OnCloseComplete?.Invoke(this, EventArgs.Empty);
            Object.IsOn = IsOpen; // it may have been opened again meanwhile
        });
    }

    /// <summary>
    /// An override must call `complete`, or OnOpenComplete is never raised.
    /// </summary>
    protected virtual void PlayOpenAnimation(Action complete) => complete();

    /// <summary>
    /// Without the call to `complete` the window's object stays switched on.
    /// </summary>
    protected virtual void PlayCloseAnimation(Action complete) => complete();

    private bool IsCanceled(EventHandler<CancelableEventArgs>? listeners)
    {
        // The listeners share one object, so the last to set Canceled decides; without listeners
        // nothing is canceled.
        var args = new CancelableEventArgs();
        listeners?.Invoke(this, args);
        return args.Canceled;
    }
}

/// <summary>Windows from bottom to top, as far as somebody lists them here.</summary>
public sealed class WindowSystem : LazyEasyAccess<WindowSystem>
{
    private readonly List<ZanboWindow> windowStack = [];

    public IReadOnlyList<ZanboWindow> WindowStack => windowStack;
    public ZanboWindow? TopWindow => windowStack.LastOrDefault();

    public bool HasWindow(ZanboWindow window) => windowStack.Contains(window);

    public void RemoveFromStack(ZanboWindow window) => windowStack.Remove(window);

    public void AddToStack(ZanboWindow window)
    {
        // Taken out first, so a window is listed once and moves to the top: adding A to A, B gives
        // B, A.
        windowStack.Remove(window);
        windowStack.Add(window);
    }

    public void CloseAll()
    {
        // Goes from the top down over a copy, since a listener may change the stack while its
        // window closes. A window that cancels stays open.
        foreach (var window in windowStack.ToArray().Reverse())
            window.Close();
    }

    /// <summary>
    /// Expects each listed window to be open and active, and only logs otherwise. Open calls this
    /// before it sets IsOpen, so a window listed before its own Open is reported too.
    /// </summary>
    public void CheckWindowsValidity()
    {
        foreach (var window in windowStack)
            if (!window.IsOpen || !window.Object.IsActive)
                Log.Error($"window:{window.GetType().FullName}is wrongly closed, please check!.");
    }
}
