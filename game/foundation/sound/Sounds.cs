namespace Kitchen.Foundation.Sound;

/// <summary>What is heard everywhere. Sounds of one place stand there, by their keys in `sound/KEYS.md`.</summary>
public static class Sounds
{
    // seconds: until the same line makes sense again; until a fading sound is gone
    private const float Again = 5;
    private const float FadeTime = 0.4f;

    private static readonly PerGame<(string Line, float At)> last = new();

    /// <summary>A finger has touched something that answers.</summary>
    public static void Tap() => AudioManager.Play("audio/sfx/TY00_01", AudioPlayMode.Multiple);

    /// <summary>Soft as clay: nice, but nothing comes of it.</summary>
    public static void Wobble() => AudioManager.Play("audio/sfx/TY00_05", AudioPlayMode.Multiple);

    /// <summary>A finger takes what belongs to its work.</summary>
    public static void Take() => AudioManager.Play("audio/sfx/CJ04_02", AudioPlayMode.Multiple);

    /// <summary>A tray or a plate slides over the worktop.</summary>
    public static void Slide(float delay = -1) =>
        AudioManager.Play("audio/sfx/TY00_03", AudioPlayMode.Multiple, delay: delay);

    /// <summary>It has done its work and is put away.</summary>
    public static void PutAway() => AudioManager.Play("audio/sfx/TY00_06", AudioPlayMode.Multiple);

    /// <summary>A looped sound that lasts as long as something goes on: called each frame.</summary>
    public static void PlayWhile(this SoundSource sound, bool goesOn)
    {
        if (sound.IsPlaying == goesOn)
            return;
        if (goesOn)
            sound.Play();
        else
            sound.Stop();
    }

    /// <summary>It goes softly, and for good.</summary>
    public static void FadeOut(this SoundSource sound) =>
        Tweens.Value(sound.Volume, 0, FadeTime, now => sound.Volume = now, owner: sound).With(ended: sound.Stop);

    /// <summary>The work is done: what fried, boiled or ran grows quiet. The music plays on.</summary>
    public static void FadeOutWork()
    {
        foreach (var source in Scenes.Active.All<SoundSource>().Concat(Scenes.Kept.All<SoundSource>()))
            if (source is { Loop: true, IsPlaying: true, Clip.Kind: SoundKind.Effect })
                source.FadeOut();
    }

    /// <summary>Heard to its end, whatever place comes next.</summary>
    public static void PlayAcrossScenes(string key, string? name = null)
    {
        if (AudioManager.GetAudioClip(key) is not { } clip)
            return;
        clip.Name = key;
        var sound = SceneObject.Create(name ?? key);
        sound.Add(new SoundSource { Clip = clip }).Play(clip.Kind == SoundKind.Speech ? Engine.Sound.SpeechLeft : 0);
        sound.Add(new AudioControl { autoDestroy = true }).MarkAsCrossSceneAudio();
    }

    /// <summary>
    /// A line in the child's language, by its number. But for a `Restart` nobody talks while somebody speaks, nor says at
    /// once again what he has just said.
    /// </summary>
    public static void Say(string line, AudioPlayMode mode = AudioPlayMode.Normal, float delay = -1)
    {
        bool isNew = last.Value.Line != line || Time.Real - last.Value.At > Again;
        if (mode != AudioPlayMode.Restart && (Engine.Sound.IsSpeaking || !isNew))
            return;
        last.Value = (line, Time.Real);
        AudioManager.Play("audio/voice/$/" + line, mode, delay: delay);
    }
}
