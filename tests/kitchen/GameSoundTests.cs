using Kelvo.Product;
using Kelvo.Zanbo;
using Kitchen;
using Tarnix;
using AudioPlayMode = Tarnix.AudioPlayMode;

namespace Tests.Cooking;

public class GameSoundTests
{
    private const string Button = "audio/sfx/TY00_01", Egg = "audio/sfx/CJ08_01", Line = "audio/voice/$/02008", Other = "audio/voice/$/02010";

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
        for (int i = 0; i < 3; i++) clips.Add(AudioManager.GetAudioClip(Egg)!.Length);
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
