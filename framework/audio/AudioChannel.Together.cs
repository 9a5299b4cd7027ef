/*
 * Starts sequences, sounds with a beat and multi-track music, each on a scene object made for the
 * call: a component is added, given its data through SetData, and returned for the caller to
 * steer. The overloads that take keys only build AudioPlayOptions and pass them on.
 */
namespace Kelvo.Zanbo;

/// <summary>Sounds one after the other, in step, or with a beat to act on.</summary>
public sealed partial class AudioChannel
{
    /// <summary>
    /// Only the key is set: DefaultPlayMode isn't passed on here, as it is in PlayWithTempo.
    /// </summary>
    public AudioSequence PlaySequence(params IEnumerable<string> keys) =>
        PlaySequence([.. keys.Select(key => new AudioPlayOptions { Key = key })]);

    public AudioSequence PlaySequence(List<AudioPlayOptions> optionsList)
    {
        var sequence = SceneObject.Create(nameof(AudioSequence)).Add(new AudioSequence { AutoDispose = true });
        sequence.SetData(this, optionsList);
        return sequence;
    }

    public AudioTempo PlayWithTempo(
        string key,
        float bpm,
        Action<int>? onTempo,
        int meterType = 4,
        AudioTempo.TriggerMode triggerMode = AudioTempo.TriggerMode.EveryBar
    ) =>
        PlayWithTempo(
            new AudioPlayOptions { Key = key, PlayMode = DefaultPlayMode },
            bpm,
            onTempo,
            meterType,
            triggerMode
        );

    public AudioTempo PlayWithTempo(
        AudioPlayOptions options,
        float bpm,
        Action<int>? onTempo,
        int meterType = 4,
        AudioTempo.TriggerMode triggerMode = AudioTempo.TriggerMode.EveryBar
    )
    {
        AudioTempo.Check(bpm, meterType); // before anything sounds
        // A refused play answers AudioData.Empty, and the tempo is made and returned all the same.
        var data = Play(options);
        var tempo = SceneObject.Create(nameof(AudioTempo)).Add<AudioTempo>();
        tempo.SetData(data, bpm, meterType, triggerMode);
        // A null onTempo adds no handler.
        tempo.OnTempo += onTempo;
        return tempo;
    }

    /// <summary>
    /// Makes each track loop; the overload with a list leaves Loop to the options given.
    /// </summary>
    public MultiTrackAudio StartMultiTrack(IEnumerable<string> keys, MultiTrackAudioOptions? options = null) =>
        StartMultiTrack([.. keys.Select(key => new AudioPlayOptions { Key = key, Loop = true })], options);

    public MultiTrackAudio StartMultiTrack(List<AudioPlayOptions> optionsList, MultiTrackAudioOptions? options = null)
    {
        var music = SceneObject.Create(nameof(MultiTrackAudio)).Add<MultiTrackAudio>();
        music.SetData(this, optionsList, options);
        return music;
    }
}
