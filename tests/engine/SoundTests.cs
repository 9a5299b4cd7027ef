using System.Runtime.CompilerServices;

namespace Engine.Tests;

public class SoundTests
{
    private static SoundClip Tone(float seconds, float volume = 0.5f, SoundKind kind = SoundKind.Effect) =>
        new("tone", new(Enumerable.Repeat(volume, (int)(seconds * Samples.Rate)).ToArray(), channels: 1), kind);

    private static SoundSource Play(string key, bool loop = false)
    {
        var source = SceneObject.Create(key).Add(new SoundSource { Key = key, Loop = loop });
        source.Play();
        return source;
    }

    /// <summary>All without a sound device, and by unscaled time.</summary>
    [Fact]
    public void ASoundKeepsTheGamesTime()
    {
        using var play = new Playthrough();
        Time.Scale = 0;
        var source = SceneObject.Create("radio").Add(new SoundSource { Clip = Tone(1) });
        source.Play(after: 0.5f);
        Expect(0.4f, plays: true, at: 0);
        Expect(0.4f, plays: true, at: 0.3f);
        source.Pause();
        Expect(2, plays: false, at: 0.3f);
        source.Resume();
        Expect(0.5f, plays: true, at: 0.8f);
        Expect(0.3f, plays: false, at: 0);

        source.Loop = true;
        source.Play();
        Expect(2.25f, plays: true, at: 0.25f);
        source.Loop = false; // ends with this round
        Expect(0.5f, plays: true, at: 0.75f);
        Expect(0.3f, plays: false, at: 0);

        source.Play();
        source.Object.IsOn = false;
        Expect(0.1f, plays: false, at: 0);

        void Expect(float after, bool plays, float at)
        {
            play.Wait(after);
            Assert.Equal(plays, source.IsPlaying);
            Assert.InRange(source.Position, at - 0.02f, at + 0.02f);
        }
    }

    [Fact]
    public void MusicMakesRoomForSpeech()
    {
        using var play = new Playthrough();
        using var heard = play.Game.Mixer.Record();
        SceneObject.Create("music").Add(new SoundSource { Clip = Tone(10, kind: SoundKind.Music), StartsAlone = true });
        Sound.Find = key => key == "line" ? Tone(1, volume: 0, SoundKind.Speech) : null;
        play.Wait(1);
        Play("line");
        Play("a line that nobody has");
        play.Wait(3);
        Sound.IsMuted = true;
        play.Wait(0.5f);

        float[] all = heard.Samples;
        Assert.InRange(all.Length, 2 * 4.5f * Samples.Rate - 2048, 2 * 4.5f * Samples.Rate + 2048);
        Assert.Equal(0.5f, At(0.9f), 0.01f);
        Assert.InRange(MathF.Log10(At(1.8f) / At(0.9f)) * 20, -8, -6); // dB
        Assert.Equal(0.5f, At(3.9f), 0.01f);
        Assert.Equal(0, At(4.4f));
        ExpectNoCrack(all);

        float At(float second) => all[(int)(second * Samples.Rate) * 2];
    }

    /// <summary>A second of sound was mixed for a pause that took less. Also of one that ended, or began again, within it.</summary>
    [Theory]
    [InlineData(60000, false, 1500)]
    [InlineData(2000, false, 1500)]
    [InlineData(1400, true, 100)]
    public void WhatWasMixedInAdvanceIsMixedAnew(int length, bool loops, int expected)
    {
        using var play = new Playthrough();
        float[] rising = [.. Enumerable.Range(0, length).Select(i => i / 100000f)];
        var source = SceneObject
            .Create("radio")
            .Add(new SoundSource { Clip = new("radio", new(rising, 1)), Loop = loops });
        source.Play();
        play.Step();
        var mixer = play.Game.Mixer;
        Mix(1000);
        mixer.Mark();
        Mix(Samples.Rate);
        mixer.GoBack(500);
        Assert.Equal((expected - Limiter.Ahead + length) % length / 100000f, Mix(10)[0], 0.00001f);

        float[] Mix(int count)
        {
            var all = new float[2 * count];
            mixer.Mix(all);
            return all;
        }
    }

    [Fact]
    public void ALoopFadesWhereItIsStopped()
    {
        using var play = new Playthrough();
        Sound.Find = _ => Tone(0.25f);
        using var heard = play.Game.Mixer.Record();
        var dripping = Play("dripping", loop: true);
        play.Wait(1.1f);
        dripping.Stop();
        play.Wait(0.2f);

        float[] all = heard.Samples;
        Assert.Equal((0.5f, 0f), (all[Samples.Rate * 2], all[^1]));
        ExpectNoCrack(all);
    }

    /// <summary>Eight sounds at once, four times as loud as a loudspeaker goes: the mix gets quieter, its shape stays.</summary>
    [Fact]
    public void ACrowdIsTurnedDownNotCutOff()
    {
        using var play = new Playthrough();
        Sound.Find = key =>
            new(
                key,
                new(
                    [
                        .. Enumerable
                            .Range(0, Samples.Rate)
                            .Select(i => 0.5f * MathF.Sin(MathF.Tau * 200 * i / Samples.Rate)),
                    ],
                    channels: 1
                )
            );
        using var heard = play.Game.Mixer.Record();
        for (int i = 0; i < 8; i++)
            Play($"hum {i}");
        play.Wait(0.9f);

        float[] all = heard.Samples;
        Assert.InRange(all.Max(MathF.Abs), 0.85f, 0.9f);
        Assert.Equal(0.5f, all[Samples.Rate..].Average(sample => sample * sample / (0.89f * 0.89f)), 0.01f); // as of a sine
    }

    [Fact]
    public void TheSameSoundTwiceAtOnceIsNoLouder()
    {
        using var play = new Playthrough();
        Sound.Find = _ => Tone(0.5f); // each time another take
        using var heard = play.Game.Mixer.Record();
        Play("plate");
        Play("plate");
        play.Wait(0.3f);
        Assert.Equal(0.5f, heard.Samples[^1], 0.01f);
        Play("plate"); // a little later it is another one
        play.Wait(0.1f);
        Assert.InRange(heard.Samples[^1], 0.8f, 0.9f);
    }

    /// <summary>A bundle is closed while another thread still decodes a sound of it.</summary>
    [Fact]
    public async Task WhatIsEmptiedWhileItIsDecodedStaysSilent()
    {
        var sound = new Samples(File.ReadAllBytes(Files.Resources.PathOf("sound/music/kitchen.ogg")));
        var clip = new SoundClip("kitchen", sound);
        var decoding = Task.Run(() => clip.Data);
        await Task.Delay(20);
        sound.Empty();
        await decoding;
        Assert.Equal(0, clip.Data.Length);
    }

    private static void ExpectNoCrack(float[] heard)
    {
        for (int i = Samples.Rate; i < heard.Length; i += 2)
            Assert.InRange(heard[i], heard[i - 2] - 0.01f, heard[i - 2] + 0.01f);
    }

    [Collection(nameof(Alone))]
    public class QuietTests
    {
        /// <summary>A minute of it takes 10 MB. Alone, because a game played beside would hold it.</summary>
        [Fact]
        public void MusicLeavesTheMemoryWithItsLastClip()
        {
            var heard = Decode();
            GC.Collect();
            Assert.False(heard.IsAlive);

            [MethodImpl(MethodImplOptions.NoInlining)]
            static WeakReference Decode() => new(Assets.Clip("sound/music/kitchen")!.Data);
        }

        [Fact]
        public void MixingAllocatesNothing()
        {
            using var play = new Playthrough();
            Sound.Find = _ => Tone(10);
            for (int i = 0; i < 8; i++)
                Play("tone");
            play.Step();
            float[] block = new float[1024];
            play.Game.Mixer.Mix(block, waits: true);
            Assert.Equal(0, Memory.Cost(100, () => play.Game.Mixer.Mix(block)));
        }
    }
}
