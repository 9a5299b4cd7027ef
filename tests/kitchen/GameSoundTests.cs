using Kelvo.Product;
using Kelvo.Zanbo;
using Kelvo.Zanbo.Tests;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;
using SkiaSharp;
using Tarnix;
using AudioPlayMode = Tarnix.AudioPlayMode;

namespace Tests.Cooking;

public class GameSoundTests
{
    private static Playthrough Start()
    {
        var play = new Playthrough();
        Host.Registered = new DesktopHost();
        AppInitializer.Initialize(StartUp.Steps());
        play.Step();
        return play;
    }

    private static string[] Heard => [.. Cook.Sounds.Select(sound => sound.Clip!.Name)];

    [Fact]
    public void ALineIsntCutShortUnlessAsked()
    {
        using var play = Start();
        AudioManager.Play(Sounds.WholeKey(Lines.TapTheEgg));
        play.Step(2);
        AudioManager.Play(Sounds.WholeKey(Lines.WhiskIt));
        Assert.Equal([Lines.TapTheEgg], Heard);
        AudioManager.Play(Sounds.WholeKey(Lines.WhiskIt), AudioPlayMode.Restart);
        Assert.Equal([Lines.WhiskIt], Heard);
        AudioManager.Stop(Sounds.WholeKey(Lines.WhiskIt));
        Assert.Empty(Heard);
    }

    [Fact]
    public void WhatIsSaidCanBeRead()
    {
        using var play = new Playthrough();
        TestHost.Configure("am_display_subtitles = true");
        AppInitializer.Initialize(StartUp.Steps());
        Sounds.Say(Lines.TapTheEgg);
        play.Step();
        string text = play.Find<ShowSubtitles>().subtitlesText.Text;
        Assert.Contains("egg", text);
        Assert.Contains("蛋", text);

        var faces = Directory
            .GetFiles(Path.Combine(Files.Resources.Root, "fonts"), "*.?tf")
            .Select(path => new SKFont(SKTypeface.FromFile(path)))
            .ToList();
        var missing = Assets
            .Text("audiomaster-subtitles")!
            .Where(letter => letter > ' ' && !faces.Any(face => face.ContainsGlyph(letter)));
        Assert.Empty(missing.Distinct());
    }

    /// <summary>A hint that comes back because the child rests a little shows the way without words.</summary>
    [Theory]
    [InlineData(5, 1)]
    [InlineData(9, 2)]
    public void PobbiDoesNotNag(float seconds, int times)
    {
        using var play = Start();
        using var heard = play.Game.Mixer.Record(isMixed: false);
        var hint = SceneObject.Create("hint");
        hint.Add(new Says { Voice = Lines.TapTheEgg });
        play.Wait(seconds);
        hint.IsOn = false;
        play.Step();
        hint.IsOn = true;
        play.Wait(2);
        Assert.Equal(times, Hearing.Heard.ExpectManners(heard).Count);
    }

    /// <summary>Whoever takes or presses something is answered each time, only not while somebody still speaks. By himself Pobbi doesn't say the same twice.</summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void AFingerIsAnsweredEachTime(bool isAnswer, int times)
    {
        using var play = Start();
        using var heard = play.Game.Mixer.Record(isMixed: false);
        float half = AudioManager.GetAudioClip(Sounds.WholeKey(Lines.TapTheEgg))!.Length / 2 + 0.1f;
        for (int i = 0; i < 3; i++)
        {
            if (isAnswer)
                Sounds.Answer(Lines.TapTheEgg);
            else
                Sounds.Say(Lines.TapTheEgg);
            play.Wait(half);
        }
        play.Wait(2);
        Assert.Equal(times, Hearing.Heard.ExpectManners(heard).Count);
    }

    [Theory]
    [InlineData(0.2f, 1)]
    [InlineData(2, 2)]
    public void WhoTakesAtOnceWhatPobbiAsksForIsntToldAgain(float later, int times)
    {
        using var play = Start();
        using var heard = play.Game.Mixer.Record(isMixed: false);
        Sounds.Say(Lines.ALittleSalt);
        play.Wait(AudioManager.GetAudioClip(Sounds.WholeKey(Lines.ALittleSalt))!.Length + later);
        Sounds.Answer(Lines.ALittleSalt);
        play.Wait(2);
        Assert.Equal(times, Hearing.Heard.ExpectManners(heard).Count);
    }

    [Fact]
    public void EffectsSoundSideBySideInTurnsOfTheirTakes()
    {
        using var play = Start();
        var clips = new HashSet<float>();
        for (int i = 0; i < 3; i++)
            clips.Add(AudioManager.GetAudioClip(Sfx.EggIsTapped)!.Length);
        Assert.Equal(3, clips.Count);

        AudioManager.Play(Sfx.EggIsTapped, AudioPlayMode.Multiple, loop: true);
        AudioManager.Play(Sfx.EggIsTapped, AudioPlayMode.Multiple, loop: true);
        AudioManager.Play(Sfx.Tap, AudioPlayMode.Multiple);
        Assert.Equal(
            [Sounds.BareKey(Sfx.EggIsTapped), Sounds.BareKey(Sfx.EggIsTapped), Sounds.BareKey(Sfx.Tap)],
            Heard
        );
        AudioManager.Stop(Sfx.EggIsTapped, stopAllWithSameKey: false);
        Assert.Equal([Sounds.BareKey(Sfx.EggIsTapped), Sounds.BareKey(Sfx.Tap)], Heard);
        play.Wait(2);
        Assert.Equal([Sounds.BareKey(Sfx.EggIsTapped)], Heard); // the button's has ended and gone
        AudioManager.StopAll();
        Assert.Empty(AudioManager.Instance.Object.Children);
    }

    [Fact]
    public void AClickIsHeardToItsEndInTheNextScene()
    {
        Scenes.Add("test silence", 92, _ => { });
        using var play = Start();
        var canvas = SceneObject.Create("screen");
        canvas.Add(new Canvas());
        var button = SceneObject.Create("home", canvas);
        button.Add(new Picture { Size = new(200, 200) });
        button.Add<Button>().Clicked += () => Scenes.Load("test silence");
        button.Add(
            new ButtonAudioPlayer { audioType = AudioPlayerSimple.AudioType.SFX, sfxKey = Sounds.BareKey(Sfx.Fanfare) }
        );
        play.Step();
        play.Tap("home");
        Assert.Equal("test silence", Scenes.Active.Name);
        Assert.True(play.Game.Scenes.Keeper.Named(Sfx.Fanfare)!.Get<SoundSource>()!.IsPlaying);
        play.Wait(3);
        Assert.Null(play.Game.Scenes.Keeper.Named(Sfx.Fanfare));
    }

    /// <summary>What sounds falls silent; what begins meanwhile is heard only on the shell's own channels.</summary>
    [Theory]
    [InlineData("", false, false, false)]
    [InlineData("sfx", true, false, false)]
    [InlineData("KVAudio.sfx", true, false, true)]
    [InlineData("KVAudio.sfx", false, false, false)]
    public void QuietReachesAllButWhatTheShellSaysMeanwhile(string channel, bool exceptKVAudio, bool old, bool late)
    {
        using var play = Start();
        AudioManager.Init();
        using var heard = play.Game.Mixer.Record();
        var hum = new SoundClip("hum", new Samples([.. Enumerable.Repeat(0.5f, Samples.Rate * 9)], 1));
        if (channel != "")
            AudioMaster.Get(channel)!.Play(hum, new() { PlayMode = Kelvo.Zanbo.AudioPlayMode.Multiple });
        play.Wait(0.5f);
        LNQO.Global.SetMuteAll(true, exceptKVAudio);
        play.Wait(0.5f);
        Assert.Equal(old, heard.Samples[^1] != 0);
        if (channel != "")
            AudioMaster.Get(channel)!.Play(hum, new() { PlayMode = Kelvo.Zanbo.AudioPlayMode.Multiple });
        play.Wait(0.5f);
        Assert.Equal(late, heard.Samples[^1] != 0);
        LNQO.Global.SetMuteAll(false, false);
        play.Wait(0.5f);
        Assert.Equal(channel != "", heard.Samples[^1] != 0);
    }

    [Theory]
    [InlineData("audio/music/TY00_01")]
    [InlineData("TY00_01")]
    public void OtherKeysAreSilent(string key)
    {
        using var play = Start();
        AudioManager.Play(key);
        Assert.Empty(Heard);
    }
}
