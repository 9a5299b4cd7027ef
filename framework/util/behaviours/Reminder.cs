namespace Kelvo.Zanbo;

/// <summary>Shows something after a while, and again a while after somebody has hidden it.</summary>
public sealed class Reminder : Component
{
    private const float JustAfter = 0.001f; // a delay of 0 shows it, too

    private float _currentTime; // until it shows
    private bool _started;

    public required SceneObject targetObj { get; init; }
    public float InitDelay { get; set; } // seconds, for the first time
    public float ActivateDelay { get; set; } // after it was hidden; 0: it stays so

    public void StartReminder() => (_started, _currentTime) = (true, InitDelay + JustAfter);

    public void StopReminder() => (_started, targetObj.IsOn) = (false, false);

    public void Suppress() => (targetObj.IsOn, _currentTime) = (false, ActivateDelay);

    protected override void Created() => targetObj.IsOn = false;

    protected override void Update()
    {
        if (!_started || _currentTime <= 0)
            return;
        _currentTime -= Time.Delta;
        if (_currentTime <= 0)
            targetObj.IsOn = true;
    }
}
