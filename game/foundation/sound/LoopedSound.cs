namespace Kitchen.Foundation.Sound;

/// <summary>
/// A sound that goes on and on while a step has reason for it. `using` ends it with the step, also when the child leaves in
/// the middle.
/// </summary>
public sealed class LoopedSound(string key) : IDisposable
{
    public bool IsHeard
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                AudioManager.Play(key, AudioPlayMode.Multiple, loop: true);
            else
                AudioManager.Stop(key);
        }
    }

    public void Dispose() => IsHeard = false;
}
