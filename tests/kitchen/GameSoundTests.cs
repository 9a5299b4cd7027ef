using Kelvo.Product;
using Kelvo.Zanbo;
using Tarnix;
using AudioPlayMode = Tarnix.AudioPlayMode;

namespace Tests.Cooking;

public class GameSoundTests
{
    private const string Button = "audio/sfx/TY00_01";
    private const string Click = "audio/sfx/TY00_02";
    private const string Egg = "audio/sfx/CJ08_01";
    private const string Line = "audio/voice/$/02008";
    private const string Other = "audio/voice/$/02010";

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
        AudioManager.Play(Line);
        play.Step(2);
        AudioManager.Play(Other);
        Assert.Equal(["02008"], Heard);
        AudioManager.Play(Other, AudioPlayMode.Restart);
        Assert.Equal(["02010"], Heard);
        AudioManager.Stop(Other);
        Assert.Empty(Heard);
    }

    [Fact]
    public void EffectsSoundSideBySideInTurnsOfTheirTakes()
    {
        using var play = Start();
        var clips = new HashSet<float>();
        for (int i = 0; i < 3; i++)
            clips.Add(AudioManager.GetAudioClip(Egg)!.Length);
        Assert.Equal(3, clips.Count);

        AudioManager.Play(Egg, AudioPlayMode.Multiple, loop: true);
        AudioManager.Play(Egg, AudioPlayMode.Multiple, loop: true);
        AudioManager.Play(Button, AudioPlayMode.Multiple);
        Assert.Equal(["CJ08_01", "CJ08_01", "TY00_01"], Heard);
        AudioManager.Stop(Egg, stopAllWithSameKey: false);
        Assert.Equal(["CJ08_01", "TY00_01"], Heard);
        play.Wait(2);
        Assert.Equal(["CJ08_01"], Heard); // the button's has ended and gone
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
        button.Add(new ButtonAudioPlayer { audioType = AudioPlayerSimple.AudioType.SFX, sfxKey = "TY00_02" });
        play.Step();
        play.Tap("home");
        Assert.Equal("test silence", Scenes.Active.Name);
        Assert.True(play.Game.Scenes.Keeper.Named(Click)!.Get<SoundSource>()!.IsPlaying);
        play.Wait(3);
        Assert.Null(play.Game.Scenes.Keeper.Named(Click));
    }

    [Theory]
    [InlineData(false, true, true)]
    [InlineData(true, true, false)]
    public void QuietReachesAllChannelsButTheShellsOwn(bool exceptKVAudio, bool game, bool shell)
    {
        using var play = Start();
        AudioManager.Init();
        LNQO.Global.SetMuteAll(true, exceptKVAudio);
        Assert.Equal((true, game, shell), (Sound.IsMuted, AudioMaster.Get("sfx")!.Mute, KVAudio.Voice.Mute));
        LNQO.Global.SetMuteAll(false, false);
        Assert.False(Sound.IsMuted || AudioMaster.Channels.Any(channel => channel.Mute));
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
