namespace Kelvo.Zanbo;

/// <summary>Until the sound has played to its end or was stopped. One that never began or is gone keeps nobody waiting.</summary>
public sealed class WaitForAudioComplete : Wait
{
    private readonly AudioData _data;
    private bool _keepWaiting = true;

    public WaitForAudioComplete(AudioData data)
    {
        _data = data;
        data.Complete += () => _keepWaiting = false;
    }

    protected override bool IsOver => !_keepWaiting || _data.IsEmpty;
}

/// <summary>Until a slow loader has brought the clip, or nothing.</summary>
public sealed class WaitForAudioLoaded(AudioData data) : Wait
{
    protected override bool IsOver => data.IsLoaded || data.IsEmpty;
}

public sealed class WaitForAudioPreWarmDataLoaded(AudioPreWarmData data) : Wait
{
    protected override bool IsOver => !data.IsLoading;
}
