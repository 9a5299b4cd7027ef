namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Something on its way from the disk, by another thread. A routine may wait for it.</summary>
public sealed class LoadRequest<T> : Wait
    where T : class
{
    private readonly Task<T?> task;

    internal LoadRequest(Func<T?> load)
    {
        task = Task.Run(() => Safely.Get(load));
        if (Game.Current.Options.IsVirtual)
            task.Wait(); // with a clock of its own a game can't tell how long it took
    }

    public bool IsDone => task.IsCompleted;

    /// <summary>Null until it is done, and if there is nothing.</summary>
    public T? Result => IsDone ? task.Result : null;

    protected override bool IsOver => IsDone;
}
