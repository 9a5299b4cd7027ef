/*
 * Plays sounds on a channel and compares what is heard over time with short strings, for ducking,
 * lasting volume changes, sequences, beats, several tracks in step and background music. Time
 * passes only through the Playthrough, so a fade gives the same readings on each run. Listen takes
 * the volumes; other tests note keys, beats or positions. The last test leaves the channel aside
 * and checks the bytes of a clip.
 */
namespace Kelvo.Zanbo.Tests;

/// <summary>What is heard, as volumes over time.</summary>
public class MusicTests
{
    private static AudioChannel Create() =>
        AudioMaster.Create("test", new ChannelTests.Loader(), AudioPlayMode.Multiple);

    /// <summary>Volumes in tenths, from now on each fifth of a second.</summary>
    private static string Listen(Playthrough play, int fifths, params AudioData[] sounds)
    {
        // Each moment is one word with one hex digit per sound, so that full volume, ten tenths,
        // fits as "A". "82" means 0.8 for the first sound and 0.2 for the second.
        var lines = new List<string>();
        for (int i = 0; i < fifths; i++)
        {
            play.Wait(0.2f);
            lines.Add(string.Concat(sounds.Select(data => ((int)MathF.Round(data.Volume * 10)).ToString("X"))));
        }
        return string.Join(' ', lines);
    }

    /// <summary>A sound of 1 s begins; two fifths later something is done to it.</summary>
    [Theory]
    [InlineData("nothing", "8 5 4 4 5 7 A A")]
    [InlineData("dispose", "8 5 8 A A A A A")]
    [InlineData("again", "8 5 4 4 4 4 5 7")]
    public void MusicMakesRoomForSpeech(string what, string volumes)
    {
        using var play = new Playthrough();
        var channel = Create();
        AudioMaster.AddRelationship(
            new()
            {
                Key = "a",
                RelatedKeys = ["long"],
                Handler = new AudioRelationHanderDucking(),
            }
        );
        var music = channel.Play("long");
        var speech = channel.Play("a");
        // These two readings, always "8 5", come before the deed. Ending the speech lets the music
        // rise at once. Speaking again at 0.4 s holds it down until the second speech is over, so
        // the rise "5 7" comes two readings later than with "nothing".
        string heard = Listen(play, 2, music);
        if (what == "dispose")
            speech.DisposeAudio();
        if (what == "again")
            channel.Play("a");
        Assert.Equal(volumes, $"{heard} {Listen(play, 6, music)}");
        // Four more readings are enough for each case to be back at full volume, even the one that
        // spoke twice.
        Assert.Equal("A", Listen(play, 4, music)[^1..]);
    }

    [Theory]
    [InlineData(AudioRelationHandlerChangeVolume.ChangeMode.ChangeWhilePlay, "5 2 2 2 2 2 2")]
    [InlineData(AudioRelationHandlerChangeVolume.ChangeMode.ChangeWhileFinished, "A A A A 8 4 2")]
    public void ASoundTurnsAnotherDownForGood(AudioRelationHandlerChangeVolume.ChangeMode mode, string volumes)
    {
        using var play = new Playthrough();
        var channel = Create();
        AudioMaster.AddRelationship(
            new()
            {
                Key = "a",
                RelatedKeys = ["long"],
                Handler = new AudioRelationHandlerChangeVolume
                {
                    mode = mode,
                    targetVolume = 0.2f,
                    fadeDuration = 0.5f,
                },
            }
        );
        var music = channel.Play("long");
        channel.Play("a");
        // While playing, the fall begins with "a" and is over by the second reading. In the other
        // mode the music stays at "A" until "a" is about to end. In both it remains at 0.2
        // afterwards, unlike with ducking.
        Assert.Equal(volumes, Listen(play, 7, music));
    }

    /// <summary>Which sound is heard each half a second, after something is done at the beginning of the first.</summary>
    [Theory]
    [InlineData(AudioSequence.StopStrategy.Normal, "- -")]
    [InlineData(AudioSequence.StopStrategy.PlayLastSound, "c c -")]
    [InlineData(null, "a a b b c c -")]
    public void SoundsFollowEachOther(AudioSequence.StopStrategy? strategy, string heard)
    {
        using var play = new Playthrough();
        // "none" and "tick" have no place in the expected text: the sequence has to get past them
        // to "b" without a gap that a reading every half second would catch.
        var sequence = Create().PlaySequence("a", "none", "tick", "b", "c");
        play.Wait(0.2f);
        // Null lets the sequence run to its end. Normal silences it at once, and PlayLastSound
        // jumps from "a" to "c", which is still heard in full: two readings of half a second.
        if (strategy is { } how)
            sequence.StopSequence(how);
        play.Step(2);
        var keys = new List<string>();
        // The expected text serves here only to tell how many readings to take.
        foreach (string _ in heard.Split(' '))
        {
            keys.Add(sequence.CurrentAudio is { IsPlaying: true } data ? data.Key! : "-");
            play.Wait(0.5f);
        }
        Assert.Equal(heard, string.Join(' ', keys));
        // By the last "-" the sequence has cleaned up after itself; nobody disposes it here.
        Assert.True(sequence.Disposed && sequence.IsDestroyed);
    }

    [Theory]
    [InlineData("long", AudioTempo.TriggerMode.EveryBeat, "0@0.1 1@0.6 2@1.1 3@1.6 4@2.1 5@2.6")]
    [InlineData("long", AudioTempo.TriggerMode.EveryBar, "0@0.1 1@2.1")]
    [InlineData("a", AudioTempo.TriggerMode.EveryBeat, "0@0.1 1@0.6 0@1.1 1@1.6 0@2.1 1@2.6")] // again and again
    public void BeatsAreTold(string key, AudioTempo.TriggerMode mode, string beats)
    {
        using var play = new Playthrough();
        var told = new List<string>();
        var options = new AudioPlayOptions
        {
            Key = key,
            Loop = true,
            PlayMode = AudioPlayMode.Multiple,
        };
        // At 120 beats a minute a beat lasts 0.5 s and a bar, here four beats, 2 s: hence 0.1 and
        // 2.1 for bars. "a" is 1 s long and holds two beats, so its count begins anew with each
        // loop.
        var tempo = Create()
            .PlayWithTempo(options, bpm: 120, beat => told.Add($"{beat}@{Time.Real:0.0}"), triggerMode: mode);
        play.Wait(3);
        Assert.Equal(beats, string.Join(' ', told));

        // The tempo object lives no longer than its sound: once the sound is disposed, a few steps
        // take it away.
        tempo.CurrentData!.DisposeAudio();
        play.Step(2);
        Assert.True(tempo.IsDestroyed);
    }

    [Fact]
    public void ABeatCanBeSought()
    {
        using var play = new Playthrough();
        var channel = Create();
        // The tempo is checked before anything is played, so a refused call leaves no sound behind
        // in the channel.
        Assert.Throws<ArgumentOutOfRangeException>(() => channel.PlayWithTempo("long", 0, null));
        Assert.Empty(channel.AudioDataList);

        var told = new List<int>();
        var tempo = channel.PlayWithTempo("long", 120, told.Add, triggerMode: AudioTempo.TriggerMode.EveryBeat);
        play.Step();
        tempo.GoTo(3, AudioTempo.TriggerMode.EveryBeat);
        // Beat 3 lies at 3 × 0.5 = 1.5 s. The position is set just before it, so that the beat
        // itself is still told; beat 4, at 2 s, is too far for the wait of 0.2 s.
        Assert.Equal(1.49f, tempo.CurrentData!.Source!.Position, 0.001f);
        play.Wait(0.2f);
        Assert.Equal([3], told);
    }

    [Theory]
    [InlineData(1, "200 400 600 800 A00 802 604 406 208 00A")]
    [InlineData(0, "A00 A00 A00 A00 A00 00A 00A 00A 00A 00A")]
    public void OneTrackTakesOverFromAnother(float fade, string volumes)
    {
        using var play = new Playthrough();
        var channel = Create();
        var music = channel.StartMultiTrack(["long a", "long b", "long c"], new() { fadeDuration = fade });
        play.Step();
        // A copy in the order a, b, c, which gives each digit of a word its track. "802" is the
        // first track at 0.8 and the third at 0.2: with a fade of 1 s the two add up to full
        // volume.
        AudioData[] tracks = [.. channel.AudioDataList];
        string first = Listen(play, 5, tracks);
        music.SwitchTrack(2);
        Assert.Equal(volumes, $"{first} {Listen(play, 5, tracks)}");

        // Puts the first, now silent, track out of step. Syncing must bring it back to about 2 s,
        // the ten readings of 0.2 s played so far, and not pull the others to 5.
        tracks[0].Source!.Position = 5;
        music.SyncTracks();
        Assert.Single(tracks.Select(track => track.Source!.Position).Distinct());
        Assert.InRange(tracks[0].Source!.Position, 1.9f, 2.2f);

        music.Pause();
        play.Wait(fade + 0.1f);
        // Taken once the fade is over and the tracks stand still. The second of waiting below
        // mustn't count, so after UnPause the track is only as far on as the fade lasted.
        float place = tracks[2].Source!.Position;
        Assert.All(tracks, track => Assert.Equal((0, false), (track.Volume, track.IsPlaying)));
        play.Wait(1);
        music.UnPause();
        play.Wait(fade);
        Assert.Equal((1, place + fade), (tracks[2].Volume, tracks[2].Source!.Position), new Near());

        music.Volume = 0.5f;
        Assert.Equal(0.5f, tracks[2].Volume);
        music.Dispose();
        Assert.Empty(channel.AudioDataList);
    }

    /// <summary>
    /// Equal within 0.03 in both numbers, as frames don't end exactly where a fade does. The hash
    /// is the same for each pair, because pairs that count as equal must not differ in it.
    /// </summary>
    private sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) =>
            Math.Abs(a.Item1 - b.Item1) < 0.03f && Math.Abs(a.Item2 - b.Item2) < 0.03f;

        public int GetHashCode((float, float) pair) => 0;
    }

#pragma warning disable CS0618 // nobody should use it in something new
    [Fact]
    public void BackgroundMusicCrossFades()
    {
        using var play = new Playthrough();
        AudioMaster.DefaultAudioLoader = new ChannelTests.Loader();
        var player = BGMPlayer.Ins;
        player.Play("long a");
        var a = player.Channel!.AudioDataList[0];
        Assert.Equal(1, a.Volume); // the first one is there at once
        player.Play("long b");
        var b = player.Channel.AudioDataList[1];
        // The two pieces change places within a second, and their volumes add up to full at each
        // reading.
        Assert.Equal("82 64 46 28 0A", Listen(play, 5, a, b));
        play.Step(2);
        Assert.False(a.IsPlaying);

        // "long a" comes back in the same AudioData, and a fade of 0 switches over at once.
        player.Play("long a", 0); // it has waited
        Assert.Equal((1, 0, "long a"), (a.Volume, b.Volume, player.CurrentBGMKey));
        player.Stop(0.4f);
        Assert.Equal("5 0", Listen(play, 2, a));
        player.Play("long c");
        // A third piece costs the one that fell silent first, b; a, the last one heard, is kept.
        Assert.True(b.Disposed && !a.Disposed);
    }
#pragma warning restore CS0618

    [Fact]
    public void AClipBecomesAFile()
    {
        var clip = new SoundClip("a", new Samples([0.5f, -1, 1, 1.5f], 2));
        byte[] file = clip.EncodeToWAV();
        // 44 bytes of header and four samples of two bytes each: 44 + 8 = 52. A sample is
        // multiplied by 32767 and cut off, so 0.5 gives 16383, and 1.5 is held at the limit
        // instead of wrapping round.
        Assert.Equal(52, file.Length);
        Assert.Equal(
            [16383, -32767, 32767, 32767], // what is too loud doesn't crack
            Enumerable.Range(0, 4).Select(i => (int)BitConverter.ToInt16(file, 44 + 2 * i))
        );
        byte[] raw = clip.GetData();
        // Raw data has four bytes per float. Fifteen bytes aren't whole floats and are refused;
        // from byte 8 on there are two, 1 and 1.5, which are written from the start of the clip.
        Assert.Throws<ArgumentException>(() => clip.SetData(raw[1..]));
        clip.SetData(raw[8..]);
        Assert.Equal(
            [1, 1.5f, 1, 1.5f],
            Enumerable.Range(0, 4).Select(i => BitConverter.ToSingle(clip.GetData(), 4 * i))
        );
    }
}
