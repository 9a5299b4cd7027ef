namespace Kitchen.Stages.Wok;

/// <summary>The cooking clock. It stands still while the fire is out.</summary>
public sealed class StirFryTimeControl : Component
{
    public float targetTime { get; set; }
    public float currentTime { get; private set; }
    public bool isRunning { get; private set; }
    public bool isFireOn { get; set; }

    public void StartTimer() => (currentTime, isRunning) = (0, true);

    public void Resume() => isRunning = true;

    public void Pause() => isRunning = false;

    public void StopTimer() => isRunning = false;

    protected override void Update()
    {
        if (isRunning && isFireOn)
            currentTime += Time.Delta;
    }
}
