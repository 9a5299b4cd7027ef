namespace Kitchen.Restaurant;

/// <summary>Something that lasts a while and then ends by itself. Until it is gone or off, `Exit` comes again each frame.</summary>
public abstract class APeriod : Component
{
    private float life;

    /// <summary>Seconds left.</summary>
    public float LifeTime
    {
        get => life;
        set => life = value;
    }
    public float delayTime { get; init; }

    protected Action? _complete { get; set; }

    public abstract void Begin(string[] news);
    public abstract void Exit();

    protected override void Update()
    {
        life -= Time.Delta;
        if (life <= 0)
            Exit();
    }
}

/// <summary>The same for what can be tapped.</summary>
public abstract class IAPeriod : APeriod, IPressed
{
    public bool isInvoke { get; protected set; } // it has ended

    void IPressed.Pressed(Touch touch) => OnPointerClick(touch);

    public abstract void OnPointerClick(Touch touch);
}
