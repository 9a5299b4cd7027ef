namespace Kelvo.Zanbo;

/// <summary>Turns the related sounds down while one plays, and back up when it is over, however it ended.</summary>
public sealed class AudioRelationHanderDucking : IAudioRelationHandler
{
    private readonly List<AudioData> sources = [];
    private readonly List<Ducked> targets = [];
    private bool isAtWork;

    public float duckingVolume { get; set; } = 0.4f;
    public float fadeDuration { get; set; } = 0.5f; // seconds, down and up again

    private sealed class Ducked(AudioData data)
    {
        public readonly AudioData data = data;
        public readonly float fromVal = data.Volume; // that of its first time: it comes back to this one
        public float depth; // 1: at the ducking volume
    }

    public void Handle(AudioRelationship relationship, AudioData source, IReadOnlyList<AudioData> related)
    {
        if (!isAtWork)
            TimerSystem.FrameLoop(Step, this);
        isAtWork = true;
        sources.Add(source);
        source.Complete += () => sources.Remove(source);
        foreach (var data in related)
            if (data.IsLoaded && !targets.Exists(target => target.data == data))
                targets.Add(new(data));
    }

    private void Step()
    {
        sources.RemoveAll(static source => source.Disposed);
        targets.RemoveAll(static target => !target.data.IsLoaded);
        float goal = sources.Count > 0 ? 1 : 0,
            way = fadeDuration > 0 ? Time.Delta / fadeDuration : 1;
        foreach (var target in targets)
        {
            if (target.depth == goal)
                continue; // whoever changes the volume meanwhile has his way
            target.depth = Math.Clamp(target.depth + (goal == 1 ? way : -way), 0, 1);
            target.data.Volume = float.Lerp(target.fromVal, duckingVolume, target.depth);
        }
        if (goal == 1)
            return;
        targets.RemoveAll(static target => target.depth == 0);
        if (targets.Count > 0)
            return;
        isAtWork = false;
        TimerSystem.RemoveTimer(this);
    }
}
