namespace Kelvo.Zanbo;

public enum SimpleTimerMode
{
    Timeout = 0, // once
    Interval = 1, // once for each period
    FrameLoop = 2, // every frame
    FixedFrameLoop = 3, // every fixed step
}

/// <summary>A clock that its owner moves on, frame by frame.</summary>
public sealed class SimpleTimer(SimpleTimerMode mode = SimpleTimerMode.Timeout)
{
    private float currentTime;

    /// <summary>With the number of triggers so far.</summary>
    public event Action<int>? OnTrigger;

    public bool IsRunning { get; private set; }
    public float Time { get; private set; }
    public int TriggerTimes { get; private set; }
    public SimpleTimerMode Mode => mode;

    /// <summary>Has run out, not just been stopped.</summary>
    public bool Completed => Mode == SimpleTimerMode.Timeout && !IsRunning && Time != 0 && currentTime == Time;
    public float Progress => Time == 0 ? 0 : currentTime / Time;

    public void Start(float seconds)
    {
        if (IsRunning)
            throw new InvalidOperationException("SimpleTimer is already running");
        currentTime = 0;
        IsRunning = true;
        Time = Math.Abs(seconds);
    }

    public void Stop(bool resetData = false)
    {
        IsRunning = false;
        if (!resetData)
            return;
        currentTime = Time = 0;
        TriggerTimes = 0;
    }

    public void Reset() => Stop(resetData: true);

    public void Update() => Update(Engine.Time.Delta);

    public void Update(float seconds)
    {
        if (!IsRunning || Mode == SimpleTimerMode.FixedFrameLoop)
            return;
        if (Mode == SimpleTimerMode.FrameLoop || Time == 0)
        {
            Trigger();
            if (Mode == SimpleTimerMode.Timeout)
                IsRunning = false;
            return;
        }
        currentTime += seconds;
        if (currentTime < Time)
            return;
        if (Mode == SimpleTimerMode.Interval)
        {
            CatchUp();
            return;
        }
        Trigger();
        IsRunning = false;
        currentTime = Time;
    }

    /// <summary>Fires whether it runs or not.</summary>
    public void FixedUpdate()
    {
        if (Mode == SimpleTimerMode.FixedFrameLoop)
            Trigger();
    }

    /// <summary>Once for each period that a long frame has covered. Whoever starts it anew meanwhile finds it so.</summary>
    private void CatchUp()
    {
        while (IsRunning && Time > 0 && currentTime >= Time)
        {
            Trigger();
            if (currentTime >= Time)
                currentTime -= Time;
        }
    }

    private void Trigger()
    {
        TriggerTimes++;
        try
        {
            OnTrigger?.Invoke(TriggerTimes);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}

/// <summary>Holds a timer on an object; somebody else moves it on.</summary>
public sealed class SimpleTimerMono : Component
{
    public SimpleTimer Core { get; set; } = new();
}
