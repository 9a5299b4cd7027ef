namespace Kelvo.Zanbo;

/// <summary>Takes the related sounds to a volume for good, when one begins or when it is over.</summary>
public sealed class AudioRelationHandlerChangeVolume : IAudioRelationHandler
{
    /// <summary>Of the last change by any of these handlers; the next one finishes it at once.</summary>
    private static readonly PerGame<Tween[]?> currentTweens = new();

    public enum ChangeMode
    {
        ChangeWhilePlay = 0,
        ChangeWhileFinished = 1,
    }

    public ChangeMode mode { get; set; }
    public float targetVolume { get; set; }
    public float fadeDuration { get; set; } // seconds

    public void Handle(AudioRelationship relationship, AudioData source, IReadOnlyList<AudioData> related)
    {
        if (mode == ChangeMode.ChangeWhileFinished)
            source.Complete += () => ChangeVolume(related);
        else
            ChangeVolume(related);
    }

    private void ChangeVolume(IReadOnlyList<AudioData> targets)
    {
        foreach (var tween in currentTweens.Value ?? [])
            tween.Stop(complete: true);
        currentTweens.Value =
        [
            .. targets.Select(data =>
                Tweens.Value(data.Volume, targetVolume, fadeDuration, volume => data.Volume = volume)
            ),
        ];
    }
}
