namespace Kitchen.Foundation.Interface;

/// <summary>A window of the game, such as the recipe book. The last one opened is the first to close.</summary>
public class WinBase : Component
{
    private static readonly PerGame<List<WinBase>> openStack = new(() => []);

    public bool IsOpen { get; private set; }

    public static int NumOpenWindows
    {
        get
        {
            CheckValidWins();
            return openStack.Value.Count;
        }
    }

    public virtual void Open()
    {
        CheckValidWins(); // who leaves by another way closes none
        IsOpen = true;
        openStack.Value.Add(this);
    }

    public virtual void Close()
    {
        IsOpen = false;
        CheckValidWins();
    }

    public static void CloseCurrent()
    {
        CheckValidWins();
        if (openStack.Value is [.., var last])
            last.Close();
    }

    /// <summary>Forgets closed windows and those that are gone.</summary>
    public static void CheckValidWins() => openStack.Value.RemoveAll(window => window.IsDestroyed || !window.IsOpen);
}
