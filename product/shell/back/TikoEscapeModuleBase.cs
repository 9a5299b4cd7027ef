namespace Kelvo.Product;

/// <summary>What the back key does. Others may put handlers in front of it, for as long as they live.</summary>
public abstract class TikoEscapeModuleBase : Component
{
    private const float CleanUpTime = 10; // seconds

    private sealed record TikoEscapeExtraObject(object? Ref, Delegate OnEscape)
    {
        public bool IsDead => Ref is null or Living { IsDestroyed: true };
    }

    private readonly List<TikoEscapeExtraObject> extraObjs = [];

    public new bool IsActive { get; set; }

    public void InitEscape() => IsActive = true;

    /// <summary>Called at every press, as long as `owner` lives.</summary>
    public void AddExtraEscape(object owner, Action handler) => extraObjs.Add(new(owner, handler));

    /// <summary>The same; true ends the press there.</summary>
    public void AddExtraEscapeWithInterupt(object owner, Func<bool> handler) => extraObjs.Add(new(owner, handler));

    public void RemoveExtraEscape(object owner) => extraObjs.RemoveAll(extra => ReferenceEquals(extra.Ref, owner));

    public void RemoveExtraEscape(object owner, Delegate handler) =>
        extraObjs.RemoveAll(extra => ReferenceEquals(extra.Ref, owner) && ReferenceEquals(extra.OnEscape, handler));

    public abstract void OnEscapeClick();

    protected virtual void Init() { }

    protected override void FirstFrame()
    {
        Init();
        TimerSystem.Interval(CleanUpTime, _ => ClearDeadObjs(), this);
    }

    protected override void Update()
    {
        if (!Keys.WentDown(Key.Escape))
            return;
        Log.Info("Android Escape Handling!!!");
        EscapeHandler();
    }

    protected override void Destroyed() => Log.Info("Android Escape Destroying!!!");

    private void ClearDeadObjs() => extraObjs.RemoveAll(extra => extra.IsDead);

    /// <summary>The newest handler first, then the module itself.</summary>
    private void EscapeHandler()
    {
        if (!IsActive)
            return;
        ClearDeadObjs();
        for (int i = extraObjs.Count - 1; i >= 0; i--)
        {
            if (i >= extraObjs.Count)
                continue; // others may have gone meanwhile
            var handler = extraObjs[i].OnEscape; // it may take itself out
            try
            {
                if (handler is Func<bool> stops && stops())
                    return;
                (handler as Action)?.Invoke();
            }
            catch (Exception error)
            {
                Log.Error(error.ToString());
            }
        }
        OnEscapeClick();
    }
}
