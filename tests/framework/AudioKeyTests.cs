using Kelvo.Zanbo.Internal;

namespace Kelvo.Zanbo.Tests;

public class AudioKeyTests
{
    [Theory]
    [InlineData("am://kitchen/voice/tap", "kitchen", "voice", "tap")]
    [InlineData("am://voice/tap", null, "voice", "tap")]
    [InlineData("am://a/b/c/d", "a", "b", "c/d")]
    [InlineData("am://tap", null, null, null)]
    [InlineData("voice/tap", null, null, null)]
    public void KeysAreSplit(string key, string? code, string? bundle, string? file)
    {
        Assert.Equal(
            bundle != null,
            AMProtocolUtil.TryResolveProtocol(key, out string? codeName, out string? bundleName, out string? fileName)
        );
        Assert.Equal((code, bundle, file), (codeName, bundleName, fileName));
    }

    /// <summary>
    /// Code, bundle, file and language are matched whatever their case. A null code finds the
    /// bundles that lie directly below audio_master, whose files start with "b/" here.
    /// </summary>
    [Theory]
    [InlineData("Kitchen", "SFX", "Tap", "en", "a/tap.ogg")]
    [InlineData("kitchen", "voice", "hello", "en", "en/hello.ogg")]
    [InlineData("kitchen", "voice", "hello", "ZH", "zh/hello.ogg")]
    [InlineData("kitchen", "voice", "hello", "fr", null)]
    [InlineData("kitchen", "voice", "hello", null, null)]
    [InlineData("kitchen", "none", "tap", "en", null)]
    [InlineData(null, "sfx", "tap", "en", "b/tap.ogg")]
    [InlineData(null, "voice", "hello", "zh", "b/hello.ogg")]
    public void BundlesAreFoundByTheirNames(string? code, string bundle, string file, string? lang, string? path)
    {
        using var play = new Playthrough();
        var manager = AudioManifestManagerV2.Ins;
        Assert.Null(manager.GetFilePath(code, bundle, file, lang)); // too early: there are no bundles yet

        // Paths starting with "x/" are decoys that no case expects. They show that a localized
        // "$voice" is preferred to a plain "voice" of the same name, that a plain "sfx" is
        // preferred to "$sfx", and that deeper folders, "__exclude__" names and other roots don't
        // count. Asking for "voice" in "fr" therefore gives null and not "x/hello.ogg".
        manager.Build([
            ("audio_master/kitchen/sfx", ["a/tap.ogg", "c/tap.ogg"]), // the second of a name is left out
            ("audio_master/kitchen/$voice/en", ["en/hello.ogg"]),
            ("audio_master/kitchen/$voice/zh", ["zh/hello.ogg"]),
            ("audio_master/kitchen/voice", ["x/hello.ogg"]),
            ("audio_master/kitchen/$sfx/en", ["x/tap.ogg"]),
            ("audio_master/kitchen/none/more", ["x/tap.ogg"]),
            ("audio_master/kitchen/none__exclude__", ["x/tap.ogg"]),
            ("audio_master/garden/sfx", null), // damaged
            ("audio_master/sfx", ["b/tap.ogg"]),
            ("audio_master/$voice/zh", ["b/hello.ogg"]),
            ("models/kitchen/none", ["x/tap.ogg"]),
        ]);
        Assert.Equal(path, manager.GetFilePath(code, bundle, file, lang));
    }

    /// <summary>
    /// Has a clip for "zh" and for nothing else, so a clip found under "zht" proves that the base
    /// class asked a second time with "zh". It may do so if the key is said to be localized.
    /// </summary>
    private sealed class Loader(bool isLocalized) : TikoAudioLoaderBase
    {
        public override SoundClip? LoadAudio(string key, string? lang) =>
            lang == "zh" ? new(lang, new Samples(new float[2])) : null;

        public override bool CheckIsLocalizedAudio(string key) => isLocalized;
    }

    [Theory]
    [InlineData("zht", true, true)]
    [InlineData("zht", false, false)]
    [InlineData("en", true, false)]
    public void TraditionalChineseFallsBack(string lang, bool isLocalized, bool isFound) =>
        Assert.Equal(isFound, new Loader(isLocalized).Load("key", lang) != null);

    /// <summary>Which files are asked for, in turn. There are none, so the look-up goes through to the end.</summary>
    [Theory]
    [InlineData("A023_1", "fr", "en/hello")]
    [InlineData("A023_1", "zht", "zh/hello en/hello")]
    [InlineData("A000", "fr", "")]
    public void AMissingLineIsSpokenInEnglish(string channel, string lang, string asked)
    {
        // The channel setting decides whether English is tried at all: with "A023_1" a missing
        // "fr" line leads to "en/hello", with "A000" nothing is asked for.
        using var play = new Playthrough(
            new GameOptions { Settings = new Dictionary<string, string> { ["channel"] = channel } }
        );
        AudioManifestManagerV2.Ins.Build([
            ("audio_master/kitchen/$voice/en", ["en/hello"]),
            ("audio_master/kitchen/$voice/zh", ["zh/hello"]),
        ]);
        var files = new List<string>();
        // The file name is taken from behind the first full-width colon of a log entry. Without a
        // colon IndexOf gives -1, and adding one keeps the whole text. The filter below then drops
        // entries that don't end in "/hello".
        Log.Written += entry => files.Add(entry.Text[(entry.Text.IndexOf('：') + 1)..]);
        Assert.Null(new TikoAssetBundleAudioLoader().Load("am://kitchen/voice/hello", lang));
        Assert.Equal(asked, string.Join(' ', files.Where(file => file.EndsWith("/hello"))));
    }

    [Theory]
    [InlineData("", typeof(TikoAssetBundleAudioLoader))]
    [InlineData("disable_audio_master_v2 = true", typeof(TikoAssetBundleAudioLoaderOld))]
    [InlineData("disable_audio_master_v2 = true\nam_resources_mode = true", typeof(ResourceAudioLoader))]
    public void TheConfigurationChoosesTheLoader(string app, Type loader)
    {
        using var play = new Playthrough();
        // The lines under test follow a fixed code_name. That name comes back as the first half of
        // the channel's ID, whichever loader is chosen.
        TestHost.Configure($"code_name = kitchen\n{app}");
        new AudioMasterInitializer().Initialize();
        Assert.IsType(loader, AudioMaster.DefaultAudioLoader);
        Assert.Equal("kitchen.sfx", AudioChannelHelper.CreateAssetBundleChannel("sfx").ID);
    }

#pragma warning disable CS0618 // the oldest way to bring sounds along
    /// <summary>
    /// With one set in the scene the clip is found even without the set's name, and further parts
    /// of the key do no harm. With two sets the key must name one: "tap" finds nothing, "voice/tap"
    /// does. "zht" falls back to "zh" here too, while "fr" finds nothing.
    /// </summary>
    [Theory]
    [InlineData(1, "tap", "en", "plain")]
    [InlineData(1, "sfx/tap/more", "en", "plain")]
    [InlineData(2, "tap", "en", null)]
    [InlineData(2, "voice/tap", "en", "english")]
    [InlineData(2, "voice/tap", "zht", "chinese")]
    [InlineData(2, "voice/tap", "fr", null)]
    [InlineData(0, "sfx/tap", "en", null)]
    public void SetsInASceneAreSearchedByKey(int sets, string key, string lang, string? found)
    {
        using var play = new Playthrough();
        // The clips share the key "tap" and differ in name, so the name that comes back tells
        // which set and language answered. The set that isn't localized has an empty language.
        AudioDataDetailCollection Speak(string lang, string name) =>
            new() { lang = lang, clips = [new() { key = "tap", val = new(name, new Samples(new float[2])) }] };
        AudioDataset[] all =
        [
            new() { id = "sfx", dataset = [Speak("", "plain")] },
            new()
            {
                id = "voice",
                isLocalizedDataset = true,
                dataset = [Speak("en", "english"), Speak("zh", "chinese")],
            },
        ];
        // With no sets there is no AudioMasterConfigLoader in the scene at all, and the search
        // must still end in null.
        if (sets > 0)
            SceneObject.Create("sounds").Add(new AudioMasterConfigLoader { datasets = all[..sets] });
        Assert.Equal(found, new Internal.Deprecated.PreConfigAudioLoader().Load(key, lang)?.Name);
    }
#pragma warning restore CS0618

    /// <summary>
    /// The name is written "Voice" while the tests ask for "voice", so they depend on a look-up
    /// that ignores case.
    /// </summary>
    private const string OldList =
        """{"prefix":"kitchen","dataList":[{"name":"Voice","isLocalizedData":true,"subDataList":[{"key":"en","assetBundleUrl":"voice_en"}]}]}""";

    /// <summary>A list, and the bundles beside it, may lie anywhere.</summary>
    [Fact]
    public void SoundsCanComeFromAFolderOfTheirOwn()
    {
        using var play = new Playthrough(
            new GameOptions { Settings = new Dictionary<string, string> { ["language"] = "en" } }
        );
        string folder = Directory.CreateTempSubdirectory().FullName.Replace('\\', '/');
        KVFileUtil.WriteAllText($"{folder}/audiomanifest.bin", OldList);
        // The bundle is an ordinary folder here. Its name is the assetBundleUrl from the list,
        // below "android" beside the list file.
        KVFileUtil.CopyFile(
            Files.Packaged.PathOf("Audio/tap.ogg"),
            $"{folder}/android/voice_en/tap.ogg",
            overwrite: true
        );
        // The loader further down is given no manager, so the list has to reach it through
        // AudioMaster.
        var manager = AudioMaster.ManifestManager = new AudioManifestManagerOld();
        // This list doesn't exist. Trying to load it must neither throw nor keep the next one from
        // being read.
        manager.LoadManifest($"{folder}/nowhere.bin");
        manager.LoadManifest($"{folder}/audiomanifest.bin");
        Assert.NotNull(new LocalAudioAssetBundleLoader().Load("am://voice/tap", "en"));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A null prefix accepts the list whatever its own prefix is, while "garden" doesn't match
    /// "kitchen". An empty list, broken JSON and JSON of the wrong shape end in null without an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData(OldList, "voice", "kitchen", "app/audio")]
    [InlineData(OldList, "voice", null, "app/audio")]
    [InlineData(OldList, "voice", "garden", null)]
    [InlineData("""{"dataList":[]}""", "voice", null, null)]
    [InlineData("[1,", "voice", null, null)]
    [InlineData("[1]", "voice", null, null)]
    public void TheOldListIsRead(string list, string name, string? prefix, string? baseUrl)
    {
        var play = new Playthrough();
        Host.Registered = new TestHost(
            new() { ["app/audio/audiomanifest.bin"] = System.Text.Encoding.UTF8.GetBytes(list) }
        );
        // Nothing was loaded beforehand, so the manager has to fetch the list by itself at the
        // first question. The address it reports is the folder of the list, "app/audio".
        var group = new AudioManifestManagerOld().GetConfigData(name, prefix, out string? found, ignoreCase: true);
        Assert.Equal(
            (baseUrl, baseUrl == null ? null : "voice_en"),
            (found, group?.GetSubDataByKey("en")?.assetBundleUrl)
        );
    }
}
