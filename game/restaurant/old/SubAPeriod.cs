namespace Kitchen.Restaurant;

/// <summary>Something that ends after a while, with a last act of its own. The game's periods are <see cref="APeriod"/>.</summary>
public abstract class SubAPeriod : Component, IPressed
{
    private float life,
        delayTime;
    private bool isDelay;

    public Func<Routine>? _complete { get; set; }

    /// <summary>Seconds left.</summary>
    public float LifeTime
    {
        get => life;
        set => life = value;
    }
    public float DelayTime
    {
        get => delayTime;
        set => delayTime = value;
    }

    /// <summary>The delay is over.</summary>
    public bool IsDelay
    {
        get => isDelay;
        set => isDelay = value;
    }

    public abstract void Begin(string[] news);
    public abstract void Exit();

    protected override void Update()
    {
        life -= Time.Delta;
        if (life <= 0)
            Exit();
    }

    public virtual void OnPointerClick(Touch touch) { }

    void IPressed.Pressed(Touch touch) => OnPointerClick(touch);

    /// <summary>For heirs that run it instead of counting frames.</summary>
    public Routine StartStageCortinue()
    {
        yield return Wait.Seconds(delayTime);
        isDelay = true;
        yield return Wait.Seconds(life);
        Exit();
        if (_complete != null)
            yield return Run(_complete());
        Object.Destroy();
    }
}
