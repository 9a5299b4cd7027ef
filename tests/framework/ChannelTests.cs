/*
 * Tests audio channels: which sounds may play together, how they fade, pause and end, and what
 * becomes of them when the scene or the device changes. Clips come from a Loader that makes
 * silence of a chosen length, and Create puts it behind a channel named "test". Playing a key
 * gives an AudioData, which the tests steer and watch while a Playthrough moves the time on.
 * Channels, relationships and the pool are reached through the static AudioMaster, so a test
 * starts its Playthrough before it touches them. AudioData.Empty stands for a sound that was
 * refused or not found.
 */
namespace Kelvo.Zanbo.Tests;

public class ChannelTests
{
    /// <summary>Clips of 1 s, unless the key says otherwise; none for "none".</summary>
    internal sealed class Loader : IAudioLoader
    {
        public Action? Arrive { get; private set; } // makes it a slow one
        public bool IsAsyncLoader { get; init; }

        /// <summary>
        /// The length in samples is the rate times the seconds: 10 s for keys starting with "long",
        /// 0.04 s for "tick" and 1 s for the rest. The samples stay zero, as the tests look at
        /// state and not at sound.
        /// </summary>
        public SoundClip? Load(string key) =>
            key == "none"
                ? null
                : new(
                    key,
                    new Samples(
                        new float[
                            (int)(
                                Samples.Rate
                                * (
                                    key.StartsWith("long") ? 10
                                    : key == "tick" ? 0.04f
                                    : 1
                                )
                            )
                        ],
                        1
                    )
                );

        public SoundClip? Load(string key, string? lang) => Load(key);

        /// <summary>
        /// The answer is put aside and not given, so the clip arrives when the test calls Arrive.
        /// Another request replaces the one that waits, so Arrive has to be called before the next
        /// sound is asked for.
        /// </summary>
        public void Load(string key, Action<SoundClip?> onComplete) => Arrive = () => onComplete(Load(key));

        public void Load(string key, string? lang, Action<SoundClip?> onComplete) => Load(key, onComplete);
    }

    /// <summary>
    /// The name is fixed, so a test can create this channel once; a second call throws while the
    /// first channel exists.
    /// </summary>
    private static AudioChannel Create(AudioPlayMode mode = AudioPlayMode.Multiple, bool isAsync = false) =>
        AudioMaster.Create("test", new Loader { IsAsyncLoader = isAsync }, mode);

    /// <summary>Keys played one after the other, and which of them are heard in the end.</summary>
    [Theory]
    [InlineData(AudioPlayMode.IgnoreFromAny, "a b a", "a")]
    [InlineData(AudioPlayMode.IgnoreFromSameKey, "a a", "a")]
    [InlineData(AudioPlayMode.IgnoreFromSameKey, "a b", "b")]
    [InlineData(AudioPlayMode.Interrupt, "a a b", "b")]
    [InlineData(AudioPlayMode.Priority, "a5 b5", "a5")]
    [InlineData(AudioPlayMode.Priority, "a5 b6 c4", "c4")]
    [InlineData(AudioPlayMode.Multiple, "a a b", "a a b")]
    [InlineData(AudioPlayMode.MultipleIgnoreSameKey, "a a b", "a b")]
    [InlineData((AudioPlayMode)6, "a", "")]
    public void TheModeDecidesWhoIsHeard(AudioPlayMode mode, string played, string heard)
    {
        using var play = new Playthrough();
        var channel = Create();
        foreach (string key in played.Split(' '))
        {
            // A digit behind the letter is the priority, and the lower number wins. After "a5",
            // "b6" is refused and "c4" takes its place; an equal "b5" is refused too. A mode that
            // doesn't exist, such as 6, plays nothing.
            var data = channel.Play(
                new AudioPlayOptions
                {
                    Key = key,
                    PlayMode = mode,
                    Priority = key.Length > 1 ? key[1] - '0' : 0,
                }
            );
            // A refused sound comes back empty and isn't in the channel's list; an accepted one is
            // in it at once.
            Assert.Equal(data.IsEmpty, !channel.AudioDataList.Contains(data));
            play.Step();
        }
        Assert.Equal(heard, string.Join(' ', channel.AudioDataList.Select(data => data.Key)));
    }

    [Theory]
    [InlineData(AudioMaxNumPlayStrategy.StopOldest, "b a a")]
    [InlineData(AudioMaxNumPlayStrategy.PreventNewest, "a b a")]
    public void TooManyOfOneKind(AudioMaxNumPlayStrategy strategy, string heard)
    {
        using var play = new Playthrough();
        var channel = Create();
        // The limit of two counts per key, so "b" doesn't matter. At the third "a" StopOldest
        // drops the first one, leaving "b a a", while PreventNewest refuses the new one and leaves
        // "a b a".
        foreach (string key in (string[])["a", "b", "a", "a"])
            channel.Play(
                new AudioPlayOptions
                {
                    Key = key,
                    PlayMode = AudioPlayMode.Multiple,
                    MaxNumAllowed = 2,
                    MaxNumPlayStrategy = strategy,
                }
            );
        Assert.Equal(heard, string.Join(' ', channel.AudioDataList.Select(data => data.Key)));
    }

    [Fact]
    public void AFailingListenerHearsTheEndOnce()
    {
        var play = new Playthrough();
        int times = 0;
        // The counter goes up before the exception is thrown, so a second call would show even
        // though the listener fails each time.
        Create().Play("a").Complete += () => throw new InvalidOperationException($"end {++times}");
        play.Wait(2);
        Assert.Equal(1, times);
        // The failure is kept until the Playthrough is disposed and comes out there. That is why
        // this test disposes it by hand inside the assertion, without a using.
        Assert.Throws<InvalidOperationException>(play.Dispose);
    }

    /// <summary>What is done to a sound of 1 s after half a second, and when it tells that it is over.</summary>
    [Theory]
    [InlineData("nothing", 1)]
    [InlineData("stop", 0.5f)]
    [InlineData("stop silently", -1)]
    [InlineData("pause", 2)] // for a second
    [InlineData("scene", -1)]
    [InlineData("scene, kept", 1)]
    public void ASoundTellsItsEnd(string what, float end)
    {
        Scenes.Add("test silence", 92, _ => { });
        using var play = new Playthrough();
        var channel = Create();
        var data = channel.Play("a");
        // Stays -1 if Complete isn't called, as for a silent stop or a sound that goes with its
        // scene.
        float told = -1;
        data.Complete += () => told = Time.Real;
        var waiting = play.Run(Wait(data));

        play.Wait(0.5f);
        // The mark has to be set before the scene is loaded, as the change disposes the sounds
        // that don't carry it.
        if (what.EndsWith("kept"))
            data.MarkAsCrossSceneAudio();
        if (what.StartsWith("scene"))
            Scenes.Load("test silence");
        if (what.StartsWith("stop"))
            data.Stop(callComplete: what == "stop");
        if (what == "pause")
        {
            // The sound has played for 0.5 s and rests for 1 s, so the other half ends at 2 s.
            data.Pause();
            play.Wait(1);
            Assert.Equal((false, true), (data.IsPlaying, data.IsLoaded));
            data.UnPause();
        }
        play.Wait(1);
        Assert.InRange(told, end - 0.05f, end + 0.05f);
        Assert.Empty(channel.AudioDataList);
        // Whoever waits for the sound is let go in each case, even in those where Complete isn't
        // called.
        Assert.True(data.Disposed && waiting.HasEnded);

        static Routine Wait(AudioData data)
        {
            yield return data.WaitForComplete();
        }
    }

    [Fact]
    public void NobodyWaitsForASoundThatNeverBegan()
    {
        using var play = new Playthrough();
        var channel = Create();
        Assert.Same(AudioData.Empty, channel.Play("none"));
        // The clip lasts 0.04 s, and its data is already disposed when Play returns.
        Assert.True(channel.Play("tick").Disposed); // too short to hear
        var waiting = play.Run(Wait());
        play.Step(3);
        Assert.True(waiting.HasEnded);
        // The empty sound can be used like a real one: its volume reads -1, and Stop can be called
        // and gives back something that isn't playing.
        Assert.Equal((-1, false), (AudioData.Empty.Volume, AudioData.Empty.Stop().IsPlaying));

        static Routine Wait()
        {
            yield return AudioData.Empty.WaitForComplete();
        }
    }

    [Fact]
    public void SoundsSwellAndDieAway()
    {
        // Long frames keep a test of about ten seconds short, but a fade moves in steps of a tenth
        // of a second.
        using var play = new Playthrough { FrameTime = 0.1f };
        var channel = Create();
        var data = channel.Play(
            new AudioPlayOptions
            {
                Key = "long",
                PlayMode = AudioPlayMode.Multiple,
                Delay = 0.05f,
                FadeOptions = new(inTime: 1, outTime: 2, fadeInVolume: 0.8f),
            }
        );
        play.Wait(0.5f);
        // Halfway through the fade of 1 s towards 0.8 the volume is 0.4.
        Assert.Equal(0.4f, data.Volume, 0.01f);
        play.Wait(1);
        Assert.Equal(0.8f, data.Volume, 0.01f);
        play.Wait(7.5f); // 9 s: a second before the end
        // The fade out takes the last 2 s of the clip. With one second left, half of 0.8 remains,
        // about 0.4; the range allows for the long frames.
        Assert.InRange(data.Volume, 0.35f, 0.5f);

        data = channel.Play(
            new AudioPlayOptions
            {
                Key = "long",
                PlayMode = AudioPlayMode.Multiple,
                FadeOptions = new(outTime: 1),
            }
        );
        // With an outTime, Stop begins a fade of 1 s and doesn't end the sound at once. After 0.5
        // s it still plays at half volume, and after 1.2 s it is disposed.
        data.Stop();
        play.Wait(0.5f);
        Assert.Equal((true, 0.5f), (data.IsPlaying, MathF.Round(data.Volume, 1)));
        play.Wait(0.7f);
        Assert.True(data.Disposed);
    }

    [Fact]
    public void ASoundCanBeCalledBackWhileItDiesAway()
    {
        using var play = new Playthrough();
        var data = Create()
            .Play(
                new AudioPlayOptions
                {
                    Key = "long",
                    PlayMode = AudioPlayMode.Multiple,
                    FadeOptions = new(outTime: 1),
                }
            );
        data.Pause();
        play.Wait(0.5f);
        // This comes in the middle of the fade that Pause began. The check follows 1.5 s after
        // Pause, so a fade that had gone on would have silenced the sound by then.
        data.UnPause();
        play.Wait(1);
        Assert.Equal((true, 1), (data.IsPlaying, data.Volume));
    }

    [Fact]
    public void ASoundPausedBeforeItBeginsIsntOver()
    {
        using var play = new Playthrough();
        var data = Create()
            .Play(
                new AudioPlayOptions
                {
                    Key = "a",
                    PlayMode = AudioPlayMode.Multiple,
                    Delay = 0.5f,
                }
            );
        data.Pause();
        // The sound would have begun after 0.5 s. Not playing at that time must not be taken for
        // having ended, or it would be disposed before UnPause.
        play.Wait(1);
        Assert.True(data.IsLoaded);
        data.UnPause();
        // 0.7 s is enough for a whole delay of 0.5 s to pass again, and too short for the clip of
        // 1 s to end after it.
        play.Wait(0.7f);
        Assert.True(data.IsPlaying);
    }

    [Fact]
    public void AChannelTurnsAllItsSoundsDown()
    {
        using var play = new Playthrough();
        var channel = Create();
        var first = channel.Play("a");
        channel.Volume = 0.5f;
        channel.Mute = true;
        // Played after the channel was turned down and muted, this one has to take over both
        // settings; the first one has to follow them while it plays.
        var second = channel.Play("b");
        Assert.Equal((0.5f, 0.5f, true, true), (first.Volume, second.Volume, first.Mute, second.Mute));
        // Volumes above 1 are cut to 1, for the channel and for its sounds.
        channel.Volume = 1.5f;
        Assert.Equal((1, 1), (channel.Volume, first.Volume));
        // The name "test" is taken until Destroy, which also disposes the sounds of the channel.
        Assert.Throws<ArgumentException>(() => Create());

        AudioMaster.Destroy("test");
        Assert.True(first.Disposed && second.Disposed && !AudioMaster.HasChannel("test"));
    }

    [Fact]
    public void ASlowLoaderAnswersLater()
    {
        using var play = new Playthrough();
        var channel = Create(isAsync: true);
        var loader = (Loader)channel.AudioLoader!;
        AudioData? answer = null;
        channel.Play("a", data => answer = data);
        Assert.Null(answer);
        loader.Arrive!();
        Assert.True(answer!.IsPlaying);

        // Until the loader answers, the sound is neither loaded nor disposed. The answer here is
        // null, and that disposes it.
        var missing = channel.Play("none");
        Assert.False(missing.IsLoaded || missing.Disposed);
        loader.Arrive();
        Assert.True(missing.Disposed);
    }

    [Fact]
    public void SoundsGoOnWhenTheDeviceChanges()
    {
        using var play = new Playthrough();
        var channel = Create();
        // Three states meet the change of device: a sound that plays, one that is paused and one
        // whose delay of 0.8 s isn't over.
        AudioData heard = channel.Play("a"),
            paused = channel.Play("a"),
            late = channel.Play(
                new AudioPlayOptions
                {
                    Key = "a",
                    PlayMode = AudioPlayMode.Multiple,
                    Delay = 0.8f,
                }
            );
        play.Wait(0.5f);
        paused.Pause();
        Sound.TellOfDevice();
        play.Wait(0.1f);
        Assert.Equal((true, true, true), (heard.IsPlaying, paused.IsPlaying, late.IsPlaying));
        // The first two go on from 0.5 s and stand at 0.6 after another 0.1 s, the paused one
        // included. The late one starts at the change and not at 0.8 s, so it stands at 0.1.
        Assert.Equal(
            [0.6f, 0.6f, 0.1f],
            new[] { heard, paused, late }.Select(data => MathF.Round(data.Source!.Position, 1))
        );
    }

    [Fact]
    public void ASoundsObjectPlaysTheNextOne()
    {
        Scenes.Add("test silence", 92, _ => { });
        using var play = new Playthrough();
        // The pool is replaced before the first sound is played, so the sources in this test come
        // out of the new one.
        AudioMaster.Pool = new(crossScenePool: false);
        var channel = Create();
        var first = channel.Play(
            new AudioPlayOptions
            {
                Key = "long",
                PlayMode = AudioPlayMode.Multiple,
                FadeOptions = new(outTime: 1),
            }
        );
        var source = first.Source!;
        first.Stop();
        play.Wait(0.5f);
        first.DisposeAudio(); // while it still dies away

        var second = channel.Play("long");
        play.Wait(1);
        // The second sound gets the source of the first, whose fade had half a second to go. Full
        // volume after a second shows that the old fade no longer reaches the source.
        Assert.Equal((source, true, 1), (second.Source, second.IsPlaying, second.Volume));

        second.DisposeAudio();
        var third = channel.Play("long");
        // Puts a free source in the pool beside the one in use, so the scene change meets both
        // kinds. A later sound that got this one from the old scene couldn't play.
        channel.Play("long").DisposeAudio();
        Scenes.Load("test silence");
        play.Step();
        Assert.True(third.Disposed);
        Assert.True(channel.Play("long").IsPlaying); // nothing of the old scene waits in the pool
    }

    [Fact]
    public void AClipFetchedAheadPlaysAgainAndAgain()
    {
        using var play = new Playthrough();
        var channel = Create();
        var ready = AudioMaster.LoadAudio("a", channel.AudioLoader);
        // The first play uses the source that was prepared with the clip. That one is busy at the
        // second play, which therefore needs a source of its own.
        AudioData first = channel.Play(ready),
            second = channel.Play(ready);
        Assert.Same(ready.Source, first.Source);
        Assert.NotSame(first.Source, second.Source);
        Assert.True(first.IsPlaying && second.IsPlaying);
        Assert.Same(AudioData.Empty, channel.Play(AudioMaster.LoadAudio("none", channel.AudioLoader)));
    }

    private sealed class Listener : IAudioRelationHandler
    {
        public List<string> Lines { get; } = [];

        /// <summary>
        /// Writes one line per call, so the number of lines tells how often a start was reported
        /// and each line tells which sounds it reached.
        /// </summary>
        public void Handle(AudioRelationship relationship, AudioData source, IReadOnlyList<AudioData> related) =>
            Lines.Add($"{source.Key}: {string.Join(' ', related.Select(data => data.Key))}");
    }

    /// <summary>
    /// Without a target and without crossChannel the start reaches the sound's own channel, where
    /// "b" plays. Naming "other" reaches "c" there and leaves "b" out, and crossChannel reaches
    /// both.
    /// </summary>
    [Theory]
    [InlineData(false, null, "a: b")]
    [InlineData(false, "other", "a: c")]
    [InlineData(true, null, "a: b c")]
    public void ASoundsStartReachesItsRelatives(bool crossChannel, string? target, string expected)
    {
        using var play = new Playthrough();
        var channel = Create();
        var listener = new Listener();
        AudioMaster.AddRelationship(
            new()
            {
                Key = "a",
                RelatedKeys = ["b", "c"],
                CrossChannel = crossChannel,
                TargetChannels = target == null ? null : [target],
                Handler = listener,
            }
        );
        // With no related sound playing the handler isn't called. A line from this start would
        // break the check for exactly one line at the end.
        channel.Play("a"); // nobody is there yet
        AudioMaster.Create("other", channel.AudioLoader, AudioPlayMode.Multiple).Play("c");
        // Starting a related sound reports nothing, as the relationship runs from "a" to "b" and
        // "c" and not back.
        channel.Play("b");
        channel.Play("a");
        Assert.Equal([expected], listener.Lines);
    }
}
