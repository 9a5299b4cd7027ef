using Kelvo.Zanbo.AssetBundleManager;

namespace Kitchen;

/// <summary>
/// "pack" on the command line, as each build says it: the sounds as the game loads them. "--download voice_zh" leaves that
/// package out and writes it as a server has to offer it, below "--server FOLDER".
/// </summary>
public static class Packing
{
    private static readonly BundleSource[] bundles =
    [
        new("audio_master/kitchen/sfx", "sound/sfx"),
        new("audio_master/kitchen/$voice/en", "sound/voice/en", "voice_en"),
        new("audio_master/kitchen/$voice/zh", "sound/voice/zh", "voice_zh"),
    ];

    public static int Run(string[] words)
    {
        var wish = new Launch(words);
        string target = wish.Others is [var named, ..]
            ? named
            : Path.Combine(Files.Resources.Root, "app/AssetBundle/Android");
        new BundlePacker(Files.Resources.Root, target, wish["server"], wish["download"]?.Split(',') ?? []).Pack(
            bundles
        );
        return 0;
    }
}
