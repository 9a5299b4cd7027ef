namespace Kitchen.Foundation.Sound;

/// <summary>What is heard everywhere, and all that is said. Other effects go through `AudioManager`, by their names in `Sfx`.</summary>
public static class Sounds
{
    // seconds
    private const float Again = 5; // until the same line makes sense again
    private const float JustAsked = 2; // so long it is fresh in a child's ear
    private const float FadeTime = 0.4f; // until a fading sound is gone

    private static readonly PerGame<(string Line, float At, bool IsAnswer)> last = new();

    /// <summary>A finger has touched something that answers.</summary>
    public static void Tap() => AudioManager.Play(Sfx.Tap, AudioPlayMode.Multiple);

    /// <summary>Soft as clay: nice, but nothing comes of it.</summary>
    public static void Wobble() => AudioManager.Play(Sfx.Wobble, AudioPlayMode.Multiple);

    /// <summary>
    /// What a finger has carried flies home, for it was no use there. A hand that only lay on it isn't told, nor one that was busy
    /// with the step before and never meant it.
    /// </summary>
    public static void GoesHome()
    {
        if (!Pointer.BeganAnew && (Pointer.WasLifted || !Pointer.WentUp))
            Wobble();
    }

    /// <summary>A finger takes what belongs to its work.</summary>
    public static void Take() => AudioManager.Play(Sfx.Take, AudioPlayMode.Multiple);

    /// <summary>A tray or a plate slides over the worktop.</summary>
    public static void Slide(float delay = -1) => AudioManager.Play(Sfx.SlidesIn, AudioPlayMode.Multiple, delay: delay);

    /// <summary>It has done its work and is put away.</summary>
    public static void PutAway() => AudioManager.Play(Sfx.SlidesOut, AudioPlayMode.Multiple);

    /// <summary>Food falls into its place, and hisses where that is hot.</summary>
    public static void Fall(bool isHot)
    {
        AudioManager.Play(Sfx.FoodLands, AudioPlayMode.Multiple);
        if (isHot)
            AudioManager.Play(Sfx.Hiss, AudioPlayMode.Multiple);
    }

    /// <summary>Of a line, as `AudioManager` takes it: "audio/voice/$/02014".</summary>
    public static string WholeKey(string line) => "audio/voice/$/" + line;

    /// <summary>Of an effect, for fields that hold no folder: "TY00_01". Clips are called so, too.</summary>
    public static string BareKey(string effect) => effect[(effect.LastIndexOf('/') + 1)..];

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

    /// <summary>What pours runs dry, it doesn't snap off. `key`: as `AudioManager` plays it.</summary>
    public static void FadeOut(string key)
    {
        if (AudioManager.Instance.Alive() is not { } manager)
            return;
        foreach (var sound in manager.Object.Children)
            if (sound.Name == key)
                sound.Get<SoundSource>()?.FadeOut();
    }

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
        ShowLine(key);
        var sound = SceneObject.Create(name ?? key);
        sound.Add(new SoundSource { Clip = clip }).Play(clip.Kind == SoundKind.Speech ? Engine.Sound.SpeechLeft : 0);
        sound.Add(new AudioControl { autoDestroy = true }).MarkAsCrossSceneAudio();
    }

    /// <summary>
    /// A line in the child's language, by its name in `Lines`, that somebody says of his own accord: not at once again what
    /// he has just said, and, but for a `Restart`, not while anybody speaks.
    /// </summary>
    public static void Say(string line, AudioPlayMode mode = AudioPlayMode.Normal, float delay = -1)
    {
        bool isNew = last.Value.Line != line || Time.Real - last.Value.At > Again;
        if (isNew || mode == AudioPlayMode.Restart)
            Speak(line, mode, delay);
    }

    /// <summary>
    /// What a finger hears that takes or presses something: each time, unless somebody still speaks or has asked for this very
    /// thing a moment ago.
    /// </summary>
    public static void Answer(string line)
    {
        var (said, at, isAnswer) = last.Value;
        if (said != line || isAnswer || Time.Real - at > JustAsked)
            Speak(line, AudioPlayMode.Normal, isAnswer: true);
    }

    /// <summary>Written at the lower edge of the screen, for builds that want it.</summary>
    internal static void ShowLine(string key)
    {
        if (key.StartsWith(WholeKey("")) && ZanboCfg.App.DisplayAudioSubtitles())
            Subtitles.Instance.ShowAudioSubtitles(BareKey(key).ToLowerInvariant());
    }

    private static void Speak(string line, AudioPlayMode mode, float delay = -1, bool isAnswer = false)
    {
        if (mode != AudioPlayMode.Restart && Engine.Sound.IsSpeaking)
            return;
        last.Value = (line, Time.Real, isAnswer);
        AudioManager.Play(WholeKey(line), mode, delay: delay);
    }
}
